/*
 * Lets privilege coupons be produced and consumed as items, one at a time, with the wallet's list
 * of ids as the store. Producing adds one entry, consuming removes one, and the sealed classes
 * differ in type alone.
 */
namespace ZOLT;

/// <summary>Gives or takes one coupon, whatever amount its reward carries.</summary>
public abstract class PrivilegeItemAction(ItemActionContext context, string itemId)
    : ItemAction(context), IProducable, IConsumable, IQueryable
{
    private readonly Item item = context.GameConfigCollection.GetItemFactory().SpawnItem(itemId, 1);

    private WalletProxy Wallet => Context.PlayerData.GetWallet();

    public ProduceItemNotification Produce()
    {
        Wallet.AddPrivilegeItem(item.ItemId);
        return new ProduceItemNotification(true, item);
    }

    public void Consume()
    {
        // UsePrivilegeItem does nothing when no coupon is held, so this test is what turns a
        // missing coupon into an exception.
        if (!Enough())
        {
            throw new InsufficientResourcesException();
        }

        Wallet.UsePrivilegeItem(item.ItemId);
    }

    public bool Enough() => Wallet.HasPrivilegeItem(item.ItemId);

    public bool Overload() => false;

    /// <summary>
    /// Gives the single spawned item, not the number held: with three coupons its amount is still
    /// 1.
    /// </summary>
    public Item? Own() => Enough() ? item : null;

    public Item? Missing() => throw new NotSupportedException();

    public bool Valid() => true;
}

public sealed class ForceBreedingTargetPrivilegeAction(ItemActionContext context, string itemId)
    : PrivilegeItemAction(context, itemId);

public sealed class FreeBreedingPrivilegeAction(ItemActionContext context, string itemId)
    : PrivilegeItemAction(context, itemId);

public sealed class FreeIncreasePossibilityPrivilegeAction(ItemActionContext context, string itemId)
    : PrivilegeItemAction(context, itemId);

public sealed class FastLendSahrkPrivilegeAction(ItemActionContext context, string itemId)
    : PrivilegeItemAction(context, itemId);
