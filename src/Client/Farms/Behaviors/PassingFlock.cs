using System.Numerics;
using Vantor;
using ZOLT.Feed;

namespace ZOLT;

/// <summary>A flock that winds through the scene as a long band: each school follows a point on the same way, a little behind the last.</summary>
public sealed class PassingFlock : Script
{
    private readonly List<Transform> leaders = [];
    private float passed;

    /// <summary>Says how its fish swim.</summary>
    public TrialFarmSharkWanderBoostConfig Fish { get; set; } = null!;

    public int Schools { get; set; } = 8;

    /// <summary>Seconds between two schools.</summary>
    public float Lag { get; set; } = 0.45f;

    /// <summary>Units a second, to the left.</summary>
    public float Speed { get; set; } = 2.4f;

    /// <summary>Where the first school is at the beginning.</summary>
    public Vector3 From { get; set; }

    /// <summary>How far the way winds upwards and into the distance.</summary>
    public Vector3 Winding { get; set; }

    protected override void OnStart()
    {
        Template? creature = Engine.Assets.Load<Template>(Fish.FlockCreaturePrefab);
        SceneObject agents = new("FlockingAgents", SceneObject);
        for (int i = 0; i < Schools && creature is not null; i++)
        {
            leaders.Add(new SceneObject("Leader", SceneObject).Transform);
            List<FlockCreature> school = [];
            while (school.Count < Fish.CreatureAmountPreFlock)
            {
                school.Add(Fish.Release(creature, agents, PlaceOf(i), leaders[i], school, Speed * 1.2f));
            }
        }
    }

    protected override void OnUpdate()
    {
        passed += Engine.Time.FrameTime;
        for (int i = 0; i < leaders.Count; i++)
        {
            leaders[i].LocalPosition = PlaceOf(i);
        }
    }

    private Vector3 PlaceOf(int school)
    {
        float time = passed - (school * Lag);
        return From + new Vector3(-Speed * time, Winding.Y * MathF.Sin(time * 1.3f), Winding.Z * MathF.Cos(time));
    }
}
