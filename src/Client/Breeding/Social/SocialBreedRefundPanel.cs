using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What a request was for and what has come back. The page may open when the room's next request is under way.</summary>
public sealed record SocialBreedRefundParam(string BreedId, Item Refund)
{
    /// <summary>Of the room's last request.</summary>
    public static SocialBreedRefundParam Of(string room) => new(
        BreedingHelper.GetTarget(room).BreedId, BreedingActionHelper.GetRefundCost(DataManager.GameConfigCollection, DataManager.PlayerData!, room));
}

/// <summary>Nobody in the clan has lent a shark in time: what was to be bred, and the price that has come back.</summary>
public sealed class SocialBreedRefundPanel : PopupUIPanel
{
    public SharkCardController sharkCardController { get; set; } = null!;

    public ITextWidget rewardAmountText { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        SocialBreedRefundParam request = Need<SocialBreedRefundParam>(argObj);
        sharkCardController.Init(request.BreedId);
        rewardAmountText.SetRawText("+" + ItemIcons.Price(request.Refund));
    }
}
