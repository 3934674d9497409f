using Vantor;

namespace ZOLT;

/// <summary>Lets a picture rise, sink and lean a little, as if it swam.</summary>
public sealed class SwimInPlace : Script
{
    private float home;

    /// <summary>Canvas units up and down.</summary>
    public float Reach { get; set; } = 18;

    /// <summary>Degrees to each side.</summary>
    public float Lean { get; set; } = 3;

    public float Period { get; set; } = 3.2f;

    protected override void OnStart() => home = Transform.LocalPosition.Y;

    protected override void OnUpdate()
    {
        float angle = (float)(Engine.Time.RealNow / Period * Math.Tau % Math.Tau);
        Transform.LocalPosition = Transform.LocalPosition with { Y = home + (Reach * MathF.Sin(angle)) };
        Transform.LocalAngles = new(0, 0, Lean * MathF.Cos(angle));
    }
}
