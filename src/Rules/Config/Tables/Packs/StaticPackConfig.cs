/*
 * Fills the four kinds of packs, three of them by expanding families into one pack for each id. A
 * pack id that occurs twice within a kind throws while the table is built.
 */
namespace ZOLT;

public sealed class StaticPackConfig : PackConfig, IBuiltInTable
{
    public StaticPackConfig()
    {
        // Each pack copies the list, though the entries in it are shared across the family.
        normal_packs = PackFamily<ItemDesc>.Read("Pack.normal", (id, family) =>
            new NormalPackConfigElement { id = id, items = [.. family.items] });
        possibility_pack_list = PackFamily<PossibilityItemDesc>.Read("Pack.possibility", (id, family) =>
            new PossibilityPackConfigElement { id = id, max_items = 1, items = [.. family.items] });
        // Equal limits make an opening give exactly count entries.
        weight_pack_list = PackFamily<WeightItemDesc>.Read("Pack.weight", (id, family) =>
            new WeightPackConfigElement { id = id, max_items = family.count, min_items = family.count, items = [.. family.items] });
        selectable_packs = BuiltInRows.Read<SelectablePackConfigElement>("Pack.selectable");
        configKey = nameof(GameConfigKey.Pack);
    }
}
