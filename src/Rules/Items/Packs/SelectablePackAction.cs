/*
 * Gives the entries that the player chose, in the order of the choice, once Allows has accepted
 * the list.
 */
namespace ZOLT;

/// <param name="selectList">The chosen item ids.</param>
public sealed class SelectablePackAction(ItemActionContext context, string itemId, List<string>? selectList)
    : PackAction(context, itemId)
{
    protected override void Draw(ProduceItemNotification notification)
    {
        if (!((SelectablePackItem)Pack).Allows(selectList))
        {
            throw new ValidationException("selectable pack input error!");
        }

        List<Item> offered = Pack.GetSubItems();
        foreach (string id in selectList!)
        {
            // Find has a match here, since Allows checked each id against the same entries.
            Give(offered.Find(entry => entry.ItemId == id)!, notification);
        }
    }
}
