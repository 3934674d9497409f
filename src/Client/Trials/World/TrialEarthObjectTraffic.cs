using Vantor;

namespace ZOLT;

/// <summary>Knows which sections the player can step through, in their order around the globe, and opens the trials' main page.</summary>
public sealed class TrialEarthObjectTraffic : View
{
    private bool hasOpenedMainPage;

    public TrialSectionGroup sectionGroup { get; set; } = null!;

    /// <summary>The section that the globe has last turned to.</summary>
    [NotAuthored]
    public TrialWorldFocusData? CurrentFocus { get; private set; }

    /// <summary>The open sections from the left to the right, as the globe stands when the player comes to it.</summary>
    /// <param name="current">The place of the one that the globe has turned to; -1 when it is not among them.</param>
    public List<TrialWorldFocusData> SortForcusDataWithGPS(out int current)
    {
        List<TrialWorldFocusData> sorted = [.. RefreshObjList().Select(static section => new TrialWorldFocusData(section.Id))];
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

    /// <remarks>By their places on the map, around the section at which it opens.</remarks>
    private IEnumerable<TrialBattleSectionConfig> RefreshObjList()
    {
        List<TrialBattleSectionConfig> open =
        [
            .. sectionGroup.sections.Where(static section => section.CanFocus() && section.GetGpsController() is not null)
                .Select(static section => section.Section!),
        ];
        float behind = 180 - TrialManager.TrialBattleConfiguration.GetSectionConfig(TrialManager.GetDefaultFocusSection())!.GlobalPosition_X;
        return open.OrderBy(section => Angles.Wrap(section.GlobalPosition_X + behind));
    }
}
