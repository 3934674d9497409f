using Vantor;

namespace ZOLT;

/// <summary>Lays the trials out on their globe and asks for the first look at it.</summary>
public sealed class TrialSectionGroup : View
{
    private const float BeforeFirstLook = 0.3f;

    private readonly GlobalStateData state = new();
    private bool inited;
    private bool relaunch;

    /// <summary>Draws one section.</summary>
    public Template SectionView { get; set; } = null!;

    /// <summary>One for each section that is on the globe, in order.</summary>
    public List<TrialSectionView> sections { get; } = [];

    public override void OnMessage(IMessage message)
    {
        if (inited)
        {
            RunQuestGo();
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.TRIAL_QUEST_GO_TO_SECTION);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        InitData();
        sections.ForEach(static section => section.Refresh());
        facade.SendMessageCommand(NotiConst.TRIAL_REGISTER_LEVELS);
        StartRoutine(FirstLook());
    }

    protected override void OnEnabled()
    {
        if (relaunch)
        {
            // The player was in the village meanwhile.
            inited = true;
            if (!RunQuestGo())
            {
                Focus(TrialManager.GetDefaultFocusSection());
            }
        }
    }

    protected override void OnDisabled() => (inited, relaunch) = (false, true);

    private IEnumerator<Wait?> FirstLook()
    {
        yield return Wait.Seconds(BeforeFirstLook);
        JumpToDefaultSection();
        inited = true;
    }

    private void InitData()
    {
        TrialBattleConfiguration trials = TrialManager.TrialBattleConfiguration;
        foreach (TrialBattleSectionConfig section in trials.Sections.Where(static section => !section.Disable))
        {
            TrialLevelItemData_SectionTitle title = new() { Section = section, SectionIndex = sections.Count };
            List<TrialLevelItemData_Level> levels = TrialLevelItemData_Level.AllOf(trials, section, sections.Count);
            state.Add(title);
            levels.ForEach(state.Add);
            TrialSectionView view = SectionView.Copy(SceneObject).GetScript<TrialSectionView>()!;
            view.Init(state, title, levels);
            sections.Add(view);
        }

        RefreshGlobalData();
    }

    /// <summary>
    /// Shows the next level as it was at the last visit. A section with a prize waiting holds the player at its end, so that its
    /// page can hand the prize over.
    /// </summary>
    private void RefreshGlobalData()
    {
        TrialManager trials = TrialManager;
        TrialProgressLevelNode? logic = trials.GetNextLevel();
        state.RefreshLogicNextLevel(logic);
        int shown = trials.LevelSnapShot is { } snapshot ? state.FindLevelDataIndex(snapshot) : state.LogicNextLevelDataIndex;
        if (trials.GetSectionWithPrize() is { } won)
        {
            int last = state.Items.FindLastIndex(item => item is TrialLevelItemData_Level level && level.LevelNode.Section == won);
            shown = last < shown || shown < 0 ? last : shown;
        }

        state.RefreshNextLevel(shown < 0 ? null : ((TrialLevelItemData_Level)state.Items[shown]).LevelNode);
        trials.CreateLevelSnapshot(logic);
    }

    private void JumpToDefaultSection()
    {
        if (!RunQuestGo())
        {
            Focus(state.NextLevel is null || SceneSwitchManager.GetLastScene() is SceneType.LOADING or SceneType.VILLAGE
                ? TrialManager.GetDefaultFocusSection()
                : state.NextLevel.Section);
        }
    }

    /// <summary>Goes where a button elsewhere has sent the player.</summary>
    private bool RunQuestGo()
    {
        if (!GoPlan.IsGoToScheduleGoToTrialActive)
        {
            return false;
        }

        string? wanted = GoPlan.GetScheduleSectionID();
        GoPlan.ClearGoToTrial();

        // Without a first turn the globe would stay bare of pages.
        if ((sections.Exists(section => section.SectionId == wanted) ? wanted : state.NextLevel?.Section) is not { } section)
        {
            return false;
        }

        Focus(section);
        return true;
    }

    private void Focus(string sectionId) => facade.SendMessageCommand(NotiConst.TRIAL_FOCUS_CAMERA, new TrialWorldFocusData(sectionId));
}
