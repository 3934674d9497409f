using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Offers to sell the shark of its page. It is grey, and says why, while the rules would refuse.</summary>
public sealed class SellSharkButton : Base
{
    private FishData? shark;

    public Button Button { get; set; } = null!;

    /// <param name="fish">Null for what is not for sale here.</param>
    public void Init(FishData? fish)
    {
        shark = fish;
        SceneObject.Active = fish is not null
            && FeatureUnlockSpecification.SatisfyBy(DataManager.GameConfigCollection, DataManager.PlayerData!, FeatureUnlockConfigItem.eFeature.SharkRecycle);
        Button.Disabled = fish is not null && SellSharkUIHelper.FindObstacle(fish) is not null;
    }

    protected override void OnCreated()
    {
        Button.AddButtonClickEvent(Offer);
        Button.Refused += Offer;
    }

    private void Offer()
    {
        if (SellSharkUIHelper.Allows(shark!))
        {
            PageManager?.PopUpPage(PageEnum.SHARK_SELL, arg: new SellSharkPanel.Param { Fish = shark }, single: true);
        }
    }
}
