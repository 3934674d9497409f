namespace ZOLT;

/// <summary>What can be done with one shark of the player's.</summary>
public static class FishDataProxyExtensions
{
    /// <summary>Always false: what a shark is at does not stop it from being chosen.</summary>
    /// <remarks>Who must know whether a feature holds the shark asks <see cref="FishStateChecker"/>.</remarks>
    public static bool IsBusy(this FishDatasProxy fishes, string fishUid, long time) => false;

    /// <summary>The open skills that are not at their highest level; none for a shark that the player lacks.</summary>
    public static List<FishSkillStatus> GetTrainableSkills(this FishDatasProxy fishes, string fishUid) =>
        fishes.Get(fishUid)?.GetSkills(false).FindAll(skill => skill.skillLevel != skill.maxLevel) ?? [];

    public static bool CanTrain(this FishDatasProxy fishes, string fishUid) =>
        fishes.Get(fishUid)?.Breed.Star > 1 && fishes.GetTrainableSkills(fishUid).Count > 0;
}

/// <summary>Whether a shark can be a parent.</summary>
public static class FishDataBreedableSpecification
{
    public static bool SatisfyBy(FishData fish) =>
        fish.Breed is IBreedFertile && (fish.IsAdult || FishDataState.Of(FishData.Activity.BREED).ForBaby);
}
