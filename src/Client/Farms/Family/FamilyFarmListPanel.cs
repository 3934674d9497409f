using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The species that work on a land as a family: who is there, who could come, and what they bring.</summary>
public sealed class FamilyFarmListPanel : PopupUIPanel
{
    private const float RefreshSeconds = 0.5f;
    private const float Dimmed = 0.6f;

    private string areaId = "";

    public ITextWidget landmarkTitle { get; set; } = null!;

    public UIList list { get; set; } = null!;

    public FamilyFarmProduceSpeedView speedView { get; set; } = null!;

    public FamilyFarmSharkCollectionView sharkCounterView { get; set; } = null!;

    /// <summary>What the player has of all that the family still eats.</summary>
    public Label Stock { get; set; } = null!;

    /// <summary>Why the farm brings more than the sharks below: complete families add to it, and so does a second shark of a species.</summary>
    public Label Bonus { get; set; } = null!;

    /// <summary>What all farms bring more once the family is complete.</summary>
    public Label familyBoostFactorText { get; set; } = null!;

    public SceneObject familyBoostSelector { get; set; } = null!;

    /// <summary>Knows the land that is shown.</summary>
    public TrialFarmSharkWanderSceneConfig WanderVisualConfig { get; set; } = null!;

    private FamilyFarmConfigElement AreaConfig => DataManager.GameConfigCollection.GetFamilyFarmConfig().GetFarmField(areaId)!;

    /// <remarks>The globe turns to another land.</remarks>
    public override void OnMessage(IMessage message) => CloseSelf(PageAnimationType.HIDE_FROM_LEFT);

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.TRIAL_FOCUS_CAMERA);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        string section = WanderVisualConfig.CurrentWanderData.SectionId;
        areaId = FarmLand.AreaOf(section);
        landmarkTitle.SetRawText(FarmLand.NameOf(section));
        list.Fill(AreaConfig.breeds.Where(static breed => !SharkPediaHelper.IsSecret(breed)));
        StartTimer(nameof(UpdateProduce), 0, UpdateProduce, RefreshSeconds);
    }

    private void UpdateProduce()
    {
        List<string> breeds = AreaConfig.breeds;
        int owned = breeds.Count(DataManager.Fishes!.OwnsBreed);
        speedView.Init(areaId);
        sharkCounterView.Init(areaId);
        ShowBonus(breeds.Sum(static breed => DataManager.Fishes.GetAllWithBreedId(breed).Count), owned);
        familyBoostSelector.Active = owned == breeds.Count;
        familyBoostFactorText.SetRawText($"+{AreaConfig.family_boost_percent}%");
        familyBoostFactorText.Color = Rgba.White with { A = owned == breeds.Count ? 1 : Dimmed };
        ShowStock();
    }

    private void ShowBonus(int sharks, int species)
    {
        int bonus = DataManager.FamilyFarm!.ComputeBoostRate();
        Bonus.SceneObject.Active = bonus > 0 || sharks > species;
        Bonus.SetRawText(sharks > species
            ? LumentaLocalization.TryGet("FARM_FAMILY_SUM", ("NUM", sharks), ("PERCENT", bonus))
            : $"{LumentaLocalization.TryGet("FARM_FAMILY_BONUS")}: +{bonus}%");
    }

    private void ShowStock()
    {
        string[] foods =
        [
            .. AreaConfig.breeds.Select(DataManager.Fishes!.GetWithBreedId).OfType<FishData>()
                .Where(static shark => !shark.IsMaxLevel).Select(static shark => shark.Breed.Food).Distinct(),
        ];
        Stock.SceneObject.Active = foods.Length > 0;
        Stock.SetRawText(LumentaLocalization.TryGet("HINT_YOU_HAVE")
            + string.Join("  ", foods.Select(food => $"[{ItemIcons.Of(food)}] {ItemService.FormatFoodAmount(ProduceManager.GetFoodAmount(food))}")));
    }
}
