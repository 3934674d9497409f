/*
 * Keeps the pack tables of four kinds and finds one pack by its kind and id. Three kinds are maps
 * keyed by id, while the selectable packs are a list that is searched through an index on the
 * row's id. GetPack brings them together under the shared base class, so a caller can read a
 * pack's entries without knowing its kind.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>What every pack gives.</summary>
[GameConfig("Pack")]
public class PackConfig : GameConfigBase
{
    [GameConfigItem("normal_packs")]
    protected Dictionary<string, NormalPackConfigElement> normal_packs = [];

    [GameConfigItem("possibility_pack_list")]
    protected Dictionary<string, PossibilityPackConfigElement> possibility_pack_list = [];

    [GameConfigItem("weight_pack_list")]
    protected Dictionary<string, WeightPackConfigElement> weight_pack_list = [];

    [GameConfigItem("selectable_packs")]
    protected List<SelectablePackConfigElement> selectable_packs = [];

    /// <summary>
    /// Find is given the list at each call, since this field is set up before the table's rows are
    /// known.
    /// </summary>
    private readonly RowIndex<string, SelectablePackConfigElement> selectableById = new(row => row.id);

    /// <summary>
    /// A read-only view of the same dictionary, not a copy.
    /// </summary>
    public IReadOnlyDictionary<string, NormalPackConfigElement> NormalPacks => normal_packs;

    public IReadOnlyDictionary<string, PossibilityPackConfigElement> PossibilityPacks => possibility_pack_list;

    public IReadOnlyDictionary<string, WeightPackConfigElement> WeightPacks => weight_pack_list;

    public List<SelectablePackConfigElement> SelectablePacks => selectable_packs;

    /// <summary>The kinds of packs.</summary>
    public enum Type
    {
        NORMAL = 0,
        POSSIBILITY = 1,
        WEIGHT = 2,
        SELECTABLE = 3,
    }

    /// <summary>The pack of a kind with this id; null only for a selectable pack that the table lacks.</summary>
    /// <exception cref="PackConfigNotExistException">There is no such pack or kind.</exception>
    public PackConfigElement? GetPack(Type type, string packConfigId)
    {
        // An id that is absent and a kind outside the enum both come out as null, so the one check
        // below covers them. Only SELECTABLE passes that null on, and its callers must test for
        // it.
        PackConfigElement? pack = type switch
        {
            Type.NORMAL => normal_packs.GetValueOrDefault(packConfigId),
            Type.POSSIBILITY => possibility_pack_list.GetValueOrDefault(packConfigId),
            Type.WEIGHT => weight_pack_list.GetValueOrDefault(packConfigId),
            Type.SELECTABLE => selectableById.Find(selectable_packs, packConfigId),
            _ => null,
        };
        return pack is null && type != Type.SELECTABLE
            ? throw new PackConfigNotExistException(packConfigId, type.ToString())
            : pack;
    }
}
