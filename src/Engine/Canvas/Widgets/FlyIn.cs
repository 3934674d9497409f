using System.Numerics;

namespace Vantor;

/// <summary>Lets an object fly to its place from somewhere else, growing on the way.</summary>
public sealed class FlyIn : Script
{
    private const float FlightTime = .38f;

    private Vector3 home;
    private double start;

    public float Delay { get; set; }

    /// <summary>Where it begins, from its place; y up.</summary>
    public Vector2 From { get; set; }

    protected override void OnStart()
    {
        SceneObject.GetScript<Placement>()!.Settled();
        home = Transform.LocalPosition;
        start = Engine.Time.RealNow;
        Transform.LocalScale = Vector3.Zero;
    }

    protected override void OnLateUpdate()
    {
        float t = Math.Clamp((float)(Engine.Time.RealNow - start - Delay) / FlightTime, 0, 1);
        float way = Easing.BackOut.At(t);
        Transform.LocalScale = new(way, way, 1);
        Transform.LocalPosition = home + new Vector3(From * (1 - way), 0);
    }
}
