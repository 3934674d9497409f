using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Nobody in the clan has lent a shark in time: what was to be bred, and the price that has come back.</summary>
public sealed class SocialBreedRefundPanel : PopupUIPanel
{
    public SharkCardController sharkCardController { get; set; } = null!;

    public ITextWidget rewardAmountText { get; set; } = null!;

    /// <summary>Takes the room.</summary>
    public override void SetArg(object? argObj)
    {
        string room = Need<string>(argObj);
        sharkCardController.Init(BreedingHelper.GetTarget(room).BreedId);
        rewardAmountText.SetRawText("+" + ItemIcons.Price(BreedingActionHelper.GetRefundCost(DataManager.GameConfigCollection, DataManager.PlayerData!, room)));
    }
}
