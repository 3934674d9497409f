using Vantor;

namespace ZOLT;

/// <summary>What covers a stage from below. It tells the stage's camera how much.</summary>
public sealed class SharkPageSheet : Script
{
    protected override void OnUpdate() =>
        Engine.Part<StageWindow>().CoveredBelow = SceneObject.GetScript<Placement>()!.ScreenPoint(new(0.5f, 1)).Y / Engine.Platform.Window.Height;
}
