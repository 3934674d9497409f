/*
 * Turns an item id and an amount into an Item of the class that fits its type. SpawnItem finds the
 * id's rows in the item and type tables, lets Create choose the class by type_id and fill its
 * fields from the item row, then sets id, amount and config. The other overload and Merge go
 * through it too, so they fail in the same way. ResolveFromGameConfig has to run first, since it
 * fetches both tables.
 */
using System.Globalization;
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>Makes items out of ids. The first three digits of an id decide the item's class.</summary>
[GameConfigDerivative("ItemFactory")]
public sealed class ItemFactory : GameConfigDerivative
{
    private ItemConfig itemConfig = null!;
    private ItemTypeConfig itemTypeConfig = null!;

    public override void ResolveFromGameConfig()
    {
        itemConfig = GameConfigCollection.GetItemConfig();
        itemTypeConfig = GameConfigCollection.GetItemTypeConfig();
    }

    /// <exception cref="KeyNotFoundException">The id has no row, or its type no class.</exception>
    /// <exception cref="ArgumentException">The amount is negative.</exception>
    public Item SpawnItem(string itemId, long amount, ItemParam? spawnParameter = null)
    {
        // Both rows are required. Unlike ItemConfigService.GetItemType, nothing falls back on the
        // id when the type row is absent.
        if (itemConfig.Get(itemId) is not { } row || itemTypeConfig.Get(itemId) is not { } type)
        {
            throw NoItem(itemId);
        }

        Item item = Create((ItemTypeConfig.Type)type.type_id, row, spawnParameter) ?? throw NoItem(itemId);
        item.ItemId = itemId;
        item.Amount = amount;
        // The config comes after Create has set PackConfigId, because
        // PackItem.ResolveGameConfigCollection looks its pack up by that id and skips the lookup
        // while it is empty.
        item.SetGameConfigCollection(GameConfigCollection);
        return item;
    }

    public Item SpawnItem(ItemDesc description) => SpawnItem(description.id, description.amount);

    /// <summary>One item of each kind with all its amount, in the order in which the kinds first appear.</summary>
    public List<Item> Merge(IEnumerable<Item> items) =>
        [.. items.GroupBy(static item => item.ItemId).Select(same => SpawnItem(same.Key, same.Sum(static item => item.Amount)))];

    private static KeyNotFoundException NoItem(string? itemId) => new("no item of Id:" + itemId);

    /// <summary>
    /// A type without a case gives null, which SpawnItem turns into a KeyNotFoundException. Only
    /// SHARK_EXP reads the parameter: without one, or with Data that is no string, SharkId is null.
    /// The table counts the odds from 1 and Target from 0, so a type_obj of "1" becomes 0.
    /// </summary>
    private static Item? Create(ItemTypeConfig.Type type, ItemConfigItem row, ItemParam? parameter) => type switch
    {
        ItemTypeConfig.Type.HC or ItemTypeConfig.Type.SC or ItemTypeConfig.Type.SP or ItemTypeConfig.Type.EP =>
            new Currency(),
        ItemTypeConfig.Type.EXP => new ExpItem(),
        ItemTypeConfig.Type.NORMAL_PACK => new NormalPackItem { PackConfigId = row.type_obj },
        ItemTypeConfig.Type.WEIGHT_PACK => new WeightPackItem { PackConfigId = row.type_obj },
        ItemTypeConfig.Type.POSSIBILITY_PACK => new PossibilityPackItem { PackConfigId = row.type_obj },
        ItemTypeConfig.Type.SELECTABLE_PACK => new SelectablePackItem { PackConfigId = row.type_obj },
        ItemTypeConfig.Type.PRODUCE_BOOST =>
            new ProduceBoostItem { BuildingID = row.type_obj, BoostRate = Number(row.type_para) },
        ItemTypeConfig.Type.AVATAR_FRAME => new AvatarItem { AvatarID = row.type_obj },
        ItemTypeConfig.Type.FORCE_BREEDING_TARGET_PRIVILEGE => new ForceBreedingTargetPrivilegeItem(),
        ItemTypeConfig.Type.FREE_BREEDING_PRIVILEGE => new FreeBreedingPrivilegeItem(),
        ItemTypeConfig.Type.FREE_INCREASE_POSSIBILITY_PRIVILEGE =>
            new FreeIncreasePossibilityPrivilegeItem { Target = Number(row.type_obj) - 1 },
        ItemTypeConfig.Type.FAST_LEND_SHARK_PRIVILEGE =>
            new FastLendSahrkPrivilegeItem { TimeS = Number(row.type_para) },
        ItemTypeConfig.Type.LOGIN_GIFT_PACK => new LoginGiftItem { PackId = row.type_obj },
        ItemTypeConfig.Type.SHARK =>
            new FishItem { BreedId = row.type_obj, Level = Number(row.type_para), FishName = row.name },
        ItemTypeConfig.Type.SHARK_EXP => new FishExpItem { SharkId = parameter?.Data as string },
        ItemTypeConfig.Type.BREED => new BreedItem { BreedId = row.type_obj },
        ItemTypeConfig.Type.SEA_ANIMAL => new SeaAnimalItem { BreedId = row.type_obj },
        ItemTypeConfig.Type.FOOD => new Food(),
        ItemTypeConfig.Type.SEA_MATERIAL => new SeaMaterial(),
        _ => null,
    };

    /// <summary>
    /// Takes digits with an optional leading sign, such as "-5". Spaces or a decimal point throw a
    /// FormatException, so a malformed row shows only when its item is spawned.
    /// </summary>
    private static int Number(string text) => int.Parse(text, NumberStyles.AllowLeadingSign);

    /// <summary>What a spawn needs besides id and amount: for shark experience, the shark's uid.</summary>
    public sealed class ItemParam
    {
        public object? Data { get; init; }
    }
}

public static class ItemFactoryExtension
{
    /// <summary>
    /// The name is the one in the GameConfigDerivative attribute on ItemFactory; change both
    /// together.
    /// </summary>
    public static ItemFactory GetItemFactory(this GameConfigCollection collection) =>
        (ItemFactory)collection.GetDerivative("ItemFactory");
}
