using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Holds the camera before a creature that swims on, until the player touches the screen or has seen enough.</summary>
public sealed class CloseUp : Base
{
    private const float LongestLook = 7;
    private const float ShortestLook = 1.2f;
    private const float WayBack = 2;

    private float left = LongestLook;

    [NotAuthored]
    public SceneObject? Creature { get; private set; }

    /// <summary>Flies the camera to a creature; only one at a time.</summary>
    public static void Show(SceneObject creature)
    {
        GameEngine engine = creature.Engine;
        if (engine.Objects.FindScript<CloseUp>() is null)
        {
            new SceneObject("Close-up").AddScript<CloseUp>(look => look.Creature = creature);
        }
    }

    public override void ManageLateUpdate()
    {
        Follow();
        left -= Engine.Time.FrameTime;
        bool isTouched = left < LongestLook - ShortestLook && Engine.Input.Touches.Count > 0;
        if (left < 0 || isTouched || !Creature.Alive())
        {
            UnRegisterLateUpdateScript();
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
            SceneObject.Destroy(WayBack);
        }
    }

    protected override void OnCreated()
    {
        // Its front is turned to the viewer, whichever way the creature swims.
        Transform.Rotation = Angles.ToRotation(0, 180, 0);
        Follow();
        RegisterLateUpdateScript();
        CameraManager?.Focus(SceneObject);
    }

    private void Follow()
    {
        if (Creature.Alive())
        {
            Vector3 place = Creature.Transform.Position;
            Transform.Position = left == LongestLook ? place : Blend.Lerp(Transform.Position, place, 6 * Engine.Time.FrameTime);
        }
    }
}
