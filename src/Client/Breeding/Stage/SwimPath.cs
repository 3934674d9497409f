using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Leads an anchor round a flat loop, so that the shark behind it mostly shows its side.</summary>
public sealed class SwimPath : Script
{
    private Vector3 home;
    private float angle;

    /// <summary>How far it goes from its place in each direction.</summary>
    public Vector3 Reach { get; set; } = Vector3.One;

    /// <summary>Of one round.</summary>
    public float Seconds { get; set; } = 10;

    protected override void OnCreated() => home = Transform.LocalPosition;

    protected override void OnUpdate()
    {
        angle += MathF.Tau * Engine.Time.FrameTime / Seconds;
        Transform.LocalPosition = home + (Reach * new Vector3(MathF.Cos(angle), MathF.Sin(2 * angle), MathF.Sin(angle)));
    }
}
