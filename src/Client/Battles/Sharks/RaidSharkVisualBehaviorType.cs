namespace ZOLT;

/// <summary>What a shark of a boss fight can be seen doing.</summary>
public static class RaidSharkVisualBehaviorType
{
    public enum eType
    {
        BASE = 0,
        PREPARE = 1,
        TEASER = 2,
        FIGHTING = 3,
        SKILL_TRIGGER_LITE = 4,

        /// <summary>Needs no movement: such skills have a scene of their own.</summary>
        SKILL_TRIGGER_CUTSCENE = 5,
        SKILL_OB = 6,
        DIE = 7,
        RAID_END = 8,
    }

    /// <summary>One of each that moves a shark, in their order.</summary>
    public static IReadOnlyList<RaidSharkVisualBehavior> All(RaidSharkVisual shark) =>
    [
        new RaidSharkVisualBehavior_PREPARE(shark),
        new RaidSharkVisualBehavior_TEASER(shark),
        new RaidSharkVisualBehavior_FIGHTING(shark),
        new RaidSharkVisualBehavior_SKILL_TRIGGER_LITE(shark),
        new RaidSharkVisualBehavior_SKILL_OB(shark),
        new RaidSharkVisualBehavior_DIE(shark),
        new RaidSharkVisualBehavior_RAID_END(shark),
    ];
}
