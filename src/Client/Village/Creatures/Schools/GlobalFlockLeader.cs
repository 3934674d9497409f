using System.Numerics;
using Vantor;

namespace ZOLT.Feed;

/// <summary>Leads a school of small fish from goal to goal. It is only a point in the water; the fish follow it in their own way.</summary>
public sealed class GlobalFlockLeader : Base
{
    private const float Smallest = 0.85f;
    private const float Largest = 1.15f;

    private int index;

    /// <summary>The food whose model the fish have.</summary>
    public string Member { get; set; } = "";

    public int m_MemberSize { get; set; } = 10;

    /// <summary>Size of one fish, as a share of the model's.</summary>
    public float MemberScale { get; set; } = 1;

    /// <summary>The fish rest while the village's camera does not see them.</summary>
    public bool IsInVillage { get; set; } = true;

    /// <summary>How far from the point that all swim to a fish has its own place.</summary>
    public float Width { get; set; } = 3;

    /// <summary>Units a second.</summary>
    public float m_speed { get; set; } = 5;

    /// <summary>What the fish swim after while it shows; without it they swim after the leader.</summary>
    public SceneObject? m_AttackTarget { get; set; }

    public SceneObject[] m_GoalObjects { get; set; } = [];

    /// <summary>Seconds until the next goal.</summary>
    public float m_GoalLoopTime { get; set; } = 5;

    public List<FlockFish> AllFish { get; } = [];

    public SceneObject? GoalCurrent { get; private set; }

    public Transform Target => m_AttackTarget.OrNull() is { IsActive: true } target ? target.Transform : Transform;

    protected override void OnStart()
    {
        NextGoalSelection();
        Vector3 start = Target.Position;
        Template model = FoodModels.Of(Engine, Member);
        for (int i = 0; i < m_MemberSize; i++)
        {
            SceneObject fish = model.Copy(SceneObject.Parent);
            fish.Transform.Position = start + (Engine.Random.InBall * Width);
            fish.Transform.LocalScale = new(MemberScale * Engine.Random.Range(Smallest, Largest));
            if (IsInVillage)
            {
                VillageModel.Prepare(fish, MemberScale);
            }

            AllFish.Add(fish.AddScript<FlockFish>(member =>
            {
                (member.GlobalFishLeader, member.m_speed) = (this, m_speed);
                member.Place = Engine.Random.InBall * Width;
            }));
        }

        if (m_GoalObjects.Length > 1)
        {
            StartTimer(nameof(NextGoalSelection), m_GoalLoopTime, NextGoalSelection, m_GoalLoopTime);
        }
    }

    protected override void OnDestroyed()
    {
        AllFish.ForEach(static fish => fish.OrNull()?.SceneObject.Destroy());
        base.OnDestroyed();
    }

    private void NextGoalSelection()
    {
        if (m_GoalObjects.Length > 0)
        {
            GoalCurrent = m_GoalObjects[index++ % m_GoalObjects.Length];
            Transform.Position = GoalCurrent.Transform.Position;
        }
    }
}
