using Vantor;

namespace ZOLT;

/// <summary>How the arena's tiers look.</summary>
public sealed class ArenaVisualConfig : DataAsset
{
    public const string Path = "arena/Tiers.asset";

    public List<ArenaTierVisualConfig> Tiers = [];

    public ArenaTierVisualConfig? GetTier(int tier) => Tiers.Find(row => row.Tier == tier);
}

[Authored]
public sealed class ArenaTierVisualConfig
{
    public int Tier;

    public string Icon = "";

    /// <summary>Fills the place behind the icon.</summary>
    public Template? Background;
}
