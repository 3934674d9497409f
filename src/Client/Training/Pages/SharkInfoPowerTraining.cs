namespace ZOLT;

/// <summary>What a shark can do, for a player who thinks of training it; the training can begin from here.</summary>
public sealed class SharkInfoPowerTraining : SharkInfoPower
{
    public CostButtonController foodCostButton { get; set; } = null!;

    /// <summary>Takes the ids of the room and of the shark.</summary>
    public override void SetArg(object? argObj)
    {
        SimpleObject<string, string> ids = Need<SimpleObject<string, string>>(argObj);
        Show(new SocialTrainChooseSharkHelper(ids.val0, ids.val1, foodCostButton).Shark!);
    }

    public override void OnMessage(IMessage message) => CloseSelf(PageAnimationType.HIDE_FROM_LEFT);

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.SOCIAL_TRAINING_START);
        base.OnCreated();
    }
}
