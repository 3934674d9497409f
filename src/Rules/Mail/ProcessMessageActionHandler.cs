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

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ProcessMessageAction action)
    {
        Check(context, action);
        if (action.messageItems is not { Count: > 0 } items)
        {
            return;
        }

        ItemActionContext moves = context.CreateItemActionContext("ProcessMessage:" + action.messageType);
        items.ForEach(item => ItemCommandService.Produce(moves, IdOf(item), item.Amount, action.messageId));
        context.PlayerData.Save();
    }

    private static string IdOf(PlayerMessageItemDTO item) => item.ItemId.ToString();
}
