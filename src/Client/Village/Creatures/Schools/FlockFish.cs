using System.Numerics;
using Vantor;

namespace ZOLT.Feed;

/// <summary>A fish of a school that follows its leader. Now and then it looks about, so that no two swim alike.</summary>
public sealed class FlockFish : Script
{
    private const int LooksAboutOnceIn = 5;

    public float m_speed { get; set; } = 5;

    /// <summary>Share of the way to a new direction that it turns in a second.</summary>
    public float m_rotationSpeed { get; set; } = 4;

    [NotAuthored]
    public GlobalFlockLeader? GlobalFishLeader { get; set; }

    /// <summary>Its own place beside the point that the school swims to.</summary>
    [NotAuthored]
    public Vector3 Place { get; set; }

    protected override void OnStart()
    {
        m_speed *= Engine.Random.Range(0.9f, 1);
        m_rotationSpeed *= Engine.Random.Range(0.88f, 1);
    }

    protected override void OnUpdate()
    {
        if (GlobalFishLeader.OrNull() is not { } leader)
        {
            return;
        }

        float seconds = Engine.Time.SmoothFrameTime;
        Vector3 way = leader.Target.Position + Place - Transform.Position;
        if (way != Vector3.Zero)
        {
            SceneRandom chance = Engine.Random;
            Vector3 aside = chance.Range(0, LooksAboutOnceIn) > 0
                ? Vector3.Zero
                : (Transform.Right * chance.Range(-1f, 1)) + (Transform.Up * chance.Range(-1f, 1));
            Transform.Rotation = Blend.Lerp(Transform.Rotation, Angles.LookRotation(Vector3.Normalize(way) + aside), m_rotationSpeed * seconds);
        }

        Transform.Position += Transform.Forward * (m_speed * Engine.Time.FrameTime);
    }
}
