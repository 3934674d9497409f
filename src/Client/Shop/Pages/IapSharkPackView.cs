using Dorvane.BaseGame.Shop;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A pack with a shark, which swims in it.</summary>
public sealed class IapSharkPackView : IapPackView
{
    private FishItem? fishItem;

    public IapSharkView shark { get; set; } = null!;

    /// <summary>The skills that the shark has from the start.</summary>
    public UIList skillList { get; set; } = null!;

    public PressWidget bShowDetail { get; set; } = null!;

    protected override void OnCreated() => bShowDetail.AddButtonClickEvent(() =>
        PageManager!.PopUpPage(PopUpLayer.ECONOMY, PageEnum.IAP_SHARK_INFO, PageAnimationType.SHOW_WITHOUT_ANIM, fishItem, single: true));

    protected override void ShowGoods(SharkShopOffer offer)
    {
        fishItem = offer.Shark() ?? throw new ArgumentException("shark pack reward is not fishitem : " + offer.offerId, nameof(offer));
        FishData fish = fishItem.Preview();
        shark.Show(fish);
        skillList.Fill(SkillItemViewData.Of(fish).Where(static skill => skill.Level > 0));
    }
}

/// <summary>A shark on offer: alive, with its name, class, stars, level and power. The script of "pages/Shop/Shark".</summary>
public sealed class IapSharkView : Script
{
    public PageShark sharkModel { get; set; } = null!;

    public ThreeDSharkInfoView sharkInfo { get; set; } = null!;

    public BaseLevelSharkPowerView powerView { get; set; } = null!;

    /// <summary>What it can still become.</summary>
    public SceneObject growth { get; set; } = null!;

    /// <summary>Stands there in the place of the growth when it is over.</summary>
    public Label maxLevel { get; set; } = null!;

    public void Show(FishData fish)
    {
        (growth.Active, maxLevel.SceneObject.Active) = (!fish.IsMaxLevel, fish.IsMaxLevel);
        maxLevel.SetRawText(LumentaLocalization.TryGet("SHARK_SKILL_MAX_LEVEL", ("NUM", fish.Level)));
        sharkModel.Show(fish.Breed);
        sharkInfo.Refresh(new BreedDisplayWrapper(fish.BreedId));
        powerView.Init(fish);
    }
}
