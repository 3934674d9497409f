/*
 * Wraps a single settings object for sea animal interactions and exposes it whole through one
 * property, without checks or lookups.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>How often sea animals have something for the player.</summary>
[GameConfig("SeaAnimalInteraction")]
public class SeaAnimalInteractionConfig : GameConfigBase
{
    [GameConfigItem("settings")]
    protected SeaAnimalInteractionSetting settings = new();

    /// <summary>
    /// Returns the shared instance. Its properties are init-only, but the rewards list inside can
    /// still be changed, so callers should only read it.
    /// </summary>
    public SeaAnimalInteractionSetting Settings => settings;
}

[SerializableDataClass]
public sealed class SeaAnimalInteractionSetting : SerializableDataBase
{
    /// <summary>Seconds.</summary>
    [SerializableDataField("cd_time")]
    public int cd_time { get; init; }

    [SerializableDataField("concurrent_request_max")]
    public int concurrent_request_max { get; init; }

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];
}
