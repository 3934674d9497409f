using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.TrialFarm;

/// <summary>The way from a land into the player's storage.</summary>
public static class TrialFarmHarvest
{
    /// <summary>What waits on a land: what it has made since its last harvest, and what it has kept while the player was away.</summary>
    public static Item GetProduct(PlayerData playerData, string sectionId, long time)
    {
        Item product = playerData.GetTrialFarm().ComputeProductInLandFarmOrders(sectionId, time);
        product.Amount += playerData.GetTrialFarm().GetLand(sectionId)!.products.Find(kept => kept.id == product.ItemId)?.amount ?? 0;
        return product;
    }

    /// <summary>Gives all of it to a player whose sharks leave for the next level.</summary>
    public static void HarvestAll(HandlerContext context, string sectionId)
    {
        TrialFarmProxy farm = context.PlayerData.GetTrialFarm();
        Item product = GetProduct(context.PlayerData, sectionId, context.ActionTime);
        farm.GetLand(sectionId)!.products.RemoveAll(kept => kept.id == product.ItemId);
        farm.PutProductIntoStorage(context, sectionId, product, "go_deeper");
    }

    /// <exception cref="ValidationException">No sharks farm on the land.</exception>
    internal static void RequireProducing(HandlerContext context, string? sectionId)
    {
        PlayerData player = context.PlayerData;
        if (string.IsNullOrEmpty(sectionId)
            || !player.GetTrialFarm().IslandProducing(sectionId)
            || player.GetProduceOrders().Get(sectionId) is null)
        {
            throw new ValidationException($"land {sectionId} makes nothing");
        }
    }
}
