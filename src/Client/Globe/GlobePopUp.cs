namespace ZOLT;

/// <summary>A pop-up about a place on the globe. It goes when the globe turns on.</summary>
public abstract class GlobePopUp : PopupUIPanel
{
    public override void OnMessage(IMessage message)
    {
        if (message.Name == NotiConst.ARENA_FOCUS_CAMERA_START)
        {
            CloseSelf();
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.ARENA_FOCUS_CAMERA_START);
        base.OnCreated();
    }
}
