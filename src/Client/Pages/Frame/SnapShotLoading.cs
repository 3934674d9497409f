using Vantor;

namespace ZOLT;

/// <summary>Covers the village while its map is put together.</summary>
public sealed class SnapShotLoading : View
{
    public SceneObject? bg { get; set; }

    public override void OnMessage(IMessage message) => bg!.Active = message.Name == NotiConst.START_SHOT;

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.START_SHOT, NotiConst.END_SHOT, NotiConst.MAP_LOADED]);
        base.OnCreated();
        bg!.Active = true;
    }
}
