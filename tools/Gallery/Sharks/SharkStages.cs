using Vantor;
using ZOLT.Gallery.Drawing;

namespace ZOLT.Gallery.Sharks;

public abstract class SharkStageEntry : StageEntry
{
    protected override void AddShark(GameEngine engine) => new SceneObject("Viewer").AddScript<SharkViewer>();
}

public sealed class SharkStage : SharkStageEntry
{
    public override string Name => "shark-stage";

    public override string Summary => "Every species, baby and boss from close up: turn it, let it play its movements.";

    protected override LightSetting Light => LightSetting.SharkPage;
}

public sealed class DuelStage : SharkStageEntry
{
    public override string Name => "duel-stage";

    public override string Summary => "The same under the light of the arena.";

    protected override LightSetting Light => LightSetting.Duel;
}
