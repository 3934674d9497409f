/*
 * Builds the daily quest tab and rebuilds it from scratch on start and whenever the daily data
 * message arrives. A refresh clears the old rows, then adds the quest that counts other quests,
 * the ordinary quests and finally one row for each slot that is cooling down. Ordinary quests go
 * through the list widget, while the other two kinds are copied from templates and tracked here.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The quests of the day: the chests that they fill, then those that are done, then the others.</summary>
public sealed class DailyQuestListView : View
{
    /// <summary>
    /// Rows copied from templates; Quests.Clear() is not relied on for them, so a refresh destroys
    /// them itself.
    /// </summary>
    private readonly List<SceneObject> otherRows = [];

    public DailyQuestChestPanelView ChestGroup { get; set; } = null!;

    public UIList Quests { get; set; } = null!;

    public Label NoQuestHint { get; set; } = null!;

    public Template completeQuestQuestPrefab { get; set; } = null!;

    public Template coolDownPrefab { get; set; } = null!;

    /// <summary>Says when new quests come.</summary>
    public CooldownTimeBar RemainTime { get; set; } = null!;

    public override void OnMessage(IMessage message) => RefreshDailyQuest();

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.DAILY_QUEST_DATA_REFRESH);
        base.OnCreated();
    }

    /// <summary>The tab is shown for the first time.</summary>
    protected override void OnStart() => RefreshDailyQuest();

    private static bool IsChest(int slot) => DataManager.ConfigDailyQuest.SlotChest.Contains(slot);

    private void RefreshDailyQuest()
    {
        RemainTime.Init(() => DataManager.DailyQuest?.CoolDownLeftTime(TimeUtil.ServerTime) ?? 0);
        Quests.Clear();
        otherRows.ForEach(static row => row.Destroy());
        otherRows.Clear();
        if (DataManager.DailyQuest is { } daily && daily.IsUnlocked())
        {
            ChestGroup.Init();
            InitCompleteQuestView(daily);
            // Leaves out chest quests, which the panel above shows, the completion quest, which
            // has its own row, and locked slots. True sorts above false, and the sort is stable,
            // so claimable quests come first and the order is otherwise kept.
            foreach (DailyQuestBase quest in daily.Quests
                .Where(quest => !IsChest(quest.Slot) && quest.Type != DailyQuestConfig.Type.COMPLETE_QUEST && daily.IsSlotUnlocked(quest.Slot))
                .OrderByDescending(static quest => quest.CanClaim()))
            {
                Quests.Add<QuestItemViewData>(new DailyQuestCommonItemViewData(quest));
            }

            InitCoolDownQuest(daily);
            // The wording depends on whether the third tier is unlocked: all is done, or a higher
            // level is needed for more.
            NoQuestHint.SetLocalization(daily.IsUnlocked3() ? "DAILY_QUEST_ALL_COMPLETE" : "DAILY_QUEST_COMPLETE_LOW_LEVEL");
        }

        // Both kinds of rows count, so even a lone cooldown row keeps the hint hidden.
        NoQuestHint.SceneObject.Active = Quests.Count + otherRows.Count == 0;
    }

    private void InitCompleteQuestView(DailyQuestProxy daily)
    {
        // Takes only the first quest of this type; with an empty result no row is added.
        if (daily.GetByType(DailyQuestConfig.Type.COMPLETE_QUEST) is [{ } quest, ..])
        {
            otherRows.Add(completeQuestQuestPrefab.Copy(Quests.SceneObject));
            otherRows[^1].GetScript<DailyQuestCompleteQuestView>()!.SetData(new DailyQuestCommonItemViewData(quest));
        }
    }

    private void InitCoolDownQuest(DailyQuestProxy daily) =>
        otherRows.AddRange(Enumerable.Range(0, daily.RefreshListCount()).Select(_ => coolDownPrefab.Copy(Quests.SceneObject)));
}
