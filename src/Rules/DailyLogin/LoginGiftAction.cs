namespace ZOLT;

/// <summary>Gives a login gift: something at once, and more on each of the next login days.</summary>
public sealed class LoginGiftAction(ItemActionContext context, string itemId) : ItemAction(context), IProducable, IQueryable
{
    private readonly LoginGiftItem giftItem =
        (LoginGiftItem)context.GameConfigCollection.GetItemFactory().SpawnItem(itemId, 1);

    public LoginGiftItem Value() => giftItem;

    /// <exception cref="ValidationException">The tables do not say what the gift pays; nothing was given.</exception>
    public ProduceItemNotification Produce()
    {
        LoginRewardBonusConfigItem bonus =
            giftItem.Config ?? throw new ValidationException($"login gift {giftItem.ItemId} has no bonus {giftItem.PackId}");
        ItemActionFactory factory = Context.GameConfigCollection.GetItemActionFactory();
        ProduceItemNotification notification = new(true, giftItem);
        foreach (ItemDesc item in bonus.items)
        {
            notification.AddNotification(factory.CreateProducableAction(Context, item.id, item.amount).Produce());
        }

        Context.PlayerData.GetDailyLoginProxy().AssginLoginVip(bonus.id);
        return notification;
    }

    public bool Enough() => true;

    public bool Overload() => false;

    public Item? Own() => Spawn(giftItem.ItemId, 0);

    public Item? Missing() => Spawn(giftItem.ItemId, 0);

    public bool Valid() => true;
}
