using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>Turns the rhythms of a fight into movements, so that jaws close when damage falls.</summary>
internal static class FightMove
{
    /// <param name="foe">The rhythm of whoever bites back; null against bosses, who hit one after the other.</param>
    /// <inheritdoc cref="DuelMove"/>
    public static DuelMove Of(BattleSharkFightAnimationData own, BattleSharkFightAnimationData? foe, int side) =>
        new($"{Describe(own)} {Describe(foe)} {side}", own.Length, BitesOf(own), BitesOf(foe), side);

    private static float[] BitesOf(BattleSharkFightAnimationData? rhythm) =>
        rhythm is null ? [] : [.. rhythm.DamageReleaseTimestampConfigs.SkipLast(1).Select(static bite => bite.timeStamp)];

    private static string Describe(BattleSharkFightAnimationData? rhythm) =>
        rhythm is null ? "-" : $"{rhythm.Name}_{rhythm.triggerBattleGroup}_{rhythm.targetClass}";
}
