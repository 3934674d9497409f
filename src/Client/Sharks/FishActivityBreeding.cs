using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The shark is a parent until the child is there.</summary>
public sealed class FishActivityBreeding()
    : FishActivity(new("SHARK_IS_BREED", "SHARK_BREEDING_FINISH", "SHARK_BUSY_BREEDING", "WAITING_BREED_START"))
{
    public override FishActivityData? GetActivityData(string fishId)
    {
        if (BreedingStateFeatureChecker.FindSession(
            DataManager.GameConfigCollection, DataManager.PlayerData!, fishId, TimeUtil.ServerTime) is not { } session)
        {
            return null;
        }

        bool isBreeding = session.state == BreedingState.BREEDING;
        return new FishActivityData(
            FishData.Activity.BREED,
            isBreeding,
            GetActivitySkipDescription(),
            () => isBreeding ? BreedingTime.GetLeftTime(session, DataManager.GameConfigCollection, TimeUtil.ServerTime) : 0,
            isBreeding ? BreedingTime.GetNeedTime(session, DataManager.GameConfigCollection) : 0);
    }

    public override string GetActivityIcon(string fishId) => "heart";
}
