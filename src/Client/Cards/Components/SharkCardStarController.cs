namespace ZOLT;

/// <summary>The stars of the species. One shines for every hundred levels of the shark.</summary>
public sealed class SharkCardStarController : SharkCardComponentController
{
    public override void Init(FishData fishData)
    {
        base.Init(fishData);
        Refresh();
    }

    /// <summary>A species shows what it can become.</summary>
    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        Show(Breed?.MaxLevel ?? 0);
    }

    public override void Refresh()
    {
        if (fishData is { } fish)
        {
            Show(fish.Level);
        }
    }

    private void Show(int level) => (Face.StarIcon, Face.LitStars, Face.Stars) = Breed is { } breed
        ? GlobalAssetbundleReference.GetInstance().SharkStars.Get(breed.Star, breed.StarQuality, level)
        : new StarSprite("", 0, 0);
}
