/*
 * Gives the player the items attached to a message. Check spawns each item and drops it, so only
 * an exception from the spawning can refuse the action. PreHandle spawns them again, produces them
 * and saves once after the last.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT.GameAction.Message;

[ActorActionHandleClass(typeof(ProcessMessageAction))]
public static class ProcessMessageActionHandler
{
    /// <remarks>Whether the message brings these items, only the server knows.</remarks>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ProcessMessageAction action)
    {
        foreach (PlayerMessageItemDTO item in action.messageItems ?? [])
        {
            context.GameConfigCollection.GetItemFactory().SpawnItem(IdOf(item), item.Amount);
        }
    }

    /// <returns>What the player got for each of the message's items, in their order.</returns>
    [ReplayActionPreHandle]
    public static List<ReceivedItem> PreHandle(HandlerContext context, ProcessMessageAction action)
    {
        // Null and empty lists both end here, with an empty result and no save.
        if (action.messageItems is not { Count: > 0 } items)
        {
            return [];
        }

        ItemFactory factory = context.GameConfigCollection.GetItemFactory();
        ItemActionContext moves = context.CreateItemActionContext("ProcessMessage:" + action.messageType);
        // Each item is produced by a call of its own, so that what came of it can be paired with
        // it; one call for them all would lose that link.
        List<ReceivedItem> received = items.ConvertAll(attached => Give(moves, factory.SpawnItem(IdOf(attached), attached.Amount)));
        context.PlayerData.Save();
        return received;
    }

    private static ReceivedItem Give(ItemActionContext moves, Item item) =>
        new(item, RewardsProduceHelper.ProduceAndReturnSuccessItems(moves, [item]));

    private static string IdOf(PlayerMessageItemDTO item) => item.ItemId.ToString();
}
