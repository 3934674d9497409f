namespace ZOLT;

/// <summary>The stars of the species. One shines for every hundred levels of the shark.</summary>
public sealed class SharkCardStarController : SharkCardComponentController
{
    private const int LevelsOfAStar = 100;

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

    private void Show(int level)
    {
        Face.Stars = Breed?.Star ?? 0;
        Face.LitStars = Math.Min(Face.Stars, level / LevelsOfAStar);
    }
}
