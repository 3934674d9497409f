using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>Makes the action of an item. Every cost and every reward of the game moves through one.</summary>
[GameConfigDerivative("ItemActionFactory")]
public sealed class ItemActionFactory : GameConfigDerivative
{
    private ItemTypeConfig itemTypeConfig = null!;

    public override void ResolveFromGameConfig() => itemTypeConfig = GameConfigCollection.GetItemTypeConfig();

    /// <param name="extraData">For shark experience the shark's uid, for a selectable pack the chosen ids.</param>
    /// <exception cref="ItemActionInvalidException">Items of this type cannot be moved.</exception>
    public ItemAction CreateAction(ItemActionContext context, string itemId, long amount, object? extraData = null) =>
        (ItemTypeConfig.Type?)itemTypeConfig.Get(itemId)?.type_id switch
        {
            ItemTypeConfig.Type.HC or ItemTypeConfig.Type.SC or ItemTypeConfig.Type.SP or ItemTypeConfig.Type.EP =>
                new CurrencyAction(context, itemId, amount),
            ItemTypeConfig.Type.EXP => new ExpAction(context, itemId, amount),
            ItemTypeConfig.Type.NORMAL_PACK => new NormalPackAction(context, itemId),
            ItemTypeConfig.Type.WEIGHT_PACK => new WeightPackAction(context, itemId),
            ItemTypeConfig.Type.POSSIBILITY_PACK => new PossibilityPackAction(context, itemId),
            ItemTypeConfig.Type.SELECTABLE_PACK => new SelectablePackAction(context, itemId, extraData as List<string>),
            ItemTypeConfig.Type.PRODUCE_BOOST => new ProduceBoostAction(context, itemId),
            ItemTypeConfig.Type.AVATAR_FRAME => new AvatarAction(context, itemId),
            ItemTypeConfig.Type.FORCE_BREEDING_TARGET_PRIVILEGE => new ForceBreedingTargetPrivilegeAction(context, itemId),
            ItemTypeConfig.Type.FREE_BREEDING_PRIVILEGE => new FreeBreedingPrivilegeAction(context, itemId),
            ItemTypeConfig.Type.FREE_INCREASE_POSSIBILITY_PRIVILEGE =>
                new FreeIncreasePossibilityPrivilegeAction(context, itemId),
            ItemTypeConfig.Type.FAST_LEND_SHARK_PRIVILEGE => new FastLendSahrkPrivilegeAction(context, itemId),
            ItemTypeConfig.Type.LOGIN_GIFT_PACK => new LoginGiftAction(context, itemId),
            ItemTypeConfig.Type.SHARK => new FishAction(context, itemId),
            ItemTypeConfig.Type.SHARK_EXP => new FishExpAction(context, itemId, amount, extraData as string),
            ItemTypeConfig.Type.BREED => new BreedAction(context, itemId),
            ItemTypeConfig.Type.SEA_ANIMAL => new SeaAnimalAction(context, itemId),
            ItemTypeConfig.Type.FOOD => new StorageItemAction<Food>(context, itemId, amount),
            ItemTypeConfig.Type.SEA_MATERIAL => new StorageItemAction<SeaMaterial>(context, itemId, amount),
            _ => throw new ItemActionInvalidException(itemId),
        };

    /// <summary>The action as one that takes the item, or null when the item cannot be taken.</summary>
    public IConsumable? CreateConsumableAction(
        ItemActionContext context, string itemId, long amount, object? extraData = null) =>
        CreateAction(context, itemId, amount, extraData) as IConsumable;

    /// <summary>The action as one that gives the item. Every item can be given.</summary>
    public IProducable CreateProducableAction(
        ItemActionContext context, string itemId, long amount, object? extraData = null) =>
        (IProducable)CreateAction(context, itemId, amount, extraData);

    /// <inheritdoc cref="CreateProducableAction(ItemActionContext, string, long, object?)"/>
    public IProducable CreateProducableAction(ItemActionContext context, Item item, object? extraData = null) =>
        CreateProducableAction(context, item.ItemId, item.Amount, extraData);

    /// <summary>The action as one that draws what the item will give, or null when the item is no pack.</summary>
    public IPreProducable? CreatePreProducableAction(
        ItemActionContext context, string itemId, long amount, object? extraData = null) =>
        CreateAction(context, itemId, amount, extraData) as IPreProducable;

    /// <inheritdoc cref="CreatePreProducableAction(ItemActionContext, string, long, object?)"/>
    public IPreProducable? CreatePreProducableAction(ItemActionContext context, Item item, object? extraData = null) =>
        CreatePreProducableAction(context, item.ItemId, item.Amount, extraData);

    /// <summary>The action as one that answers questions. Every item can be asked about.</summary>
    public IQueryable CreateQueryableAction(
        ItemActionContext context, string itemId, long amount, object? extraData = null) =>
        (IQueryable)CreateAction(context, itemId, amount, extraData);
}

public static class ItemActionFactoryExtension
{
    public static ItemActionFactory GetItemActionFactory(this GameConfigCollection collection) =>
        (ItemActionFactory)collection.GetDerivative("ItemActionFactory");
}
