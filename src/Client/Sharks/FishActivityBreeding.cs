using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The shark is a parent until the child is there.</summary>
public sealed class FishActivityBreeding()
    : FishActivity(new("SHARK_IS_BREED", "SHARK_BREEDING_FINISH", "SHARK_BUSY_BREEDING", "WAITING_BREED_START"))
{
    public override FishActivityData? GetActivityData(string fishId)
    {
        if (BreedingActionHelper.GetBreedingRoomOccupyingShark(
            DataManager.GameConfigCollection, DataManager.PlayerData!, fishId, TimeUtil.ServerTime) is not { } room)
        {
            return null;
        }

        return new FishActivityData(
            FishData.Activity.BREED,
            BreedingActionHelper.CanSkipBreeding(DataManager.PlayerData!, room),
            GetActivitySkipDescription(),
            () => BreedingActionHelper.GetBreedingLeftTime(DataManager.GameConfigCollection, DataManager.PlayerData!, room, TimeUtil.ServerTime),
            BreedingActionHelper.GetBreedingNeedTime(DataManager.GameConfigCollection, DataManager.PlayerData!, room));
    }

    public override string GetActivityIcon(string fishId) => "heart";
}
