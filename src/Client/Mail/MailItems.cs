/*
 * Builds a game item from a message's attachment through the item generator, which takes the id as
 * text.
 */
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What messages bring, as items.</summary>
internal static class MailItems
{
    public static Item Of(PlayerMessageItemDTO attached) =>
        DataManager.ItemGenerator.SpawnItem(attached.ItemId.ToString(), attached.Amount);
}
