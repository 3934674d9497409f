/*
 * Handles a player's request for food from the clan and the donation of food to it. Each handler
 * has a Check that throws on a breach of the rules, and a PreHandle that calls Check itself before
 * it changes anything. PreHandle then updates the player's records, counts the deed for the daily
 * quests, saves, and returns either the request's name or the donor's reward. ClanFoodHelper
 * supplies the rules and the name.
 */
using System.Globalization;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.Breeding;

namespace ZOLT.GameAction.ClanNext;

public static class ClanFoodHelper
{
    /// <summary>How much the player asks for and gives.</summary>
    public static DonateFoodConfigItem RuleOf(GameConfigCollection tables, PlayerData player) =>
        tables.GetDonateFoodConfig().GetByPlayerLevel(player.GetPlayerStatus().Level);

    public static bool HasStorage(PlayerData player) => player.GetBuildings().GetWithType(BuildingType.STORAGE).Count > 0;

    /// <summary>The name of a request within its clan, which client and server arrive at alike.</summary>
    public static string RequestName(string profileId, long time) => string.Create(CultureInfo.InvariantCulture, $"food-{profileId}-{time}");
}

[ActorActionHandleClass(typeof(RequestClanFood))]
public static class RequestClanFoodHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, RequestClanFood action)
    {
        PlayerData player = context.PlayerData;
        // Both must hold: the player has a storage building, and the player's own food factories
        // list the food.
        if (!ClanFoodHelper.HasStorage(player) || !player.GetFoodFactoryCollection().GetAllFood().Contains(action.foodId!))
        {
            throw new ValidationException($"The player has no use for the food {action.foodId}");
        }

        // Judged by the action time, the same value that PreHandle then stores as the time of the
        // last request.
        if (!player.GetClubStatus().CanRequestFood(player.GetPlayerStatus().Level, context.ActionTime))
        {
            throw new ValidationException("The last request for food is too recent");
        }
    }

    /// <returns>The request's name within the clan.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, RequestClanFood action)
    {
        Check(context, action);
        // From here on CanRequestFood counts from this request. The same time goes into the
        // returned name, so the record and the name agree.
        context.PlayerData.GetClubStatus().UpdateFoodRequestTimeStamp(context.ActionTime);
        BreedingRooms.CountForQuests(context.PlayerData, DailyQuestConfig.Type.REQUEST_FOOD, action.foodId);
        context.PlayerData.Save();
        // Player p1 at time 1700 gets food-p1-1700.
        return ClanFoodHelper.RequestName(context.PlayerID, context.ActionTime);
    }
}

[ActorActionHandleClass(typeof(DonateClanFood))]
public static class DonateClanFoodHandler
{
    /// <remarks>Whether somebody has asked for it, only the server knows.</remarks>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, DonateClanFood action)
    {
        // Both ends are allowed: with a fulfill_amount of 5, donations of 1 to 5 pass, and 0 or 6
        // are refused. The limit depends on the player's level.
        if (action.amount < 1 || action.amount > ClanFoodHelper.RuleOf(context.GameConfigCollection, context.PlayerData).fulfill_amount)
        {
            throw new ValidationException($"A donation can't be of {action.amount}");
        }

        // The amount is at least 1 by now, so a food of which the storage holds none is refused.
        // Holding exactly enough will do: 3 of 3 passes, 2 of 3 doesn't.
        if (context.PlayerData.GetStorage().GetItemAmount(action.foodId ?? "") < action.amount)
        {
            throw new InsufficientResourcesException();
        }
    }

    /// <returns>The donor's reward.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, DonateClanFood action)
    {
        Check(context, action);
        ItemActionContext items = context.CreateItemActionContext(nameof(DonateClanFood));
        // Relies on the Check above, which has compared the stored amount with the donation.
        ItemCommandService.Consume(items, action.foodId!, action.amount);
        // The rewards come from the rule for the player's level; the donated amount isn't passed
        // on, so it doesn't scale them here.
        List<Item> reward = RewardsProduceHelper.UnPackRewards(items, ClanFoodHelper.RuleOf(context.GameConfigCollection, context.PlayerData).rewards);
        BreedingRooms.CountForQuests(context.PlayerData, DailyQuestConfig.Type.DONATE_FOOD, action.foodId);
        context.PlayerData.Save();
        return reward;
    }
}
