using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The foot of the player's sharks: lets the player pick one and sell it. It is away until the player's level allows that.</summary>
public sealed class SellSharkButton : Base
{
    public Button Button { get; set; } = null!;

    /// <param name="isWanted">The player's sharks are shown.</param>
    public void SetVisible(bool isWanted) => SceneObject.Active = isWanted && DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.SharkRecycle);

    protected override void OnCreated() => Button.AddButtonClickEvent(Choose);

    private void Choose()
    {
        if (!SellSharkHelper.RemainSharkCountEnough(DataManager.PlayerData!))
        {
            SellSharkUIHelper.ShowSharkAmountNotEnoughHint();
            return;
        }

        List<FishData> free =
        [
            .. DataManager.Fishes!.GetAll().Where(static fish => !SellSharkHelper.IsSharkInHunting(fish.Id, DataManager.PlayerData!))
                .OrderBy(static fish => fish.Level),
        ];
        if (free.Count == 0)
        {
            facade.ShowHint("SELL_ALL_ON_FARMS");
            return;
        }

        PageManager?.PopUpPage(PageEnum.BASIC_CHOOSE_SHARK, single: true, arg: new ChooseSharkPanelParam(free, callback: Offer));
    }

    private void Offer(FishData shark)
    {
        if (SellSharkUIHelper.Allows(shark))
        {
            PageManager?.PopUpPage(PageEnum.SHARK_SELL, arg: new SellSharkPanel.Param { Fish = shark }, single: true);
        }
    }
}
