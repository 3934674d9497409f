using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Carries its object along a smooth line, again and again.</summary>
public sealed class FollowBezeirCurve : Base
{
    private const float SharePerSecond = 0.03f;

    private Route? route;
    private int group;

    /// <summary>The line leads through these places of the object's parent.</summary>
    public List<Vector3> bezierCurve { get; } = [];

    public float m_speed { get; set; } = 1;

    /// <summary>The place reached, from 0 to 1.</summary>
    public float m_timeStep { get; set; }

    /// <summary>It moves in one of so many frames, and only by that frame's way; like objects take turns.</summary>
    public int m_interval { get; set; } = 2;

    /// <summary>Its z axis points along the line.</summary>
    public bool LooksAhead { get; set; }

    public void ResetTime()
    {
        m_timeStep = 0;
        Place();
    }

    public override void ManageUpdate()
    {
        if (Engine.Time.FrameCount % Interval == group)
        {
            m_timeStep += m_speed * SharePerSecond * Engine.Time.FrameTime;
            m_timeStep = m_timeStep > 1 ? 0 : m_timeStep;
            Place();
        }
    }

    protected override void OnStart()
    {
        group = Engine.Random.Range(0, Interval);
        RegisterUpdateScript();
        Place();
    }

    private int Interval => Math.Max(1, Math.Abs(m_interval));

    private void Place()
    {
        route ??= new Route(bezierCurve);
        Transform.LocalPosition = route.At(m_timeStep);
        if (LooksAhead)
        {
            Transform.LocalRotation = Angles.LookRotation(route.DirectionAt(m_timeStep));
        }
    }
}
