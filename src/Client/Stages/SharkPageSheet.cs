using Vantor;

namespace ZOLT;

/// <summary>The sheet of sand below a shark on its stage. It tells the stage's camera how much it covers.</summary>
public sealed class SharkPageSheet : Script
{
    protected override void OnUpdate() =>
        Engine.Part<StageWindow>().CoveredBelow = SceneObject.GetScript<Placement>()!.ScreenPoint(new(0.5f, 1)).Y / Engine.Platform.Window.Height;
}
