using Vantor;

namespace ZOLT;

/// <summary>Takes its whole page, with what lies behind it, off the screen while a shark is shown on its stage.</summary>
/// <remarks>Stages belong to the scene, so every page would hide them.</remarks>
public sealed class HidesPageBehindStages : View
{
    public override void OnMessage(IMessage message)
    {
        bool isShown = message.Name == NotiConst.SHARK_STAGE_OUT;
        SceneObject frame = SceneObject.Parent!;
        IReadOnlyList<SceneObject> neighbours = frame.Parent!.Children;
        frame.Active = isShown;
        if (frame.SiblingIndex > 0 && neighbours[frame.SiblingIndex - 1] is { } behind && behind.TryGetScript<Backdrop>(out _))
        {
            behind.Active = isShown;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.SHARK_STAGE_IN, NotiConst.SHARK_STAGE_OUT]);
        base.OnCreated();
    }
}
