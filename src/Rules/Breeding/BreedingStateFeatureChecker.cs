/*
 * Reports BREED for a shark while BreedingActionHelper finds a breeding room that occupies it at
 * the given time, and NONE otherwise; nothing is stored here.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Breeding holds the parents until the child is there.</summary>
public sealed class BreedingStateFeatureChecker : IFishStateFeatureChecker
{
    public FishData.Activity CurrentActivity(
        GameConfigCollection gameConfigCollection, PlayerData playerData, string fishUid, long time) =>
        BreedingActionHelper.GetBreedingRoomOccupyingShark(gameConfigCollection, playerData, fishUid, time) is null
            ? FishData.Activity.NONE
            : FishData.Activity.BREED;
}
