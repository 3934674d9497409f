using System.Numerics;
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The stars on a page: those that a shark has lit, or those that a species has. A tap explains them.</summary>
public sealed class SharkStarsView : Base
{
    private const float StarWidth = 83.5f;
    private const float Margin = 27;
    private const float Swell = 1.5f;
    private const float Pull = 4;

    /// <summary>Species with more stars have more to say.</summary>
    private const int CommonStars = 2;

    private int stars;

    public StarRow Row { get; set; } = null!;

    /// <summary>Lies faintly over the row, so that stars which are not lit yet show their metal.</summary>
    public StarRow Promised { get; set; } = null!;

    public ClickArea starInfoButton { get; set; } = null!;

    /// <param name="unit">The shark or species.</param>
    /// <param name="hasGrown">A star that is lit since the last call swells.</param>
    public void Show(IUnitDisplayable unit, bool hasGrown = false)
    {
        Breed breed = DataManager.Breeds.Get<Breed>(unit.BreedId);
        SharkStarAssetBundleProxy sprites = GlobalAssetbundleReference.GetInstance().SharkStars;
        StarSprite sprite = unit is BreedDisplayWrapper ? sprites.Get(breed) : sprites.Get(breed.Star, breed.StarQuality, unit.Level);
        if (hasGrown && sprite.Lit > Row.Count)
        {
            Transform.LocalScale = new Vector3(Swell);
        }

        stars = breed.Star;
        sprite.ShowIn(Row);
        (sprite with { Lit = stars }).ShowIn(Promised);
        starInfoButton.Placement.Width = (sprite.Stars * StarWidth) + Margin;
    }

    protected override void OnCreated() => starInfoButton.Clicked += () =>
    {
        AudioManager?.Play("ZOLTUIPediaSwitchOs");
        PageManager?.PopUpPage(
            PopUpLayer.NORMAL_HIGH, stars > CommonStars ? PageEnum.SHARK_STAR_DESC_MORE : PageEnum.SHARK_STAR_DESC, PageAnimationType.SHOW_WITHOUT_ANIM,
            new SimpleObject<Vector2>(starInfoButton.Placement.ScreenPoint(new(0.5f, 1))), single: true);
    };

    protected override void OnUpdate() =>
        Transform.LocalScale = Vector3.Lerp(Transform.LocalScale, Vector3.One, 1 - MathF.Exp(-Pull * Engine.Time.RealFrameTime));
}
