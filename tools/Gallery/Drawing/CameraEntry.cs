/*
 * Shows two sharks through three cameras. The front camera turns around the hero shark, the second
 * looks at another shark far above and is tied to the front one by CameraToCamera, and the third
 * gives its picture to a texture view on the canvas. Each camera or view has to exist before the
 * script that is pointed at it.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Gallery;

/// <summary>Cameras that work together: one to turn with the pointer, one behind it, and one in a widget.</summary>
public sealed class CameraEntry : GalleryEntry
{
    public override string Name => "cameras";

    public override string Summary => "drag to turn around a shark; another camera's picture lies behind it, a third one's above";

    public override void Open(GameEngine engine)
    {
        engine.Part<DrawingWorld>().Light = LightSetting.Day;
        engine.Assets.AddSource(ContentFolder.OfGame());
        SharkModels models = new(engine);
        // The result of Load is taken as not null, so a path without a template fails at the Copy
        // that follows.
        Template Shark(int species) => engine.Assets.Load<Template>(new SharkVisual(models.Species[species].Name, SharkQuality.Mid).Path)!;
        SceneObject hero = Shark(4).Copy();
        Camera front = new SceneObject("Front").AddScript<Camera>();
        front.Transform.Position = new Vector3(0, 0, -5);
        front.SceneObject.AddScript<SimpleCameraControl>(control => control.target = hero);

        SceneObject far = Shark(12).Copy();
        // About 60 units above the hero, with a camera of its own at nearly the same height, so
        // that the two sharks stand well apart.
        far.Transform.Position = new Vector3(1, 61.5f, 0);
        far.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(1.2f, 0, 0);
        Camera behind = new SceneObject("Behind").AddScript<Camera>();
        behind.Transform.Position = new Vector3(0, 60, -9);
        behind.SceneObject.AddScript<CameraToCamera>(view => view.targetCamera = front);

        SceneObject canvas = new("Canvas");
        canvas.AddScript<Canvas>();
        TextureView window = canvas.Add<TextureView>(place: place => (place.Top, place.Right, place.Width, place.Height) = (60, 60, 360, 360));
        Camera small = new SceneObject("Small").AddScript<Camera>(camera => camera.FieldOfView = 40);
        small.Transform.Position = new Vector3(0, 0, -8);
        small.SceneObject.AddScript<CameraAspectRatio>();
        small.SceneObject.AddScript<CameraToUI>(view => view.target = window);
    }
}
