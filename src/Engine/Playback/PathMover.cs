using System.Numerics;

namespace Vantor;

/// <summary>Moves an object, often a camera, along a smooth path.</summary>
public sealed class PathMover : Playback, IAuthoredCheck
{
    private Route? route;

    /// <summary>What is moved; its own object when not set.</summary>
    public Transform? Moved { get; set; }

    public List<PathPoint> Points { get; } = [];

    public List<PathEvent> Events { get; } = [];

    public float Duration { get; set; } = 1;

    public Easing Easing { get; set; } = Easing.Linear;

    /// <summary>The last point leads back to the first.</summary>
    public bool IsClosed { get; set; }

    /// <summary>Looks along the way instead of turning from point to point.</summary>
    public bool LooksAhead { get; set; }

    /// <summary>Hears the names of events as they are passed.</summary>
    public event Action<string>? Passed;

    public override float Seconds => Points.Count == 0 ? 0 : Duration;

    /// <summary>The path itself, in the space of this object. Change no point after the first use.</summary>
    public Route Route => route ??= new Route(Points.Select(static p => p.At), IsClosed);

    void IAuthoredCheck.Check(Action<string> report)
    {
        foreach (PathEvent passed in Events)
        {
            if (passed.Operation is { } operation && !SceneObject.Scripts.Any(s => Operations.Has(s.GetType(), operation)))
            {
                report($"no script beside the path has an operation \"{operation}\"");
            }
        }
    }

    protected override void Show(float place)
    {
        if (Points.Count == 0)
        {
            return;
        }

        float part = Easing.At(place);
        Transform moved = Moved is not null ? Moved : Transform;
        Vector3 position = Route.At(part);
        float between = Route.PlaceAt(part);
        PathPoint from = Points[(int)between % Points.Count];
        PathPoint to = Points[IsClosed ? ((int)between + 1) % Points.Count : Math.Min((int)between + 1, Points.Count - 1)];
        float share = between - (int)between;
        Quaternion rotation = LooksAhead
            ? Angles.LookRotation(Route.DirectionAt(part))
            : Blend.Lerp(Angles.ToRotation(from.Turn), Angles.ToRotation(to.Turn), share);
        if (moved == Transform)
        {
            moved.LocalPose = moved.LocalPose with { Position = position, Rotation = rotation };
        }
        else
        {
            moved.Position = Transform.PointToWorld(position);
            moved.Rotation = Transform.Rotation * rotation;
        }

        if (from.FieldOfView > 0 && to.FieldOfView > 0 && moved.SceneObject.GetScript<Camera>() is { } camera)
        {
            camera.FieldOfView = Blend.Lerp(from.FieldOfView, to.FieldOfView, share);
        }
    }

    protected override void Pass(float from, float to, bool withStart)
    {
        foreach (PathEvent passed in Events)
        {
            if (IsPassed(passed.At, from, to, withStart))
            {
                Passed?.Invoke(passed.Name);
                if (passed.Operation is not null)
                {
                    SceneObject.Call(passed.Operation, passed.Argument);
                }
            }
        }
    }
}
