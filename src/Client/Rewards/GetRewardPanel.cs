/*
 * Fills the page that shows rewards already received. SetArg sets the reason, chest, light and
 * doubling mark, then hands the unpacked items to the RewardStage, which times their appearance.
 * CloseSelf closes the page first and then sends ON_CHEST_UI_CLOSE, only while the page is valid.
 */
using Vantor;

namespace ZOLT;

/// <summary>Shows what the player has got: a chest opens and throws it out. The rewards themselves are booked before.</summary>
public sealed class GetRewardPanel : PopupUIPanel
{
    public RewardStage Rewards { get; set; } = null!;

    public Label Reason { get; set; } = null!;

    public ChestView Chest { get; set; } = null!;

    public Glow Light { get; set; } = null!;

    /// <summary>Marks doubled rewards.</summary>
    public SceneObject DoubleRewardView { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        GetRewardsParam param = Need<GetRewardsParam>(argObj);
        Reason.SetRawText(param.Reason is null ? "" : LumentaLocalization.TryGet(param.Reason));
        // ChestView reads Kind in its OnStart to load the model, so it has to be set by then.
        Chest.Kind = param.chestVisual;
        Light.Color = ChestAssetData.Of(param.chestVisual)?.Light ?? Light.Color;
        DoubleRewardView.Active = param.isDouble;
        // Each unpacked item gets its own card; equal ones are not merged here as Gifts.AddUp
        // would do.
        Rewards.Play(ItemPackService.UnpackItems(param.rewardItems).ConvertAll(Gifts.Of));
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(animType);
            facade.SendMessageCommand(NotiConst.ON_CHEST_UI_CLOSE);
        }
    }
}
