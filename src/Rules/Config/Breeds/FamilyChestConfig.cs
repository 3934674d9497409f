using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The families of species, with what completing one pays.</summary>
[GameConfig("FamilyChest")]
public class FamilyChestConfig : GameConfigWithElement<FamilyChestConfigItem>
{
    private readonly RowIndex<int, FamilyChestConfigItem> byId = new(row => row.family_id);
    private readonly RowIndex<string, FamilyChestConfigItem> byTag = new(row => row.family_tag);

    public FamilyChestConfigItem? Get(int familyID) => byId.Find(elements, familyID);

    public FamilyChestConfigItem? Get(string? familyTag) => byTag.Find(elements, familyTag);
}

[SerializableDataClass]
public sealed class FamilyChestConfigItem : SerializableDataBase
{
    [SerializableDataField("family_id")]
    public int family_id { get; init; }

    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("family_index")]
    public int family_index { get; init; }

    [SerializableDataField("display_order")]
    public int display_order { get; init; }

    /// <summary>In capitals, the end of the family's text keys.</summary>
    [SerializableDataField("family_tag")]
    public string family_tag { get; init; } = "";

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];
}
