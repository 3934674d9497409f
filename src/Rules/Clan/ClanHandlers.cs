using Dorvane.BaseGame.Core.Actions;
using ZOLT.GameAction.Breeding;
using ZOLT.GameAction.ClanNext;

namespace ZOLT;

/// <remarks>
/// The price is taken at once, for it could be spent by the time the server answers. When the server can't found the clan, it
/// sends the price back by mail.
/// </remarks>
[ActorActionHandleClass(typeof(CreateClan))]
public static class CreateClanHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, CreateClan action)
    {
        if (ClanRules.Validate(context.GameConfigCollection, action.clanData) is var fault and not ErrorCode.SUCCESS)
        {
            throw new ValidationException($"The clan can't be founded: {fault}");
        }

        if (!ItemQueryService.Enough(context.CreateItemActionContext(null), Price(context)))
        {
            throw new InsufficientResourcesException();
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, CreateClan action)
    {
        Price(context).ForEach(item => ItemCommandService.Consume(context.CreateItemActionContext(nameof(CreateClan)), item));
        context.PlayerData.Save();
    }

    private static List<Item> Price(HandlerContext context) =>
        context.GameConfigCollection.GetClanConfig().GetCreateCost().ConvertAll(context.GameConfigCollection.GetItemFactory().SpawnItem);
}

[ActorActionHandleClass(typeof(ResetOnLeaveClan))]
public static class ResetOnLeaveClanHandler
{
    /// <remarks>What was paid for a shark that the clan will never lend comes back.</remarks>
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, ResetOnLeaveClan action)
    {
        context.PlayerData.GetClubStatus().Reset();
        foreach (string room in context.PlayerData.GetBreedingStatuses().GetRoomsWaitingForClan())
        {
            CancelSocialBreedingHandler.Refund(context, room, nameof(ResetOnLeaveClan));
        }

        context.PlayerData.Save();
    }
}
