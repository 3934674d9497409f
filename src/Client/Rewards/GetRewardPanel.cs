using Vantor;

namespace ZOLT;

/// <summary>Shows what the player has got: a chest opens and throws it out. The rewards themselves are booked before.</summary>
public sealed class GetRewardPanel : PopupUIPanel
{
    public RewardStage Rewards { get; set; } = null!;

    public Label Reason { get; set; } = null!;

    public Glow Light { get; set; } = null!;

    /// <summary>Marks doubled rewards.</summary>
    public SceneObject DoubleRewardView { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        if (argObj is not GetRewardsParam param)
        {
            throw new ArgumentException($"The page of rewards got {argObj ?? "nothing"}", nameof(argObj));
        }

        Reason.SetRawText(param.Reason is null ? "" : LumentaLocalization.TryGet(param.Reason));
        Light.Color = LightOf(param.chestVisual);
        DoubleRewardView.Active = param.isDouble;
        Rewards.Play(Gifts.Of(param.rewardItems));
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(animType);
            facade.SendMessageCommand(NotiConst.ON_CHEST_UI_CLOSE);
        }
    }

    private static Rgba LightOf(eChestVisualType chest) => Rgba.Hex(
        chest switch
        {
            eChestVisualType.ARENA_FREE_CHEST or eChestVisualType.ARENA_MAP_EVENT => 0x2AB8E0,
            eChestVisualType.ARENA_CHALLENGE or eChestVisualType.ARENA_CHALLENGE_DELUXE => 0xE0433A,
            eChestVisualType.SHARK_PEDIA => 0x8A5CF0,
            eChestVisualType.LMEXPLORE_LOW or eChestVisualType.LMEXPLORE_MEDIUM or eChestVisualType.LMEXPLORE_HIGH => 0x3FB85A,
            _ => 0xFF9A2A,
        },
        .7f);
}
