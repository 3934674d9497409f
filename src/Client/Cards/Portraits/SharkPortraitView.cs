/*
 * Fills a species' portrait from a strategy, which supplies the breed, the growth stage, the
 * badges and the tap callback. The SetDataFor methods only wrap their arguments in a strategy and
 * pass it to SetData, which sets each widget anew. The strategy is kept afterwards, because taps
 * are answered through it.
 */
using Vantor;
using static ZOLT.SharkPortraitViewStrategy;

namespace ZOLT;

/// <summary>A species' picture with its name, and the badges that a strategy asks for. Lighter than a card.</summary>
public sealed class SharkPortraitView : UIListItemView<SharkPortraitViewStrategy>, IPointerClick
{
    /// <summary>Species with more stars than this have a golden fin.</summary>
    private const int CommonStars = 4;

    private static readonly Rgba LockedTint = Rgba.Hex(0x000000, .5f);

    private SharkPortraitViewStrategy? strategy;

    public IconView sharkImage { get; set; } = null!;

    public Panel backgroundImage { get; set; } = null!;

    public ITextWidget sharkNameText { get; set; } = null!;

    public SceneObject colorMaskImage { get; set; } = null!;

    public SceneObject lockImage { get; set; } = null!;

    public SceneObject unLockImage { get; set; } = null!;

    public SceneObject breedableImage { get; set; } = null!;

    public IconView breedFish { get; set; } = null!;

    public SceneObject busyImage { get; set; } = null!;

    public SceneObject babyObj { get; set; } = null!;

    public override void SetData(SharkPortraitViewStrategy item)
    {
        strategy = item;
        // A strategy that doesn't check ownership counts as OWNED, so breeding and feeding
        // portraits get no grey, tint or lock.
        SharkCollectionType type = item.ShouldCheckOwned() ? item.CollectionType : SharkCollectionType.OWNED;
        sharkImage.Icon = SharkPictures.Of(item.breed, item.IsAdult());
        sharkImage.Tint = type == SharkCollectionType.LOCKED ? LockedTint : null;
        sharkImage.Grey = backgroundImage.Grey = type == SharkCollectionType.OWNED ? 0 : 1;
        // Five stars give the golden fin, four still the white one.
        breedFish.Tint = item.breed.Star > CommonStars ? Skin.Sun.Top : Rgba.White;
        sharkNameText.SetRawText(SharkNames.Of(item.breed));
        (busyImage.Active, babyObj.Active) = (item.IsBusy(), item.ShouldShowBabyObj());
        lockImage.Active = colorMaskImage.Active = type == SharkCollectionType.LOCKED;
        (unLockImage.Active, breedableImage.Active) = (type == SharkCollectionType.UNLOCKED, type == SharkCollectionType.BREEDABLE);
    }

    public void SetDataForBreeding(FishData data) => SetData(new SharkPortraitViewBreedingStrategy(data));

    public void SetDataForFeeding(FishData data) => SetData(new SharkPortraitViewFeedingStrategy(data));

    /// <summary>
    /// The picture is the adult one even for a young fish, which shows the baby badge instead;
    /// without a fish neither that badge nor the busy one appears.
    /// </summary>
    public void SetDataForPedia(Breed breed, FishData? fish, Action<object?>? callback, object? callbackContext) =>
        SetData(new SharkPortraitViewPediaRecipeStrategy(breed, fish, callback, callbackContext));

    /// <summary>
    /// Call it after SetData: before that there is no strategy to write to, and a later SetData
    /// brings a strategy with its own callback.
    /// </summary>
    public void SetCallback(Action<object?> callback, object? callbackContext) => (strategy!.Callback, strategy.CallbackContext) = (callback, callbackContext);

    void IPointerClick.OnPointerClick(PointerEvent e) => strategy?.OnPointerClick();
}
