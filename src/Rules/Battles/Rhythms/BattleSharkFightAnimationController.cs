namespace ZOLT;

/// <summary>Chooses the rhythms of one battle's fights.</summary>
public sealed class BattleSharkFightAnimationController(IBattleAssets assets)
{
    /// <summary>The group drawn for each pair of classes.</summary>
    private int[] chosenGroups = [];

    /// <summary>Draws a group for every pair of classes, also for those that don't meet.</summary>
    /// <param name="random">A whole number from the first up to, not including, the second.</param>
    public void RefreshConfrontationIndex(Func<int, int, int> random) =>
        chosenGroups = [.. assets.GetRhythms().confrontation.Select(pair => random(0, pair.AnimationGroup.Count))];

    /// <param name="triggerGroup">The biting shark's side; it only matters among sharks of one class.</param>
    /// <returns>Null when the drawn group has no rhythm for the pair.</returns>
    /// <exception cref="InvalidOperationException">The classes have no rhythms.</exception>
    public BattleSharkFightAnimationData? GetAnimationData(
        BattleSharkData.eSharkClass triggerClass, BattleSharkData.eSharkClass targetClass, Battle.BattleGroup triggerGroup)
    {
        List<BattleSharkFightAnimationConfrontation> pairs = assets.GetRhythms().confrontation;
        int pair = pairs.FindLastIndex(confrontation => confrontation.Members is [var first, var second]
            && ((first == triggerClass && second == targetClass) || (first == targetClass && second == triggerClass)));
        if (pair < 0)
        {
            throw new InvalidOperationException($"Missing fight animation setting {triggerClass} vs {targetClass}");
        }

        return pairs[pair].AnimationGroup[chosenGroups[pair]].Animations.Find(animation =>
            animation.triggerClass == triggerClass
            && animation.targetClass == targetClass
            && (triggerClass != targetClass || animation.triggerBattleGroup == triggerGroup));
    }

    /// <param name="loop">Loops that the boss has finished: its rhythms follow each other.</param>
    public BattleSharkFightAnimationData GetRaidBossAnimationData(string raidBossBreedId, int loop)
    {
        List<BattleSharkFightAnimationData> animations = assets.GetRaidRhythms(raidBossBreedId).raidBossFightAnimationGroup[0].Animations;
        return animations[loop % animations.Count];
    }

    /// <param name="index">The shark's place in its team.</param>
    public BattleSharkFightAnimationData GetRaidSharkAnimationData(
        string raidBossBreedId, BattleSharkData.eSharkClass sharkClass, int index)
    {
        BattleSharkFightAnimationConfrontation confrontation = assets.GetRaidRhythms(raidBossBreedId).raidSharkFightAnimationGroup
            .Find(one => one.Members is [var first, ..] && first == sharkClass)
            ?? throw new InvalidOperationException($"Missing fight animation setting {sharkClass} vs {raidBossBreedId}");
        return confrontation.AnimationGroup[0].Animations[index];
    }
}
