using Vantor;

namespace ZOLT;

/// <summary>How much of a stage the page over it leaves free. The page writes it, the stage's camera keeps its shark in the free part.</summary>
public sealed class StageWindow(GameEngine engine)
{
    private float covered;

    /// <summary>The player has tapped the free part.</summary>
    public event Action? Touched;

    /// <summary>Share of the screen's height that is covered from below.</summary>
    public float CoveredBelow
    {
        get => covered;
        set => covered = Math.Clamp(value, 0, 0.9f);
    }

    /// <summary>The lowest point of the free part, in pixels from below.</summary>
    public float LowerEdge => covered * engine.Platform.Window.Height;

    public void Touch() => Touched?.Invoke();
}
