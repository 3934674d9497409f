using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows a living scene on a page. Sits beside the <see cref="TextureView"/> that carries its picture.</summary>
public class ScenePicture : Script
{
    /// <summary>For so many frames a page that opens has enough to do, and the scene's first picture stands.</summary>
    private const int FirstPictureStands = 4;

    private SceneObject? scene;
    private Camera? camera;
    private int openedIn;
    private bool isDrawnAhead;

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
        (openedIn, isDrawnAhead) = (Engine.Time.FrameCount, false);
        Fit();
        Rest();
        return scene;
    }

    protected override void OnUpdate() => Fit();

    protected override void OnLateUpdate() => Rest();

    protected override void OnDestroyed() => scene.OrNull()?.Destroy();

    /// <summary>
    /// Nobody sees a page in its first two frames. The first makes it; the second has time to spare and draws the scene ahead, so that the third, which shows
    /// the page, need not.
    /// </summary>
    private void Rest()
    {
        if (!camera.Alive())
        {
            return;
        }

        int age = Engine.Time.FrameCount - openedIn;
        bool isSeen = CanvasSystem.AlphaOf(SceneObject) > 0;
        camera.Covered = isSeen ? isDrawnAhead && age <= 1 + FirstPictureStands : age != 1;
        isDrawnAhead |= !isSeen && !camera.Covered;
    }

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
            isDrawnAhead = false;
        }
    }
}
