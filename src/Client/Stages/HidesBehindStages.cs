using Vantor;

namespace ZOLT;

/// <summary>Takes what belongs to the village off the screen while a stage hides the village, and when it is left for a party.</summary>
/// <remarks>Sits beside a <see cref="CanvasGroup"/>.</remarks>
public sealed class HidesBehindStages : View
{
    public override void OnMessage(IMessage message)
    {
        CanvasGroup group = SceneObject.GetScript<CanvasGroup>()!;
        group.TakesTouches = message.Name == NotiConst.SHARK_STAGE_OUT;
        group.Alpha = group.TakesTouches ? 1 : 0;
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.SHARK_STAGE_IN, NotiConst.SHARK_STAGE_OUT, NotiConst.LEAVE_FOR_PARTY]);
        base.OnCreated();
    }
}
