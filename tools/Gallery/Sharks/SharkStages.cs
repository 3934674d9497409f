using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Gallery.Drawing;

namespace ZOLT.Gallery.Sharks;

public abstract class SharkStageEntry : StageEntry
{
    protected override void AddShark(GameEngine engine)
    {
        engine.Assets.AddSource(ContentFolder.OfGame());
        _ = new SharkModels(engine);
        SceneObject shark = engine.Assets.Load<Template>(new SharkVisual("Tiger_Shark").Path)!.Copy();
        shark.Transform.Position = new Vector3(0, 0.6f, -0.3f);
        shark.Transform.LocalAngles = new Vector3(-4, -125, 0);
        shark.Transform.LocalScale = new Vector3(0.95f);
    }
}

public sealed class SharkStage : SharkStageEntry
{
    public override string Name => "shark-stage";

    public override string Summary => "A close shark under the light of its own page.";

    protected override LightSetting Light => LightSetting.SharkPage;
}

public sealed class DuelStage : SharkStageEntry
{
    public override string Name => "duel-stage";

    public override string Summary => "The same under the light of the arena.";

    protected override LightSetting Light => LightSetting.Duel;
}
