using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows a living scene on a page. Sits beside the <see cref="TextureView"/> that carries its picture.</summary>
public class ScenePicture : Script
{
    private SceneObject? scene;
    private Camera? camera;

    /// <summary>Brings its own camera.</summary>
    public Template Scene { get; set; } = null!;

    /// <summary>Where the scene lies: far from everything that other cameras see, the scenes of other pages included.</summary>
    public Vector3 Place { get; set; } = new(-3000, 0, 0);

    /// <summary>Makes the scene anew.</summary>
    public virtual SceneObject Open()
    {
        scene.OrNull()?.Destroy();
        scene = Scene.Copy(null, Place, Quaternion.Identity);
        camera = scene.GetScriptInTree<Camera>();
        Fit();
        RestUnseen();
        return scene;
    }

    protected override void OnUpdate() => Fit();

    protected override void OnLateUpdate() => RestUnseen();

    protected override void OnDestroyed() => scene.OrNull()?.Destroy();

    /// <summary>A page shows from its second frame on, and its first has enough to do.</summary>
    private void RestUnseen() => camera.OrNull()?.Covered = CanvasSystem.AlphaOf(SceneObject) <= 0;

    /// <summary>The picture has a point for each pixel of the screen.</summary>
    private void Fit()
    {
        if (!camera.Alive())
        {
            return;
        }

        Placement place = SceneObject.GetScript<Placement>()!;
        Vector2 pixels = place.ScreenPoint(Vector2.One) - place.ScreenPoint(Vector2.Zero);
        (int width, int height) = (Math.Max(1, (int)MathF.Round(pixels.X)), Math.Max(1, (int)MathF.Round(pixels.Y)));
        if (camera.Target?.Width != width || camera.Target.Height != height)
        {
            SceneObject.GetScript<TextureView>()!.Texture = camera.Target = new RenderTexture(width, height);
        }
    }
}
