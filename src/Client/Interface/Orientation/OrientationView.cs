namespace ZOLT;

/// <summary>Learns how the screen stands: once when it is created, then at every turn.</summary>
public abstract class OrientationView : View
{
    public sealed override void OnMessage(IMessage message)
    {
        if (message.Body is DeviceOrientation orientation)
        {
            Turn(orientation);
        }
    }

    protected abstract void Turn(DeviceOrientation orientation);

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.ORIENTATION_CHANGED);
        base.OnCreated();
        Turn(OrientationManager.Orientation);
    }
}
