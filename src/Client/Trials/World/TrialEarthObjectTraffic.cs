namespace ZOLT;

/// <summary>Knows which sections the player can step through, in their order around the globe, and opens the trials' main page.</summary>
public sealed class TrialEarthObjectTraffic : View
{
    private bool hasOpenedMainPage;

    public TrialSectionGroup sectionGroup { get; set; } = null!;

    /// <summary>The section that the globe has last turned to.</summary>
    [NotAuthored]
    public TrialWorldFocusData? CurrentFocus { get; private set; }

    /// <summary>The open sections from the left to the right, as the globe stands now.</summary>
    /// <param name="current">The place of the one that the globe has turned to; -1 when it is not among them.</param>
    public List<TrialWorldFocusData> SortForcusDataWithGPS(out int current)
    {
        List<TrialWorldFocusData> sorted = [.. RefreshObjList().Select(static section => new TrialWorldFocusData(section.SectionId!))];
        current = sorted.FindIndex(section => section == CurrentFocus);
        return sorted;
    }

    public override void OnMessage(IMessage message)
    {
        CurrentFocus = message.Body as TrialWorldFocusData;
        if (!hasOpenedMainPage)
        {
            hasOpenedMainPage = true;
            GlobeSheets.Open(this, PageEnum.TRIAL_MAIN);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.TRIAL_FOCUS_CAMERA_FINISH);
        base.OnCreated();
    }

    protected override void OnDisabled() => hasOpenedMainPage = false;

    private IEnumerable<TrialSectionView> RefreshObjList()
    {
        List<TrialSectionView> open = sectionGroup.sections.FindAll(static section => section.CanFocus() && section.GetGpsController() is not null);
        open.ForEach(static section => section.GetGpsController()!.UpdateGPS());
        return open.OrderBy(static section => section.GetGpsController()!.GPS.X);
    }
}
