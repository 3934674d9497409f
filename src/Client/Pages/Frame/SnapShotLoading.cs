using Vantor;

namespace ZOLT;

/// <summary>Covers the village while its map is put together.</summary>
public sealed class SnapShotLoading : View
{
    public SceneObject? bg { get; set; }

    public override void OnMessage(IMessage message) => bg!.Active = message.Name == "StartShot";

    protected override void OnCreated()
    {
        MessageList.AddRange(["StartShot", "EndShot", "MapLoaded"]);
        base.OnCreated();
        bg!.Active = true;
    }
}
