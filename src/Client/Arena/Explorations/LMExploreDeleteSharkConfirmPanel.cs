namespace ZOLT;

/// <param name="reward">What the player gets for the sharks.</param>
public sealed class LMExploreDeleteSharkConfirmParam(string? title, string? content, Action<ErrorHandlingUIView.Choose>? callback, Item reward)
    : ErrorHandlingUIViewParam(title, content, callback)
{
    public Item Reward { get; } = reward;
}

/// <summary>Asks before explorers are given up, and shows what they bring.</summary>
public sealed class LMExploreDeleteSharkConfirmPanel : ErrorHandlingUIView
{
    public GiftCard sellPrice { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        base.SetArg(argObj);
        sellPrice.SetData(Gifts.Of(Need<LMExploreDeleteSharkConfirmParam>(argObj).Reward));
    }
}
