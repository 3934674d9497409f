using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>The portal in the reef's wall. A tap flies the camera into it, and on to the arena's globe.</summary>
public sealed class BattleEntry : View
{
    private const string Look = "Portal";

    private bool focus;

    public TouchEventListener touchArea { get; set; } = null!;

    public void OnClicked()
    {
        ClientTracker.Send(new ClientTracker_BATTLE_ENTRANCE_CLICK { entrance_ui = "portal_mountain" });
        if (CameraManager.IntroFinish && PutBuilding is not ({ Editing: true } or { Decorating: true }))
        {
            FocusAndLaunchArena();
        }
    }

    public override void OnMessage(IMessage message)
    {
        if (focus)
        {
            focus = false;
            ArenaWays.GoToGlobe(this);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.VILLAGE_CAMERA_ON_FOCUSED);
        base.OnCreated();
        touchArea.onClick += _ => OnClicked();
    }

    protected override void OnStart() => Engine.Assets.Load<Template>(VillageArtMaker.Buildings + Look)?.Copy(SceneObject);

    private void FocusAndLaunchArena()
    {
        focus = true;
        CameraManager!.Focus(SceneObject);
    }
}
