using Vantor;

namespace ZOLT;

/// <summary>Covers the village while its map is put together.</summary>
/// <remarks>Who comes to the trials from elsewhere hides the village before its map begins, and must not find the globe under this cover.</remarks>
public sealed class SnapShotLoading : View
{
    private bool isReady;

    public SceneObject? bg { get; set; }

    public override void OnMessage(IMessage message)
    {
        isReady = message.Name switch
        {
            NotiConst.START_SHOT => false,
            NotiConst.SCENE_LOADED => isReady,
            _ => true,
        };
        Show();
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.START_SHOT, NotiConst.END_SHOT, NotiConst.MAP_LOADED, NotiConst.SCENE_LOADED]);
        base.OnCreated();
        Show();
    }

    private void Show() => bg!.Active = !isReady && SceneSwitchManager.GetCurrentScene() != SceneType.Trial;
}
