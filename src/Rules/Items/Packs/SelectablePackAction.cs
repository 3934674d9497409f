namespace ZOLT;

/// <param name="selectList">The chosen item ids.</param>
public sealed class SelectablePackAction(ItemActionContext context, string itemId, List<string>? selectList)
    : PackAction(context, itemId)
{
    protected override void Draw(ProduceItemNotification notification)
    {
        List<Item> offered = Pack.GetSubItems();
        List<Item?> chosen = [.. (selectList ?? []).Select(id => offered.Find(entry => entry.ItemId == id))];
        if (chosen.Count != ((SelectablePackItem)Pack).GetSelectCount() || chosen.Contains(null))
        {
            throw new ValidationException("selectable pack input error!");
        }

        foreach (Item? entry in chosen)
        {
            Give(entry!, notification);
        }
    }
}
