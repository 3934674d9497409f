using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>What it costs to raise one of the three odds, and how far the raise goes.</summary>
public static class IncreaseFoalPossibilityHelper
{
    public const int ChildIndex = 2;

    private const int Full = 100;

    /// <summary>A price stands for so many points.</summary>
    private const decimal PointsPerPrice = 10;

    /// <summary>There is something left to raise, and the player can pay.</summary>
    public static bool CanInc(ItemActionContext context, string roomId, int index) =>
        context.PlayerData.GetBreedingStatuses().Find(roomId)!.possibilities[index] < Full
        && ItemQueryService.Enough(context, [GetIncCost(context, roomId, index)]);

    public static Item GetIncCost(ItemActionContext context, string roomId, int index)
    {
        GameConfigCollection configs = context.GameConfigCollection;
        PlayerData player = context.PlayerData;
        Item cost = GetTarget(configs, player, roomId, index).GetIncreasePossibilityCost();

        // In decimals, since the price is rounded up: 1.2 in binary is a little more than that.
        decimal factor = (decimal)configs.GetBreedingSettingConfig().GetIncreasePossibilityPriceFactor(GetRaises(player, roomId, index));
        cost.Amount = (index == ChildIndex && BreedingActionHelper.IsFirstBreeding(player)) || IsFreeByCoupon(context, index)
            ? 0
            : (long)Math.Ceiling(factor * cost.Amount * GetIncPossibility(configs, player, roomId, index) / PointsPerPrice);
        return cost;
    }

    /// <summary>A coupon for this of the three odds pays.</summary>
    public static bool IsFreeByCoupon(ItemActionContext context, int index) =>
        ItemQueryService.Own(context, ItemTypeConfig.FreeIncreasePossibilityPrivilege) is FreeIncreasePossibilityPrivilegeItem coupon
        && coupon.Target == index;

    /// <summary>Points that the next raise adds; the last one fills up.</summary>
    public static int GetIncPossibility(GameConfigCollection configs, PlayerData playerData, string roomId, int index)
    {
        int raises = GetRaises(playerData, roomId, index);
        int left = Full - playerData.GetBreedingStatuses().Find(roomId)!.possibilities[index];
        int star = GetTarget(configs, playerData, roomId, index).Star;
        return configs.GetBreedingSettingConfig().GetIncreasePossibilityStarWeight(star) is { } weights && raises < weights.WeightCount - 1
            ? (int)(weights.GetProportion(raises) * left)
            : left;
    }

    /// <summary>The species of one of the three outcomes.</summary>
    public static Breed GetTarget(GameConfigCollection configs, PlayerData playerData, string roomId, int index) =>
        configs.GetBreedRepository().Get<Breed>(
            BreedRecipeHelper.GetSharkByIndex(BreedingActionHelper.GetRecipe(configs, playerData, roomId), index)!);

    private static int GetRaises(PlayerData playerData, string roomId, int index) =>
        playerData.GetBreedingStatuses().Find(roomId)!.all_increase_possibility_times[index];
}
