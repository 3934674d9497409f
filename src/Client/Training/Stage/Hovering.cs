using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Keeps a shark of a stage afloat, and lets it swim to a place or away.</summary>
public sealed class Hovering : Script
{
    private Vector3 from;
    private Vector3 home;
    private Quaternion rest;
    private Quaternion heading;
    private float way = 1;
    private float duration = 1;
    private bool leaves;

    /// <summary>Swims to a place and turns there as the place is turned.</summary>
    public void SwimTo(Transform place, float seconds) => Begin(place.Position, place.Rotation, seconds, isLeaving: false);

    /// <summary>Swims out of the picture.</summary>
    public void Leave(float aside, float seconds) =>
        Begin(Transform.Position + new Vector3(aside, 0.4f, 1), Transform.Rotation, seconds, isLeaving: true);

    protected override void OnCreated() => (from, home, rest) = (Transform.Position, Transform.Position, Transform.Rotation);

    protected override void OnUpdate()
    {
        way = MathF.Min(1, way + (Engine.Time.FrameTime / duration));
        float eased = leaves ? way * way : 1 - ((1 - way) * (1 - way));
        float time = (float)Engine.Time.Now;
        Transform.Position = Vector3.Lerp(from, home, eased) + new Vector3(0.05f * MathF.Sin(time * 0.6f), 0.08f * MathF.Sin(time * 0.9f), 0);
        if (way < 1)
        {
            float turned = leaves ? MathF.Min(1, way * 2.5f) : 1 - Blend.Part(0.65f, 1, way);
            Transform.Rotation = Blend.Lerp(rest, heading, Math.Clamp(turned, 0, 1));
        }
    }

    private void Begin(Vector3 target, Quaternion turn, float seconds, bool isLeaving)
    {
        (from, home, rest, duration, way, leaves) = (Transform.Position, target, turn, seconds, 0, isLeaving);
        heading = Angles.LookRotation(target - from);
    }
}
