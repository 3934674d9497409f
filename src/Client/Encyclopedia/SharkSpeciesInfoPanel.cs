using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>All about a species: what it is, how strong it gets, its parents, and the way to it. Or all about one shark.</summary>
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

    /// <summary>What a particular shark can do; it takes the place of the parents.</summary>
    public UIList? Skills { get; set; }

    /// <summary>Takes the shark into the list from which the page was opened.</summary>
    public PressWidget? Choose { get; set; }

    /// <summary>Bite, life and power, of a fully grown one if no particular shark is meant.</summary>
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

    /// <summary>Takes a species' id, or a shark.</summary>
    public override void SetArg(object? argObj)
    {
        if (argObj is SimpleObject<FishData, bool> { val0: { } fish } shark)
        {
            Show(fish.BreedId);
            Show(fish);
            Choose!.SceneObject.Active = shark.val1;
            Choose.AddButtonClickEvent(() =>
            {
                CloseSelf();
                facade.SendMessageCommand("SharkListOnOKButtonClicked", fish);
            });
            return;
        }

        breeds = GetDisplayableSharkBreeds();
        Show((argObj as SimpleObject<string?>)?.val ?? throw new ArgumentException("The page needs a species", nameof(argObj)));
    }

    public override void OnMessage(IMessage message)
    {
        if (!IsValid || breeds.Count == 0)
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
        GlobalAssetbundleReference.GetInstance().SharkStars.Get(breed).ShowIn(Stars!);
        (KindIcon!.Icon, string sharkClass) = (SharkPictures.ClassIcon(breed.SharkClass), breed.SharkClass.ToUpperInvariant());
        Kind.SetLocalization("SHARK_CLASS_" + sharkClass);
        Strengths.SetRawText(Describe(breed, breed.MaxLevel, breed.MaxPower));
        HoldingRate!.Init(breed);
        int place = breeds.IndexOf(breedId);
        Previous!.Active = place > 0;
        Next!.Active = place >= 0 && place < breeds.Count - 1;
        pediaView!.Show(breed);
    }

    private void Show(FishData fish)
    {
        pediaView!.Hide();
        HoldingRate!.SceneObject.Active = true;
        HoldingRate.text!.SetRawText(LumentaLocalization.TryGet("PEDIA_LEVEL", ("PLAYERLEVEL", fish.Level)));
        Shark!.Show(fish.Breed, !fish.IsAdult);
        Strengths.SetRawText(Describe(fish.Breed, fish.Level, FishDataHelper.ComputeMatchmakingPower(fish)));
        Skills!.SceneObject.Active = true;
        Skills.Fill(SkillSummary.Of(fish));
    }

    private static string Describe(Breed breed, int level, int power) =>
        $"[bite]{Amounts.Write(breed.ComputeAttack(level))}    [heart]{BattlePowerHelper.FormatPower(breed.ComputeLife(level))}    [energy]{BattlePowerHelper.FormatPower(power)}";
}
