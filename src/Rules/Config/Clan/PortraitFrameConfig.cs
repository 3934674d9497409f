/*
 * Holds the portrait frames and finds one by its number, through an index that receives the
 * inherited rows with each lookup.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The frames that a player can put around the portrait.</summary>
[GameConfig("PortraitFrame")]
public class PortraitFrameConfig : GameConfigWithElement<PortraitFrameConfigItem>
{
    private readonly RowIndex<int, PortraitFrameConfigItem> byId = new(row => row.id);

    /// <summary>
    /// Searches by the row's id, not its position in the list, so rows can be reordered freely. The
    /// result is nullable and needs a check.
    /// </summary>
    public PortraitFrameConfigItem? Get(int id) => byId.Find(elements, id);
}

[SerializableDataClass]
public sealed class PortraitFrameConfigItem : SerializableDataBase
{
    [SerializableDataField("id")]
    public int id { get; init; }

    [SerializableDataField("name_loc")]
    public string name_loc { get; init; } = "";

    [SerializableDataField("hint_loc")]
    public string hint_loc { get; init; } = "";

    [SerializableDataField("icon_path")]
    public string icon_path { get; init; } = "";
}
