using System.Numerics;
using Vantor;

namespace ZOLT.Feed;

/// <summary>A fish of a school that follows its leader. Now and then it looks about, so that no two swim alike.</summary>
public class FlockFish : Script
{
    private const int LooksAboutOnceIn = 5;
    private const float AtHome = 0.75f;

    private Vector3 initPosition;

    public float m_speed { get; set; } = 5;

    /// <summary>Share of the way to a new direction that it turns in a second.</summary>
    public float m_rotationSpeed { get; set; } = 4;

    /// <summary>False sends it back to where it began, to rest there.</summary>
    public bool m_attack { get; set; } = true;

    [NotAuthored]
    public GlobalFlockLeader? GlobalFishLeader { get; set; }

    /// <summary>Its own place beside the point that the school swims to.</summary>
    [NotAuthored]
    public Vector3 Place { get; set; }

    public virtual int GetFishCount() => GlobalFishLeader!.AllFish.Count;

    public virtual FlockFish GetFish(int index) => GlobalFishLeader!.AllFish[index];

    protected virtual Vector3 GetAttackTargetPosition() => GlobalFishLeader.OrNull() is { } leader ? leader.Target.Position + Place : initPosition;

    protected virtual Vector3 GetLeaderTransDirect() => (GlobalFishLeader.OrNull()?.Transform ?? Transform).Forward;

    protected override void OnStart()
    {
        initPosition = Transform.Position;
        m_speed *= Engine.Random.Range(0.9f, 1);
        m_rotationSpeed *= Engine.Random.Range(0.88f, 1);
    }

    protected override void OnUpdate()
    {
        float seconds = Engine.Time.SmoothFrameTime;
        if (!m_attack && Vector3.Distance(Transform.Position, initPosition) < AtHome)
        {
            Transform.Position = Blend.Lerp(Transform.Position, initPosition, seconds * m_speed);
            Transform.Rotation = Blend.Lerp(Transform.Rotation, Angles.LookRotation(GetLeaderTransDirect()), m_rotationSpeed * Engine.Time.FrameTime * 2);
            return;
        }

        Vector3 way = (m_attack ? GetAttackTargetPosition() : initPosition) - Transform.Position;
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
