namespace Vantor;

/// <summary>Updates all watches late in the frame, when everything stands where it will be drawn.</summary>
internal sealed class VisibilitySystem
{
    public VisibilitySystem(GameEngine engine) => engine.Phases.Add(FramePhase.Visibility, () =>
    {
        for (int i = 0; i < Watches.Count; i++)
        {
            Watches[i].Update();
        }
    });

    public List<VisibilityWatch> Watches { get; } = [];
}
