/*
 * Joins a stored MilestoneQuestData record to its table row and to the one thing that drives it: a
 * QuestRule that counts events into the record, or a MilestoneMeasure that reads the player's
 * present state. The constructor used decides which of the two is set; the other stays null. Init
 * must run before Config or anything that reads it, such as Type and the parameters, because the
 * row is looked up in the tables each time.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>A milestone quest. It counts events, or it measures what the player has.</summary>
public sealed class MilestoneQuestBase : QuestBase<MilestoneQuestData>
{
    /// <summary>The tables name no line: all quests belong to one.</summary>
    public const MilestoneQuestConfig.Tag Tag = MilestoneQuestConfig.Tag.MAP;

    private readonly PlayerData playerData;
    private readonly QuestRule? rule;
    private readonly MilestoneMeasure? measure;
    private ObjectiveQuestConfig milestoneQuestConfig = null!;

    public MilestoneQuestBase(MilestoneQuestData data, PlayerData playerData, QuestRule rule)
        : base(data) => (this.playerData, this.rule) = (playerData, rule);

    public MilestoneQuestBase(MilestoneQuestData data, PlayerData playerData, MilestoneMeasure measure)
        : base(data) => (this.playerData, this.measure) = (playerData, measure);

    public MilestoneQuestConfigElement Config =>
        milestoneQuestConfig.GetQuestConfig(QuestId) ?? throw new KeyNotFoundException($"Cannot find quest {QuestId}");

    public MilestoneQuestConfig.Type Type => (MilestoneQuestConfig.Type)Config.quest_type_id;

    /// <summary>Its progress is looked at, not told.</summary>
    public bool IsMeasuring => measure is not null;

    public override string Param1 => Config.quest_parameter1 ?? "";

    public override string Param2 => Config.quest_parameter2 ?? "";

    /// <summary>
    /// One of the two fields is set by each constructor, so rule can be relied on whenever measure
    /// is null.
    /// </summary>
    public override int Total => measure?.Total(this) ?? rule!.Total(this);

    public override int Progress
    {
        get
        {
            if (measure is null)
            {
                return Data.Progress;
            }

            // With a Total of 5, a measured 8 is shown as 5 when the measure is clamped and as 8
            // when it is not.
            int value = measure.Value(this, playerData);
            return measure.IsClamped ? Math.Clamp(value, 0, Total) : value;
        }
    }

    public override void Init(GameConfigCollection gameConfigCollection)
    {
        base.Init(gameConfigCollection);
        milestoneQuestConfig = gameConfigCollection.GetObjectiveQuestConfig();
    }

    public override void UpdateProgress(object? questEvent)
    {
        if (measure is null)
        {
            rule!.UpdateProgress(this, questEvent);
        }
        else
        {
            // The event is ignored here: the value measured now is copied into the record, while
            // Progress itself goes on measuring.
            Data.Progress = Progress;
        }
    }

    /// <remarks>Once marked, a measuring quest stays claimable when the player has less again.</remarks>
    public override bool CanClaim() => Data.canClaim || base.CanClaim();

    public override List<Item> GetRewards() => Config.rewards.ConvertAll(ItemGenerator.SpawnItem);
}
