using ZOLT.Art;

namespace ZOLT;

/// <summary>How the seas of globes look, by how far the player has come there.</summary>
public sealed class ArenaAreaColorSetting : DataAsset
{
    public const string Path = "settings/GlobeSeas.asset";

    public GlobeAreaLook Lock { get; set; } = new();

    public GlobeAreaLook Next { get; set; } = new();

    /// <summary>Where the player fights now.</summary>
    public GlobeAreaLook Battle { get; set; } = new();

    public GlobeAreaLook Unlocked { get; set; } = new();

    /// <summary>A sea that the player has left behind is calmer: its shallows reach up to the beach.</summary>
    public GlobeAreaLook LeftBehind => Unlocked with { ShoreLandCol = Unlocked.ShallowCol };
}
