/*
 * Sets up light, camera, stage and viewer for looking at one shark. The two entries differ only in
 * their light; choosing species and playing movements is left to SharkViewer, which brings its own
 * buttons. Because the camera stands still, the viewer has to fit each shark into the picture by
 * scale and position.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT.Gallery.Sharks;

/// <summary>One large shark on the game's stage, close enough to judge its skin.</summary>
public abstract class SharkStageEntry : GalleryEntry
{
    protected abstract LightSetting Light { get; }

    public override void Open(GameEngine engine)
    {
        engine.Part<DrawingWorld>().Light = Light;
        SceneObject eye = new("Camera");
        eye.Transform.Position = new Vector3(0, -0.15f, -9.6f);
        eye.AddScript<Camera>(camera => camera.FieldOfView = 45);
        new SceneObject("Stage").AddScript<ScallopStage>();
        new SceneObject("Viewer").AddScript<SharkViewer>();
    }
}

public sealed class SharkStage : SharkStageEntry
{
    public override string Name => "shark-stage";

    public override string Summary => "Every species, baby and boss from close up: turn it, let it play its movements.";

    protected override LightSetting Light => StageLight.SharkPage;
}

public sealed class DuelStage : SharkStageEntry
{
    public override string Name => "duel-stage";

    public override string Summary => "The same under the light of the arena.";

    protected override LightSetting Light => StageLight.Duel;
}
