using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>A feature that can keep sharks busy.</summary>
public interface IFishStateFeatureChecker
{
    /// <summary>What the feature has the shark do at a time; NONE when it leaves it alone.</summary>
    FishData.Activity CurrentActivity(
        GameConfigCollection gameConfigCollection, PlayerData playerData, string fishUid, long time);
}

/// <summary>Tells what the player's sharks are doing. It is stored nowhere: the features are asked.</summary>
public sealed class FishStateChecker(GameConfigCollection gameConfigCollection, PlayerData playerData)
{
    private static readonly IFishStateFeatureChecker[] FeatureCheckers =
        [new BreedingStateFeatureChecker(), new TrainingStateFeatureChecker(), new MapEventStateFeatureChecker()];

    public FishData.Activity CurrentActivity(string fishUid, long time)
    {
        foreach (IFishStateFeatureChecker checker in FeatureCheckers)
        {
            FishData.Activity activity = checker.CurrentActivity(gameConfigCollection, playerData, fishUid, time);
            if (activity != FishData.Activity.NONE)
            {
                return activity;
            }
        }

        return FishData.Activity.NONE;
    }

    public bool IsActivity(string fishUid, FishData.Activity activity, long time) =>
        CurrentActivity(fishUid, time) == activity;

    /// <summary>The shark breeds, trains or is away on a map event.</summary>
    public bool IsBusy(string fishUid, long time) => FishDataState.Of(CurrentActivity(fishUid, time)).CanBeBusy();
}
