using Vantor;

namespace ZOLT;

/// <summary>Draws the village at half its size, as long as any page wants it as its background.</summary>
/// <remarks>The picture costs a quarter of the pixels, since the village's own camera rests meanwhile.</remarks>
public sealed class ScreenGrabUpdate(GameEngine engine)
{
    private const int Shrink = 2;

    private Camera? scene;
    private Camera? copy;
    private int pages;

    /// <summary>Null while nobody wants it or no village is to be seen.</summary>
    public RenderTexture? Picture => copy.OrNull()?.Target;

    /// <param name="layers">What the picture shows, unless it is being drawn already.</param>
    public void EnableGrabScreen(int layers)
    {
        pages++;
        if (copy.Alive()
            || engine.Part<AppFacade>().GetManager<CameraManager>(ManagerName.CameraManager)?.VillageCamera is not { Covered: false } village)
        {
            return;
        }

        scene = village;
        copy = new SceneObject("Living background", village.SceneObject).AddScript<Camera>(camera =>
        {
            camera.Depth = village.Depth - 1;
            camera.LayerMask = village.LayerMask & layers;
            camera.Light = village.Light;
            camera.Near = village.Near;
            camera.Far = village.Far;
            camera.Clear = village.Clear;
            camera.Background = village.Background;
        });
        Follow(isAlone: false);
    }

    public void DisableGrabScreen()
    {
        if (--pages > 0)
        {
            return;
        }

        scene.OrNull()?.Covered = false;
        copy.OrNull()?.SceneObject.Destroy();
        (scene, copy) = (null, null);
    }

    /// <summary>Keeps up with the zoom of the village and the size of the window.</summary>
    /// <param name="isAlone">Nothing is seen beside the picture. While its page comes or goes, the village itself shows too.</param>
    public void Follow(bool isAlone)
    {
        if (!scene.Alive() || !copy.Alive())
        {
            return;
        }

        IWindow window = engine.Platform.Window;
        (int width, int height) = (Math.Max(1, window.Width / Shrink), Math.Max(1, window.Height / Shrink));
        if (copy.Target?.Width != width || copy.Target.Height != height)
        {
            copy.Target = new RenderTexture(width, height);
        }

        copy.FieldOfView = scene.FieldOfView;
        scene.Covered = isAlone;
    }
}
