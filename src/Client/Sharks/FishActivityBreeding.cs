/*
 * Describes a shark's stay in a breeding room and cuts it short on request. Both start from the
 * room the shark occupies at the current server time: GetActivityData reads the times, the
 * permission to skip and the price from it, and Skip puts it into a SkipBreedingTime action. No
 * room is remembered, so each call looks it up afresh.
 */
using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;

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

        // Left time and cost go in as functions and are worked out at each call, while the
        // permission to skip and the needed time are fixed here.
        return new FishActivityData(
            FishData.Activity.BREED,
            BreedingActionHelper.CanSkipBreeding(DataManager.PlayerData!, room),
            GetActivitySkipDescription(),
            () => BreedingHelper.GetLeftTime(room),
            BreedingActionHelper.GetBreedingNeedTime(DataManager.GameConfigCollection, DataManager.PlayerData!, room),
            () => SkipBreedingTimeHelper.Cost(
                new SkipBreedingTime { breedingRoomId = room }, DataManager.GameConfigCollection, DataManager.PlayerData!, TimeUtil.ServerTime));
    }

    public override bool Skip(string fishId) => Run(new SkipBreedingTime
    {
        breedingRoomId = BreedingActionHelper.GetBreedingRoomOccupyingShark(
            DataManager.GameConfigCollection, DataManager.PlayerData!, fishId, TimeUtil.ServerTime),
    });

    public override Notification.Type GetNotificationStyle() => Notification.Type.SkipBreeding;

    public override string GetActivityIcon(string fishId) => "heart";
}
