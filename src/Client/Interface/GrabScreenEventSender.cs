using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows the village behind a page as it lives on, at half its size and darkened. Fills the window; a page has it below its first widget.</summary>
/// <remarks>
/// For pages that leave much of the window free. The picture costs a quarter of the pixels, since the village's own camera
/// rests meanwhile. Pages that come and go quickly have the still and blurred <see cref="Backdrop"/>.
/// </remarks>
public sealed class GrabScreenEventSender : Widget
{
    private const int Shrink = 2;

    private static readonly Rgba Tint = Rgba.Mix(Rgba.White, Rgba.Hex(0x14336B), 0.55f);

    private Camera? scene;
    private Camera? copy;

    /// <summary>The layers that the picture shows; all but one unless a page says otherwise.</summary>
    public int m_maskExclude { get; set; } = ~(1 << 14);

    protected override void OnEnabled()
    {
        if (Engine.Part<AppFacade>().GetManager<CameraManager>(ManagerName.CameraManager)?.VillageCamera is not { Covered: false } village)
        {
            return;
        }

        scene = village;
        copy = new SceneObject("Living background", village.SceneObject).AddScript<Camera>(camera =>
        {
            camera.Target = new RenderTexture(Math.Max(1, Engine.Platform.Window.Width / Shrink), Math.Max(1, Engine.Platform.Window.Height / Shrink));
            (camera.Depth, camera.LayerMask, camera.Light) = (village.Depth - 1, village.LayerMask & m_maskExclude, village.Light);
            (camera.Near, camera.Far, camera.FieldOfView) = (village.Near, village.Far, village.FieldOfView);
            (camera.Clear, camera.Background) = (village.Clear, village.Background);
        });
        village.Covered = true;
    }

    protected override void OnDisabled()
    {
        if (scene.Alive())
        {
            scene.Covered = false;
        }

        copy.OrNull()?.SceneObject.Destroy();
        (scene, copy) = (null, null);
    }

    /// <summary>Zooming goes on behind the page.</summary>
    protected override void OnLateUpdate()
    {
        if (scene.Alive() && copy.Alive())
        {
            copy.FieldOfView = scene.FieldOfView;
        }
    }

    protected override void Paint(Painter painter)
    {
        if (copy.Alive())
        {
            painter.DropAllBelow();
            painter.Screen(copy.Target!, Tint);
        }
    }
}
