/*
 * Joins a stored DailyQuestData record to its table rows and to the QuestRule that counts it. The
 * record supplies quest id and slot; type, parameters and rewards are looked up in the tables on
 * every read, and progress and total go through the rule. Init must run before those reads, as
 * DailyQuestFactory.CreateQuest sees to.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>A daily quest in its slot.</summary>
public sealed class DailyQuestBase(DailyQuestData data, QuestRule rule) : QuestBase<DailyQuestData>(data)
{
    private DailyQuestConfig dailyQuestConfig = null!;

    public int Slot => Data.Slot;

    public DailyQuestConfigElement Config => dailyQuestConfig.GetQuestConfig(QuestId);

    public DailyQuestSlotConfigElement SlotConfig => dailyQuestConfig.GetSlotConfig(Slot);

    public DailyQuestConfig.Type Type => (DailyQuestConfig.Type)Config.quest_type;

    public override string Param1 => Config.quest_parameter1;

    public override string Param2 => Config.quest_parameter2;

    public override int Total => rule.Total(this);

    public override void Init(GameConfigCollection gameConfigCollection)
    {
        base.Init(gameConfigCollection);
        // Config and SlotConfig read through this field, so neither works before Init.
        dailyQuestConfig = gameConfigCollection.GetDailyQuestConfig();
    }

    public override void UpdateProgress(object? questEvent) => rule.UpdateProgress(this, questEvent);

    /// <summary>All quests of a slot pay the same.</summary>
    public override List<Item> GetRewards() => SlotConfig.rewards.ConvertAll(ItemGenerator.SpawnItem);
}
