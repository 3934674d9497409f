using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>A training holds its shark until the player ends it.</summary>
public sealed class TrainingStateFeatureChecker : IFishStateFeatureChecker
{
    public FishData.Activity CurrentActivity(
        GameConfigCollection gameConfigCollection, PlayerData playerData, string fishUid, long time) =>
        playerData.GetTrainingStatuses().GetByFishId(fishUid) is null ? FishData.Activity.NONE : FishData.Activity.TRAIN;
}
