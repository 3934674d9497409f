/*
 * Holds, for each star, the experience and the level that mark a shark as adult. Both getters go
 * through GetElement, which finds the row by star and throws when there is none, so callers never
 * handle null.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>When a baby shark counts as adult, by star.</summary>
[GameConfig("FishLevelup")]
public class FishLevelupConfig : GameConfigWithElement<FishLevelupConfigElement>
{
    private readonly RowIndex<int, FishLevelupConfigElement> byStar = new(row => row.star);

    /// <summary>
    /// Each star in use needs a row, since no default stands in for a missing one.
    /// </summary>
    public FishLevelupConfigElement GetElement(int star) =>
        byStar.Find(elements, star) ?? throw new KeyNotFoundException($"Cannot find config of star: {star}");

    public long GetAdultExp(int star) => GetElement(star).adult_exp;

    public int GetAdultLevel(int star) => GetElement(star).adult_level;
}

[SerializableDataClass]
public sealed class FishLevelupConfigElement : SerializableDataBase
{
    [SerializableDataField("star")]
    public int star { get; init; }

    [SerializableDataField("adult_exp")]
    public long adult_exp { get; init; }

    [SerializableDataField("adult_level")]
    public int adult_level { get; init; }
}
