using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>All about a species: what it is, how strong it gets, its parents, and the way to it.</summary>
public sealed class SharkSpeciesInfoPanel : PopupUIPanel
{
    private const float SparkSeconds = 2;

    private List<string> breeds = [];
    private Breed breed = null!;

    public PageShark? Shark { get; set; }

    public ITextWidget? SharkName { get; set; }

    public StarRow? Stars { get; set; }

    public ITextWidget? Kind { get; set; }

    public IconView? KindIcon { get; set; }

    public ITextWidget? desciption { get; set; }

    /// <summary>Bite, life and power of a fully grown one.</summary>
    public ITextWidget? Strengths { get; set; }

    /// <summary>How many players have it.</summary>
    public BreedHoldingRateView? HoldingRate { get; set; }

    public SceneObject? Previous { get; set; }

    public SceneObject? Next { get; set; }

    public SharkPediaInfoRecipeTabView? pediaView { get; set; }

    /// <summary>Twinkle for a moment when the species has been unlocked.</summary>
    public SceneObject? Sparks { get; set; }

    /// <summary>The species through which the player can leaf: all but those that are still secret.</summary>
    public static List<string> GetDisplayableSharkBreeds() =>
    [
        .. SharkPediaListView.GetFamilies().SelectMany(static family => family.Breeds)
            .Where(static breedId => BreedStatus.Of(breedId) is { IsHidden: false, IsComingSoon: false }),
    ];

    /// <summary>Takes the species' id.</summary>
    public override void SetArg(object? argObj)
    {
        breeds = GetDisplayableSharkBreeds();
        Show((argObj as SimpleObject<string?>)?.val ?? throw new ArgumentException("The page needs a species", nameof(argObj)));
    }

    public override void OnMessage(IMessage message)
    {
        if (!IsValid)
        {
            return;
        }

        if (message.Name == PlayerDataUpdateEventConst.FISH_UNLOCK && message.Body as string == breed.Id)
        {
            AudioManager?.Play("ZOLT_UI_UnlockSecretShark_Os");
            Shark!.Mood = "FeelGreat";
            Sparks!.Active = true;
            StartTimer(nameof(Sparks), SparkSeconds, () => Sparks.Active = false);
        }

        Show(breed.Id);
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(animType);
            facade.SendMessageCommand("SharkPediaItemViewed", breed.Id);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.FISH_UNLOCK, "BreedFinished", "OnSellShark"]);
        base.OnCreated();
        Previous!.GetScript<PressWidget>().AddButtonClickEvent(() => Turn(-1));
        Next!.GetScript<PressWidget>().AddButtonClickEvent(() => Turn(1));
        pediaView!.OnParentClicked = Show;
    }

    private void Turn(int by)
    {
        AudioManager?.Play(by < 0 ? "ZOLTUIScrollLeftButtonOs" : "ZOLTUIScrollRightButtonOs");
        Show(breeds[breeds.IndexOf(breed.Id) + by]);
    }

    private void Show(string breedId)
    {
        breed = DataManager.Breeds.Get<Breed>(breedId);
        Shark!.Show(breed);
        SharkName.SetLocalization(LocalizeKeyEncoder.BreedName(breed));
        desciption.SetLocalization(LocalizeKeyEncoder.BreedDescription(breed));
        Stars!.Count = breed.Star;
        (KindIcon!.Icon, string sharkClass) = (SharkPictures.ClassIcon(breed.SharkClass), breed.SharkClass.ToUpperInvariant());
        Kind.SetLocalization("SHARK_CLASS_" + sharkClass);
        Strengths.SetRawText(
            $"[bite]{Amounts.Write(breed.MaxAttack)}    [heart]{BattlePowerHelper.FormatPower(breed.MaxLife)}    [energy]{BattlePowerHelper.FormatPower(breed.MaxPower)}");
        HoldingRate!.Init(breed);
        int place = breeds.IndexOf(breedId);
        Previous!.Active = place > 0;
        Next!.Active = place >= 0 && place < breeds.Count - 1;
        pediaView!.Show(breed);
    }
}
