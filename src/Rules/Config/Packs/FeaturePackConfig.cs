/*
 * Holds two lists of shop offers: general ones with a level range, and ones tied to a breed.
 * Callers get the general offers already filtered by their enable flag, but the level bounds are
 * not applied here, so whoever uses a row has to compare them with the player's level. A breed's
 * offer is looked up by breed id and has no flag to switch it off.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The timed offers of the shop.</summary>
[GameConfig("FeaturePack")]
public class FeaturePackConfig : GameConfigBase
{
    [GameConfigItem("feature_pack")]
    protected List<FeaturePackConfigElement> feature_pack = [];

    [GameConfigItem("level_pack")]
    protected List<LevelPackConfigElement> level_pack = [];

    /// <summary>
    /// Hands out the table's own list, so a caller that changes it changes the table;
    /// GetGenericPacks builds a new list on each call.
    /// </summary>
    public List<LevelPackConfigElement> LevelPacks => level_pack;

    /// <summary>The offers that take part.</summary>
    public List<FeaturePackConfigElement> GetGenericPacks() => feature_pack.FindAll(pack => pack.enable);

    /// <summary>
    /// Scans from the start, so the first of two rows with the same breed wins; null when no row
    /// has it.
    /// </summary>
    public LevelPackConfigElement? GetLevelPackConfigByBreedId(string breedId) =>
        level_pack.Find(pack => pack.breed_id == breedId);
}

[SerializableDataClass]
public sealed class FeaturePackConfigElement : SerializableDataBase
{
    /// <summary>The promotion that the offer belongs to.</summary>
    [SerializableDataField("pack_id")]
    public string pack_id { get; init; } = "";

    [SerializableDataField("offer_id")]
    public string offer_id { get; init; } = "";

    [SerializableDataField("level_min")]
    public int level_min { get; init; }

    /// <summary>0 for no upper bound.</summary>
    [SerializableDataField("level_max")]
    public int level_max { get; init; }

    /// <summary>Seconds.</summary>
    [SerializableDataField("duration")]
    public int duration { get; init; }

    [SerializableDataField("enable")]
    public bool enable { get; init; }
}

/// <summary>The offer that belongs to a species.</summary>
[SerializableDataClass]
public sealed class LevelPackConfigElement : SerializableDataBase
{
    [SerializableDataField("breed_id")]
    public string breed_id { get; init; } = "";

    [SerializableDataField("offer_id")]
    public string offer_id { get; init; } = "";

    /// <summary>Seconds.</summary>
    [SerializableDataField("duration")]
    public int duration { get; init; }
}
