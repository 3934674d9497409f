/*
 * Ties one section's data to its place on the globe and to the views that draw it. Init supplies
 * the shared GlobalStateData and hands this view to its parts, which read SectionState whenever
 * Refresh runs. A click only asks the camera to turn; the section's page opens once the finish
 * message returns with the same id. The focus kept from that message also decides whether a food
 * rush may be created here.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A section on the globe: its island in its sea, and its land mark.</summary>
public sealed class TrialSectionView : View
{
    private GlobalStateData state = null!;
    private TrialSectionLandMarkView? landMark;
    /// <summary>
    /// The section the globe last came to rest on, which may be another one; null while the camera
    /// turns.
    /// </summary>
    private TrialWorldFocusData? focus;

    public enum SectionVisualState
    {
        LOCK = 0,

        /// <summary>The player fights here.</summary>
        CURRENT = 1,

        /// <summary>All battles are won.</summary>
        UNLOCKED = 2,
    }

    public TrialSectionAreaView areaView { get; set; } = null!;

    public TrialSectionDotLineView dotLineView { get; set; } = null!;

    public TrialSectionLevelLineView? levelLineView { get; set; }

    [NotAuthored]
    public TrialLevelItemData_SectionTitle? SectionData { get; private set; }

    [NotAuthored]
    public IReadOnlyList<TrialLevelItemData_Level> LevelData { get; private set; } = [];

    public TrialBattleSectionConfig? Section => SectionData?.Section;

    public string? SectionId => Section?.Id;

    /// <summary>
    /// Compares places in the row of titles and levels, using the shown next level, not the logical
    /// one. With a title at 0, levels at 1 to 3 and the next title at 4, a next level at 2 makes
    /// this section CURRENT and the following one LOCK. At 5 this one is UNLOCKED and the following
    /// one CURRENT. An index of -1, meaning no next level, makes every section with data UNLOCKED.
    /// </summary>
    public SectionVisualState SectionState => SectionData switch
    {
        null => SectionVisualState.LOCK,
        _ when state.NextLevelDataIndex < 0 || state.NextLevelDataIndex > SectionData.DataIndex + LevelData.Count => SectionVisualState.UNLOCKED,
        _ when state.NextLevelDataIndex >= SectionData.DataIndex => SectionVisualState.CURRENT,
        _ => SectionVisualState.LOCK,
    };

    public bool CanFocus() => SectionId is not null && SectionState != SectionVisualState.LOCK;

    /// <summary>The place of the section's land mark on the globe.</summary>
    public OnEarthObjectView? GetGpsController() => landMark?.GetGpsController();

    public void Init(GlobalStateData globalState, TrialLevelItemData_SectionTitle title, IReadOnlyList<TrialLevelItemData_Level> levels)
    {
        // State and data must be set before the parts register, because areaView reads
        // SectionData.SectionIndex at once to seed its clouds.
        state = globalState;
        SectionData = title;
        LevelData = levels;
        Vector3 way = GlobeShape.WayTo(title.Section.GlobalPosition_X, title.Section.GlobalPosition_Y);
        (Transform.LocalPosition, Transform.LocalRotation) = (way * GlobeShape.Radius, GlobeShape.Standing(way));
        dotLineView.Register(this);
        areaView.Register(this);
        levelLineView?.Register(this);
        InitLandMark(title.Section);
    }

    public void Refresh()
    {
        areaView.Refresh();
        dotLineView.Refresh();
        landMark?.Refresh();
        levelLineView?.Refresh();
    }

    public void OnClick()
    {
        if (CanFocus())
        {
            facade.SendMessageCommand(NotiConst.TRIAL_FOCUS_CAMERA, new TrialWorldFocusData(SectionId!));
        }
    }

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.TRIAL_FOCUS_CAMERA_START:
                focus = null;
                break;
            case NotiConst.TRIAL_FOCUS_CAMERA_FINISH:
                // Kept even when another section is meant, so that this one no longer counts as
                // focused.
                focus = message.Body as TrialWorldFocusData;
                if (focus is not null && focus.SectionId == SectionId)
                {
                    OpenPage();
                }

                break;
            case NotiConst.TRIAL_REFRESH_AREA_VIEW:
                Refresh();
                break;
            // The check that SectionId is not null matters: before Init, a null focus would equal
            // a null id.
            case NotiConst.TRIAL_FARM_TRY_CREATE_FOOD_RUSH when focus?.SectionId == SectionId && SectionId is { } section
                && DataManager.TrialFarm!.GetAvailableFoodRushLands().Contains(section):
                TrialFarmFoodRushManager.CreateFoodRush(section);
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.TRIAL_FOCUS_CAMERA_START, NotiConst.TRIAL_FOCUS_CAMERA_FINISH, NotiConst.TRIAL_REFRESH_AREA_VIEW,
            NotiConst.TRIAL_FARM_TRY_CREATE_FOOD_RUSH]);
        base.OnCreated();
    }

    private void OpenPage()
    {
        // A locked section opens nothing.
        switch (SectionState)
        {
            case SectionVisualState.CURRENT:
                // The farm page of a section visited before must not stay beside the level page.
                PageManager?.RemovePopupPage(PageEnum.TRIAL_FARM_ENTRY);
                GlobeSheets.Open(this, PageEnum.TRIAL_LEVEL_ENTRY, new TrialLevelEntryPanelParam(state, SectionData!, LevelData));
                break;
            case SectionVisualState.UNLOCKED:
                GlobeSheets.Open(this, PageEnum.TRIAL_FARM_ENTRY, new TrialFarmEntryParam(SectionId!));
                break;
        }
    }

    private void InitLandMark(TrialBattleSectionConfig section)
    {
        // Without a template the section has no land mark, so GetGpsController gives null and the
        // globe can neither step nor turn to it.
        if (Engine.Assets.Load<Template>(section.SectionLandMark) is not { } template)
        {
            Engine.Log.Error($"no visual prefab for level {section.Id}");
            return;
        }

        SceneObject island = template.Copy(SceneObject);
        // This view already stands one Radius out from the globe's centre, so that much is taken
        // off. A depth equal to Radius puts the land mark at the view's own origin.
        island.Transform.LocalPosition = new Vector3(0, 0, section.GlobalDepth - GlobeShape.Radius);
        landMark = island.GetScript<TrialSectionLandMarkView>() ?? island.AddScript<TrialSectionLandMarkView>();
        landMark.Register(this);
    }
}
