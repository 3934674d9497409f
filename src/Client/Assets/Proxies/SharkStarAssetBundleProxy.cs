namespace ZOLT;

/// <summary>A row of stars as it is painted.</summary>
/// <param name="Icon">What a star looks like that shines.</param>
/// <param name="Lit">So many do.</param>
public readonly record struct StarSprite(string Icon, int Lit, int Stars)
{
    public void ShowIn(StarRow row) => (row.Icon, row.Count, row.Of) = (Icon, Lit, Stars);
}

/// <summary>The stars of sharks, in the metal of their quality, whose name takes the place of {0}.</summary>
public sealed class SharkStarAssetBundleProxy : AssetBundleProxy
{
    public static string GetQualityName(int quality) => quality switch
    {
        1 => "Copper",
        2 => "Silver",
        3 => "Gold",
        _ => throw new ArgumentOutOfRangeException(nameof(quality), $"Not support quality:{quality}"),
    };

    /// <summary>A shark's stars: one shines for every hundred levels.</summary>
    public StarSprite Get(int star, int quality, int level) => GetWithProgress(star, quality, level / Breed.LevelsOfAStar);

    public StarSprite GetWithProgress(int star, int quality, int progress) =>
        new(GetAsset(GetQualityName(quality)), Math.Min(progress, star), star);

    /// <summary>A species' stars: all of them shine.</summary>
    public StarSprite Get(Breed breed) => GetWithProgress(breed.Star, breed.StarQuality, breed.Star);
}
