using System.Numerics;
using Vantor;

namespace ZOLT.Feed;

/// <summary>One small fish of a school: it gathers at the school's anchor, keeps to the others and out of their way.</summary>
public sealed class FlockCreature : Script
{
    private const float Avoidance = 25;
    private const float SlowestGroup = 0.1f;

    public float speed { get; set; } = 1;

    /// <summary>Share of the way to a new direction that it turns in a second.</summary>
    public float rotationSpeed { get; set; } = 4;

    public float neighbourDistance { get; set; } = 2;

    /// <summary>Beyond this distance from the anchor it only swims back.</summary>
    public float tankSize { get; set; } = 5;

    /// <summary>The school, itself included.</summary>
    [NotAuthored]
    public List<FlockCreature> Flocks { get; set; } = [];

    [NotAuthored]
    public Transform? GoalTrans { get; set; }

    /// <summary>Extra speed that a fish has when it is thrown into the water; it dies down.</summary>
    [NotAuthored]
    public float Rush { get; set; }

    protected override void OnUpdate()
    {
        if (GoalTrans is null)
        {
            return;
        }

        float seconds = Engine.Time.FrameTime;
        if (Vector3.Distance(Transform.Position, GoalTrans.Position) >= tankSize)
        {
            TurnTo(GoalTrans.Position - Transform.Position, seconds);
        }
        else if (Engine.Random.Range(0, 2) == 0)
        {
            Flock(seconds);
        }

        Rush = MathF.Max(0, Rush - (Rush * 2.5f * seconds));
        Transform.Position += Transform.Forward * ((speed + Rush) * seconds);
    }

    private void Flock(float seconds)
    {
        Vector3 place = Transform.Position;
        Vector3 centre = Vector3.Zero;
        Vector3 avoid = Vector3.Zero;
        float groupSpeed = SlowestGroup;
        int count = 0;
        foreach (FlockCreature other in Flocks)
        {
            if (other == this)
            {
                continue;
            }

            Vector3 away = place - other.Transform.Position;
            float distance = away.Length();
            if (distance > neighbourDistance)
            {
                continue;
            }

            centre += other.Transform.Position;
            count++;
            groupSpeed += other.speed;
            if (distance < neighbourDistance / 3)
            {
                avoid += away;
                float length = avoid.Length();
                avoid = length > 0 ? avoid * (Avoidance / length) : avoid;
            }
        }

        if (count > 0)
        {
            centre = (centre / count) + (GoalTrans!.Position - place);
            speed = groupSpeed / count;
            TurnTo(centre + avoid - place, seconds);
        }
    }

    private void TurnTo(Vector3 direction, float seconds)
    {
        if (direction != Vector3.Zero)
        {
            Transform.Rotation = Blend.Lerp(Transform.Rotation, Angles.LookRotation(direction), rotationSpeed * seconds);
        }
    }
}
