using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The stars on a page: those that a shark has lit, or those that a species has. A tap explains them.</summary>
public sealed class SharkStarsView : Base
{
    private const float StarWidth = 83.5f;
    private const float Margin = 27;

    /// <summary>A new star lands after this time; then the row takes it over.</summary>
    private const float FlightSeconds = 0.45f;

    private const float NewStarSeconds = 1.6f;

    /// <summary>Species with more stars have more to say.</summary>
    private const int CommonStars = 2;

    private Breed breed = null!;
    private SceneObject? newStar;

    public StarRow Row { get; set; } = null!;

    public ClickArea starInfoButton { get; set; } = null!;

    /// <summary>A star that swoops into its place; its first icon takes the metal.</summary>
    public Template newStarPrefab { get; set; } = null!;

    private static SharkStarAssetBundleProxy Sprites => GlobalAssetbundleReference.GetInstance().SharkStars;

    /// <param name="unit">The shark or species.</param>
    /// <param name="level">Shows the stars of another level than its own.</param>
    public void Show(IUnitDisplayable unit, int? level = null)
    {
        ClearNew();
        breed = DataManager.Breeds.Get<Breed>(unit.BreedId);
        (unit is BreedDisplayWrapper ? Sprites.Get(breed) : At(level ?? unit.Level)).ShowIn(Row);
        starInfoButton.Placement.Width = (breed.Star * StarWidth) + Margin;
    }

    /// <summary>Lights the star that a hundredth level has brought.</summary>
    public void ShowNewStar(int newLevel)
    {
        ClearNew();
        StarSprite sprite = At(newLevel);
        newStar = newStarPrefab.Copy(SceneObject);
        newStar.GetScript<Placement>()!.CentreX = (sprite.Lit - 1 - ((sprite.Stars - 1) / 2f)) * StarWidth;
        newStar.GetScriptInTree<IconView>()!.Icon = sprite.Icon;
        newStar.Destroy(NewStarSeconds);
        AudioManager.Play("ZOLTUIEvolutionOs_ShortVer");
        StartTimer(nameof(ShowNewStar), FlightSeconds, () => sprite.ShowIn(Row));
    }

    protected override void OnCreated() => starInfoButton.Clicked += () =>
    {
        AudioManager.Play("ZOLTUIPediaSwitchOs");
        PageManager?.PopUpPage(
            breed.Star > CommonStars ? PageEnum.SHARK_STAR_DESC_MORE : PageEnum.SHARK_STAR_DESC,
            PageAnimationType.SHOW_WITHOUT_ANIM,
            new SimpleObject<Vector2>(starInfoButton.Placement.ScreenPoint(new(0.5f, 1))),
            single: true);
    };

    private StarSprite At(int level) => Sprites.Get(breed.Star, breed.StarQuality, level);

    private void ClearNew()
    {
        StopTimer(nameof(ShowNewStar));
        newStar.OrNull()?.Destroy();
    }
}
