using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>What it costs not to wait for a child. The day's first skips for known species are cheaper.</summary>
public static class SkipBreedingTimeHelper
{
    public static bool CanSkip(SkipBreedingTime source, ItemActionContext context, long actionTime) =>
        ItemQueryService.Enough(context, [Cost(source, context.GameConfigCollection, context.PlayerData, actionTime)]);

    public static Item Cost(SkipBreedingTime source, GameConfigCollection configs, PlayerData playerData, long actionTime)
    {
        Item cost = OriginalCost(source, configs, playerData, actionTime);
        if (BreedingActionHelper.IsBreedDuplicated(configs, playerData, source.breedingRoomId!))
        {
            cost.Amount = cost.Amount * (100 - GetDiscount(configs, playerData, actionTime)) / 100;
        }

        return cost;
    }

    /// <summary>Percent off the day's next skip for a species that the player owns already.</summary>
    public static int GetDiscount(GameConfigCollection configs, PlayerData playerData, long actionTime) =>
        configs.GetBreedingSettingConfig().GetSkippingDuplicatedSharkDiscount(
            playerData.GetBreedingStatuses().GetSkipDuplicatedSharkTimes(actionTime) + 1);

    public static Item OriginalCost(SkipBreedingTime source, GameConfigCollection configs, PlayerData playerData, long actionTime) =>
        configs.ComputeSkipCost(BreedingActionHelper.GetBreedingLeftTime(configs, playerData, source.breedingRoomId!, actionTime));
}
