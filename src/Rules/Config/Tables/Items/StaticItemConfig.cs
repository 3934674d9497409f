/*
 * Builds the item table in one pass: the rows of the item families come first, then items derived
 * from the species rows are spliced in behind two fixed ids. The list must be filled before the
 * splices, since they search it for their place.
 */
namespace ZOLT;

public sealed class StaticItemConfig : ItemConfig, IBuiltInTable
{
    /// <summary>Species that two others have replaced; their items are not complete.</summary>
    private const string OldRockShark = "300021";
    private const string OldGreenlandShark = "300024";

    public StaticItemConfig()
    {
        elements = [.. BuiltInRows.Read<ItemFamily>("Item").SelectMany(family => family.Items())];

        List<ItemSpecies> species = BuiltInRows.Read<ItemSpecies>("Item.species");
        List<ItemSpecies> grown = species.FindAll(one => one.breed_id != OldGreenlandShark);
        InsertAfter("302001", species.Select(one => one.Recipe()));
        // Species 300021 gets a recipe and a grown shark but no plain shark, and 300024 only a
        // recipe.
        InsertAfter("301005",
        [
            .. grown.Where(one => one.breed_id != OldRockShark).Select(one => one.Shark()),
            .. grown.Select(one => one.GrownShark()),
        ]);
        configKey = nameof(GameConfigKey.Item);
    }

    /// <summary>
    /// An id that is not found gives index -1, so the items land at the front.
    /// </summary>
    private void InsertAfter(string id, IEnumerable<ItemConfigItem> items) =>
        elements.InsertRange(elements.FindIndex(item => item.id == id) + 1, items);
}
