/*
 * Opens on the objectives or the daily quests and marks new quests as read when the player changes
 * tabs or closes the panel. SetArg chooses the first tab or the objective to scroll to, and has to
 * run before OnStart, which uses both. Tab changes go through TabButtons, which asks Admit whether
 * a tab may open and reports to OnTabClick, where the panels are swapped.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.Client.Quest;
using ZOLT.GameAction;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>The player's quests: objectives on one tab, the quests of the day on the other.</summary>
public sealed class QuestPanel : PopupUIPanel
{
    private int? snapToObjective;
    /// <summary>
    /// False until the first tab is shown, so that opening the panel neither marks quests as read
    /// nor builds the list twice.
    /// </summary>
    private bool hasSwitched;

    public enum State
    {
        MILESTONE = 0,
        DAILY = 1,
    }

    public State InitState { get; set; }

    public TabButtonList TabButtons { get; set; } = null!;

    public SceneObject MilestonePanel { get; set; } = null!;

    public SceneObject DailyPanel { get; set; } = null!;

    public MilestoneListController ObjectiveScroll { get; set; } = null!;

    private static int DailyLevel => FeatureUnlockSpecification.GetUnlockLevel(DataManager.GameConfigCollection, eFeature.DailyQuest);

    private static bool IsDailyUnlocked => DataManager.DailyQuest!.IsUnlocked();

    public override void SetArg(object? argObj)
    {
        if (argObj is ScheduledObjectivePop pop)
        {
            snapToObjective = pop.ObjectiveID;
        }
        else if (argObj is State state)
        {
            // A tab asked for wins; without one, the daily tab opens only if it alone has
            // something to claim.
            InitState = state;
        }
        else if (Service.CanClaimDaily() && !Service.CanClaimObjective())
        {
            InitState = State.DAILY;
        }
    }

    /// <summary>Shows a tab, or says when it opens.</summary>
    /// <returns>Whether it shows.</returns>
    public bool SwitchTo(State state) => TabButtons.Switch((int)state);

    protected override void OnStart()
    {
        base.OnStart();
        (TabButtons.Callback, TabButtons.Admit) = (OnTabClick, Admit);
        // An objective passed in goes before the first one with rewards.
        ObjectiveScroll.Init(snapToObjective ?? ObjectiveWithRewards());
        if (!IsDailyUnlocked)
        {
            TabButtons.SetText((int)State.DAILY, $"[lock]{LumentaLocalization.TryGet("QUEST_TAB_DAILY")}");
        }

        // Admit refuses the daily tab while it is locked, and the objectives show instead.
        if (!SwitchTo(InitState))
        {
            SwitchTo(State.MILESTONE);
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ReadAllQuest();
    }

    private static int? ObjectiveWithRewards() => Objective.Ongoing.Find(static objective => objective.HasRewards)?.ObjectiveId;

    /// <summary>The quests of the day are locked at first; a hint says until when.</summary>
    private bool Admit(int index)
    {
        if (index != (int)State.DAILY || IsDailyUnlocked)
        {
            return true;
        }

        facade.ShowHint("DAILY_QUEST_UNLOCK", ("LEVEL", DailyLevel));
        return false;
    }

    private void OnTabClick(int index)
    {
        bool isDaily = index == (int)State.DAILY;
        (MilestonePanel.Active, DailyPanel.Active) = (!isDaily, isDaily);
        if (hasSwitched)
        {
            ReadAllQuest();
            if (!isDaily && ObjectiveWithRewards() is { } rewarding)
            {
                ObjectiveScroll.Init(rewarding);
            }
        }

        hasSwitched = true;
    }

    private void ReadAllQuest()
    {
        // The action runs only if something is new. Unlike in Service.HasNewDaily, quests in
        // locked slots count too.
        if (DataManager.DailyQuest?.Quests.Any(static quest => quest.IsNew) == true || Service.HasNew())
        {
            GameActionManager.TryRunAction(new MarkAllQuestAsRead());
        }
    }
}
