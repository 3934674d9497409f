/*
 * Gives each entry of the pack once, in table order, without drawing a random number itself.
 */
namespace ZOLT;

public sealed class NormalPackAction(ItemActionContext context, string itemId) : PackAction(context, itemId)
{
    protected override void Draw(ProduceItemNotification notification)
    {
        foreach (Item entry in Pack.GetSubItems())
        {
            Give(entry, notification);
        }
    }
}
