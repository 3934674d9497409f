/*
 * Opens the shark's stage, lays blur and motion trails on its camera, and adds a script that hangs
 * a blurred grab of the screen in the scene as a picture. The stage must come first, since its
 * camera is fetched from the drawing world.
 */
using System.Numerics;
using Vantor;
using ZOLT.Gallery.Sharks;

namespace ZOLT.Gallery.Drawing;

public sealed class BlurredStage : GalleryEntry
{
    public override string Name => "blurred-stage";

    public override string Summary => "The shark's stage, soft and with trails, behind a blurred copy of the first picture.";

    public override void Open(GameEngine engine)
    {
        new SharkStage().Open(engine);
        SceneObject eye = engine.Part<DrawingWorld>().Cameras[0].SceneObject;
        eye.AddScript<BlurEffect>();
        eye.AddScript<MotionBlurEffect>(trails => trails.Amount = 0.6f);
        eye.AddScript<Snapshot>();
    }

    /// <summary>Shows a blurred copy of the whole screen as a picture in the scene.</summary>
    private sealed class Snapshot : Script
    {
        protected override void OnStart()
        {
            // Half the window's width and height, so a quarter of its pixels. The size is read
            // once, at the start, and does not follow a window that changes later.
            RenderTexture copy = new(Engine.Platform.Window.Width / 2, Engine.Platform.Window.Height / 2);
            Engine.Part<DrawingWorld>().GrabScreen(copy, 1, 2);
            SceneObject sign = new("Copy");
            sign.Transform.Position = new Vector3(1.2f, -1.2f, -4);
            sign.Transform.LocalScale = new Vector3(1.8f, 3.2f, 1);
            sign.AddScript<MeshRenderer>(renderer =>
            {
                renderer.Mesh = IconPictures.Square(1);
                renderer.SharedMaterial = new Material(Shaders.Picture);
                renderer.SharedMaterial.Values.SetTexture("picture", copy);
            });
        }
    }
}
