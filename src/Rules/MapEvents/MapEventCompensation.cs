using Dorvane.BaseGame.Core.Actions;
using ZOLT.GameAction.MapEvent.BattleEvent;

namespace ZOLT;

/// <summary>What a player has won and not taken is never lost with its event.</summary>
/// <remarks>The rules give none of it: they leave a list with the action, and the server sends it by mail.</remarks>
public static class MapEventCompensation
{
    private const string Reason = "MapEventCompensate";

    /// <summary>The mails that an action has left for the server to send, each as its items.</summary>
    public static List<List<Item>> MailsIn(Dictionary<string, object> handlerValues) =>
        handlerValues.GetValueOrDefault(Reason) as List<List<Item>> ?? [];

    internal static void SendCompensateMail(HandlerContext context, List<ItemDesc> rewards)
    {
        if (rewards.Count > 0)
        {
            ItemActionContext items = context.CreateItemActionContext(Reason);
            List<Item> mail = [.. rewards.Select(context.GameConfigCollection.GetItemFactory().SpawnItem).SelectMany(reward => Settle(items, reward))];
            context.SharedHandlerContext[Reason] = new List<List<Item>>(MailsIn(context.SharedHandlerContext)) { mail };
        }
    }

    /// <summary>A mail can't ask the player to choose, and a species is won only once.</summary>
    private static IEnumerable<Item> Settle(ItemActionContext items, Item reward) => reward switch
    {
        SelectablePackItem choice => choice.GetSubItems()
            .OrderBy(offered => ClaimRewardHelper.IsUnlockedBreedReward(items, offered))
            .Take(choice.GetSelectCount())
            .SelectMany(chosen => Settle(items, chosen)),
        _ => ClaimRewardHelper.ReplaceOwnedBreed(items, reward),
    };
}
