/*
 * A tap sets a flag and sends the camera to the portal; the message that the camera has focused
 * then leads on to the globe. The portal's visibility is set on creation and again whenever a
 * building is claimed.
 */
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>The portal in the reef's wall, which opens with the arena. A tap flies the camera into it, and on to the arena's globe.</summary>
public sealed class BattleEntry : View
{
    private const string Look = "Portal";

    private bool focus;

    public TouchEventListener touchArea { get; set; } = null!;

    public void OnClicked()
    {
        // Sent even when the check below ignores the tap.
        ClientTracker.Send(new ClientTracker_BATTLE_ENTRANCE_CLICK { entrance_ui = "portal_mountain" });
        if (CameraManager.IntroFinish && PutBuilding is not ({ Editing: true } or { Decorating: true }))
        {
            FocusAndLaunchArena();
        }
    }

    public override void OnMessage(IMessage message)
    {
        if (message.Name == PlayerDataUpdateEventConst.BUILDING_CLAIMED)
        {
            SceneObject.Active = ArenaWays.HasArena;
        }
        else if (focus)
        {
            // Cleared first, so that later camera flights to other places don't lead to the arena.
            focus = false;
            ArenaWays.GoToGlobe(this);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.VILLAGE_CAMERA_ON_FOCUSED, PlayerDataUpdateEventConst.BUILDING_CLAIMED]);
        base.OnCreated();
        touchArea.onClick += _ => OnClicked();
        SceneObject.Active = ArenaWays.HasArena;
    }

    protected override void OnStart() => Engine.Assets.Load<Template>(VillageArtMaker.Buildings + Look)?.Copy(SceneObject);

    private void FocusAndLaunchArena()
    {
        // Set before the camera is asked, so that even an immediate answer counts.
        focus = true;
        CameraManager!.Focus(SceneObject);
    }
}
