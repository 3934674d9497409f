using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Breeding holds the parents until the child is there.</summary>
public sealed class BreedingStateFeatureChecker : IFishStateFeatureChecker
{
    public FishData.Activity CurrentActivity(
        GameConfigCollection gameConfigCollection, PlayerData playerData, string fishUid, long time) =>
        FindSession(gameConfigCollection, playerData, fishUid, time) is null ? FishData.Activity.NONE : FishData.Activity.BREED;

    /// <summary>The first breeding that holds a shark, or null.</summary>
    public static BreedingStatusData? FindSession(
        GameConfigCollection gameConfigCollection, PlayerData playerData, string fishUid, long time) =>
        playerData.GetBreedingStatuses().GetSessionsWithShark(fishUid).Find(session => Holds(session, gameConfigCollection, time));

    private static bool Holds(BreedingStatusData session, GameConfigCollection configs, long time) => session.state switch
    {
        BreedingState.CHOOSED or BreedingState.WAITING_HELP => true,
        BreedingState.BREEDING => BreedingTime.GetLeftTime(session, configs, time) >= 1,
        _ => false,
    };
}
