using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Cuts off the part of a camera's picture that a heads-up display hides during fights. What is left is not squeezed.</summary>
public sealed class BattleCameraSetScissorRectHelper : View
{
    /// <summary>Wider windows, in shares of their height, show the whole picture: there the display leaves its foot free.</summary>
    private const float WidestCut = 0.7f;

    private Viewport scissorRect = Viewport.Full;

    /// <summary>What is drawn while sharks fight, in shares of the screen from its lower left.</summary>
    public Vector4 targetScissorRect { get; set; } = new(0, 0.23f, 1, 0.77f);

    public static void SetScissorRect(Camera camera, Viewport wanted)
    {
        float left = Math.Clamp(wanted.X, 0, 1), low = Math.Clamp(wanted.Y, 0, 1);
        Viewport part = new(left, low, Math.Clamp(wanted.X + wanted.Width, left, 1) - left, Math.Clamp(wanted.Y + wanted.Height, low, 1) - low);
        camera.Viewport = Viewport.Full;
        camera.ResetProjection();
        if (part == Viewport.Full || part.Width <= 0 || part.Height <= 0)
        {
            return;
        }

        // The whole picture is made larger and moved, so that the part fills its rectangle.
        Matrix4x4 whole = camera.Projection;
        camera.Viewport = part;
        camera.Projection = whole
            * Matrix4x4.CreateScale(1 / part.Width, 1 / part.Height, 1)
            * Matrix4x4.CreateTranslation(((1 - (2 * part.X)) / part.Width) - 1, ((1 - (2 * part.Y)) / part.Height) - 1, 0);
    }

    public void ResetScissor() => scissorRect = Viewport.Full;

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleFightStartCommand:
                scissorRect = new Viewport(targetScissorRect.X, targetScissorRect.Y, targetScissorRect.Z, targetScissorRect.W);
                break;
            case BattleFightEndCommand:
                ResetScissor();
                break;
        }
    }

    /// <remarks>Every frame, for others may change the field of view. The window is asked, since the camera's own size changes with the cut.</remarks>
    public override void ManageUpdate()
    {
        IWindow window = Engine.Platform.Window;
        SetScissorRect(SceneObject.GetScript<Camera>()!, window.Width < WidestCut * window.Height ? scissorRect : Viewport.Full);
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    protected override void OnStart() => RegisterUpdateScript();
}
