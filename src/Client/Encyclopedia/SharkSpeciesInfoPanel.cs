using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>All about a species: what it is, how strong it gets, its parents, and the way to it. Or all about one shark.</summary>
public sealed class SharkSpeciesInfoPanel : PopupUIPanel
{
    private const float SparkSeconds = 2;

    private List<IUnitDisplayable> units = [];
    private IUnitDisplayable unit = null!;
    private SharkInfoPanelCustomizer? customizer;
    private SharkStageBg? sharkStageView;

    public PageShark Shark { get; set; } = null!;

    /// <summary>Shows the waters of its family behind the shark.</summary>
    public ScenePicture Backdrop { get; set; } = null!;

    public ITextWidget SharkName { get; set; } = null!;

    public SharkStarsView Stars { get; set; } = null!;

    /// <summary>Marks a species that the player has not unlocked.</summary>
    public SceneObject lockedVfx { get; set; } = null!;

    /// <summary>The open water, where the shark can be touched.</summary>
    public ClickArea Water { get; set; } = null!;

    public ITextWidget Kind { get; set; } = null!;

    public IconView KindIcon { get; set; } = null!;

    public SharkInfoTabs Tabs { get; set; } = null!;

    /// <summary>The tab that counts up when the shark is raised.</summary>
    public SharkStrengths Strengths { get; set; } = null!;

    public SharkInfoActivityView activityView { get; set; } = null!;

    /// <summary>Takes the shark into the list from which the page was opened.</summary>
    public PressWidget Choose { get; set; } = null!;

    /// <summary>How many players have it.</summary>
    public BreedHoldingRateView HoldingRate { get; set; } = null!;

    public SceneObject Previous { get; set; } = null!;

    public SceneObject Next { get; set; } = null!;

    public SharkPediaInfoRecipeTabView pediaView { get; set; } = null!;

    /// <summary>Twinkle for a moment when the species has been unlocked, or the shark has reached the level that is asked of it.</summary>
    public SceneObject Sparks { get; set; } = null!;

    /// <summary>Null while a species is shown.</summary>
    private FishData? ShownShark => customizer?.Among?.FirstOrDefault(fish => fish.Id == unit.Id) ?? customizer?.Shark;

    private int Place => units.FindIndex(other => other.Id == unit.Id);

    /// <summary>The species through which the player can leaf: all but those that are still secret.</summary>
    public static List<string> GetDisplayableSharkBreeds() =>
    [
        .. SharkPediaListView.GetFamilies().SelectMany(static family => family.Breeds)
            .Where(static breedId => BreedStatus.Of(breedId) is { IsHidden: false, IsComingSoon: false }),
    ];

    /// <summary>Takes a species' id, or a <see cref="SharkInfoPanelCustomizer"/>.</summary>
    public override void SetArg(object? argObj)
    {
        if (argObj is SharkInfoPanelCustomizer sharks)
        {
            customizer = sharks;
            units = [.. (sharks.Among ?? []).Select(static fish => new FishDataDisplayWrapper(fish))];
            Choose.SceneObject.Active = sharks.CanChoose;
            Choose.AddButtonClickEvent(() =>
            {
                CloseSelf();
                facade.SendMessageCommand(NotiConst.SHARK_LIST_ON_OK_BUTTON_CLICKED, ShownShark);
            });
            Show(new FishDataDisplayWrapper(sharks.Shark));
            return;
        }

        units = [.. GetDisplayableSharkBreeds().Select(static breedId => new BreedDisplayWrapper(breedId))];
        Show((argObj as SimpleObject<string?>)?.val ?? throw new ArgumentException("The page needs a species", nameof(argObj)));
    }

    public override void OnMessage(IMessage message)
    {
        if (IsValid && message.Body is FishLevelUpEvent levelUp && levelUp.FishId == unit.Id)
        {
            OnLevelUp(levelUp);
        }

        if (!IsValid || unit is not BreedDisplayWrapper || message.Name == PlayerDataUpdateEventConst.FISH_LEVEL_UP)
        {
            return;
        }

        if (message.Name == PlayerDataUpdateEventConst.FISH_UNLOCK && message.Body as string == unit.BreedId)
        {
            AudioManager?.Play("ZOLT_UI_UnlockSecretShark_Os");
            Shark.Mood = "FeelGreat";
            Twinkle();
        }

        Show(unit);
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(animType);
            facade.SendMessageCommand(NotiConst.SHARK_PEDIA_ITEM_VIEWED, unit.BreedId);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.FISH_UNLOCK, PlayerDataUpdateEventConst.FISH_LEVEL_UP, PlayerDataUpdateEventConst.BREED_FINISHED,
            NotiConst.ON_SELL_SHARK]);
        base.OnCreated();
        Previous.GetScript<PressWidget>().AddButtonClickEvent(() => Turn(-1));
        Next.GetScript<PressWidget>().AddButtonClickEvent(() => Turn(1));
        Water.Clicked += Shark.Touch;
        pediaView.OnParentClicked = Show;
    }

    private void Twinkle()
    {
        Sparks.Active = true;
        StartTimer(nameof(Sparks), SparkSeconds, () => Sparks.Active = false);
    }

    private void OnLevelUp(FishLevelUpEvent levelUp)
    {
        unit.Sync();
        if (levelUp.OldFishLevel < ShownShark!.Breed.AdultAge)
        {
            Show(unit);
        }

        Shark.Perform("LevelUp");
        Stars.Show(unit, hasGrown: true);
        Strengths.ShowLevelUp(unit);
        ShowLevel();
        if (levelUp.OldFishLevel < customizer!.TargetLevel && unit.Level >= customizer.TargetLevel)
        {
            Twinkle();
        }
    }

    /// <summary>A shark's level stands where a species says how many have it.</summary>
    private void ShowLevel()
    {
        bool isLow = unit.Level < customizer!.TargetLevel;
        HoldingRate.SceneObject.Active = true;
        HoldingRate.text.SetRawText(
            LumentaLocalization.TryGet(isLow ? "PEDIA_LEVEL_OF_TARGET" : "PEDIA_LEVEL", ("PLAYERLEVEL", unit.Level), ("NUM", customizer.TargetLevel)));
        HoldingRate.text.Color = isLow ? Skin.Coral.Top : Rgba.White;
    }

    private void Turn(int by)
    {
        AudioManager?.Play(by < 0 ? "ZOLTUIScrollLeftButtonOs" : "ZOLTUIScrollRightButtonOs");
        Show(units[Place + by]);
    }

    private void Show(string breedId) => Show(new BreedDisplayWrapper(breedId));

    private void Show(IUnitDisplayable shown)
    {
        unit = shown;
        Breed breed = DataManager.Breeds.Get<Breed>(unit.BreedId);
        sharkStageView ??= Backdrop.Open().GetScript<SharkStageBg>()!;
        sharkStageView.Refresh(breed.Id);
        Shark.Skin = SharkSkinID.GetWithCode(unit.IsAdult() ? unit.Fightable.Skin : 0).Visual;
        Shark.Show(breed, isBaby: !unit.IsAdult());
        SharkName.SetLocalization(LocalizeKeyEncoder.BreedName(breed));
        Stars.Show(unit);
        KindIcon.Icon = SharkPictures.ClassIcon(breed.SharkClass);
        Kind.SetLocalization("SHARK_CLASS_" + breed.SharkClass.ToUpperInvariant());
        lockedVfx.Active = unit is BreedDisplayWrapper && !BreedStatus.Of(breed.Id).IsUnlocked;
        Previous.Active = Place > 0;
        Next.Active = Place >= 0 && Place < units.Count - 1;
        Tabs.Show(unit);
        activityView.Init(ShownShark);
        if (ShownShark is null)
        {
            HoldingRate.Init(breed);
        }
        else
        {
            ShowLevel();
        }
    }
}
