using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>How bodies turn and move in the water.</summary>
internal static class Swimming
{
    /// <summary>How much of a way may lead up or down, where nothing else is said.</summary>
    public const float SteepestClimb = 0.55f;

    private const float TowardsViewer = 0.9f;

    /// <summary>Share of the way to a new posture that a body takes in a second.</summary>
    private const float SteeringPace = 2.5f;

    /// <summary>The sine of the angle between heading and way from which on a swimmer is in a turn.</summary>
    private const float Turning = 0.2f;

    /// <summary>The direction to a goal, no steeper than an animal likes to swim.</summary>
    public static Vector3 WayTo(Vector3 from, Vector3 goal) => Flatten(goal - from, SteepestClimb);

    /// <summary>A direction that is no steeper than that; zero stays zero.</summary>
    public static Vector3 Flatten(Vector3 way, float steepest)
    {
        if (way.LengthSquared() < 1e-6f)
        {
            return Vector3.Zero;
        }

        way = Vector3.Normalize(way);
        if (MathF.Abs(way.Y) <= steepest)
        {
            return way;
        }

        // Straight up or down leads over a bend to the side.
        Vector3 level = new(MathF.Abs(way.X) < 0.01f ? 0.01f : way.X, 0, way.Z);
        return (Vector3.Normalize(level) * MathF.Sqrt(1 - (steepest * steepest))) + (Vector3.UnitY * MathF.CopySign(steepest, way.Y));
    }

    /// <summary>Turns by a share of the way. Who has to turn round does so towards the viewer, away from the rock.</summary>
    public static void Turn(Transform body, Vector3 way, float share)
    {
        if (way == Vector3.Zero)
        {
            return;
        }

        if (Vector3.Dot(body.Forward with { Y = 0 }, way with { Y = 0 }) < -0.3f)
        {
            way = Vector3.Normalize(way - (Vector3.UnitZ * TowardsViewer));
        }

        body.Rotation = Blend.Lerp(body.Rotation, Angles.LookRotation(way), share);
    }

    /// <summary>The speed after a frame: in a turn it sinks towards two fifths of the cruise.</summary>
    public static float SlowInTurn(Transform body, Vector3 way, float speed, float cruise, float seconds) =>
        new Vector2(Vector3.Dot(way, body.Right), Vector3.Dot(way, body.Up)).Length() > Turning ? Blend.Lerp(speed, cruise * 0.4f, 2.5f * seconds) : speed;

    /// <summary>Lets a body bend towards the way that it wants to take.</summary>
    public static void Steer(Transform body, Animator? animator, Vector3 way, float strength, float seconds)
    {
        if (animator is not { Enabled: true })
        {
            return;
        }

        Set(AnimalSteering.Aside, body.Right);
        Set(AnimalSteering.Up, body.Up);

        void Set(string direction, Vector3 axis) =>
            animator.Set(direction, Blend.Lerp(animator.GetFloat(direction), Math.Clamp(Vector3.Dot(way, axis) * strength, -1, 1), SteeringPace * seconds));
    }

    public static void Advance(Transform body, float distance) => body.Position += body.Forward * distance;

    /// <summary>Away from the neighbours that are too near; zero when there are none.</summary>
    public static Vector3 AwayFrom(Transform self, IReadOnlyList<Transform> others, float room)
    {
        Vector3 push = default;
        Vector3 place = self.Position;
        for (int i = 0; i < others.Count; i++)
        {
            if (others[i] == self)
            {
                continue;
            }

            Vector3 apart = place - others[i].Position;
            float distance = apart.Length();
            if (distance < room && distance > 0.01f)
            {
                // Beside or above each other there is room; whoever swims ahead is followed.
                push += apart with { X = apart.X * 0.3f } / distance * (1 - (distance / room));
            }
        }

        return push;
    }
}
