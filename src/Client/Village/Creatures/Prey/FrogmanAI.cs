using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>A diver who looks at the village, flees from sharks when the player has pointed him out, and may get away.</summary>
public class FrogmanAI : BalanceBaseClass, IContactListener
{
    private const float FearPace = 3.1f;
    private const float CalmAgain = 3;
    private const float FleeDecision = 1.2f;
    private const float Tires = 0.96f;
    private const float ShineSeconds = 2;
    private const float ImmuneSeconds = 0.5f;
    private const float LastMoment = 0.05f;
    private const float TurnAroundSeconds = 2;

    /// <summary>Whoever was tapped is out of sight so far away, in whatever direction.</summary>
    private const float SafeDistance = 22 * ReefPlan.CellSize;

    private readonly SceneRandom random = new();
    private readonly HunterPack hunters;
    private readonly ObstacleTurn turnAround = new(TurnAroundSeconds);
    private IReadOnlyList<SceneObject> goals = [];
    private int goalIndex;
    private float ownSpeed;
    private float ownTurns;
    private float immuneLeft = ImmuneSeconds;
    private float shineLeft;
    private Vector3 flight;
    private Vector3 escapedFrom;
    private SceneObject? panic;

    public FrogmanAI() => hunters = new HunterPack(this);

    public float m_swimSpeed { get; set; } = 6;

    public float m_rotateSpeed { get; set; } = 0.5f;

    /// <summary>How much faster it swims while its goal is far.</summary>
    public float m_freakRatio { get; set; } = 2.2f;

    public float m_SpeedUpRange { get; set; } = 7;

    public float m_accelerate { get; set; } = 3;

    /// <summary>The player has pointed the sharks to it.</summary>
    public bool InDanger { get; private set; }

    /// <summary>No shark is free: it swims straight on until nobody sees it.</summary>
    public bool InEscapeMode { get; private set; }

    /// <summary>How much of its way may lead up or down.</summary>
    protected virtual float SteepestClimb => Swimming.SteepestClimb;

    protected static FrogmanAndSharkManager Life => FrogmanAndSharkManager.Instance!;

    /// <summary>Frightens it for a while without a tap.</summary>
    public void GetIntoDanger()
    {
        if (Panic())
        {
            StartRoutine(DelayFunc(CalmAgain, () =>
            {
                if (!InDanger)
                {
                    panic.OrNull()?.Destroy();
                    ownSpeed /= FearPace;
                }
            }));
        }
    }

    /// <summary>Makes it easy to see for two seconds.</summary>
    public void MakeBalanceShining() => shineLeft = ShineSeconds;

    public void RandomChangeGoal()
    {
        if (!InEscapeMode && goals.Count > 0)
        {
            goalIndex = random.Range(0, goals.Count);
        }
    }

    /// <summary>Calls the nearest free sharks; without any, the diver gets a chance to flee.</summary>
    public void OnClick(TouchEventData data)
    {
        if (InDanger)
        {
            return;
        }

        VillageEffects.Show(Engine, VillageEffects.Tap, data.raycastHitPosition);
        Panic();
        InDanger = true;
        AudioManager.Play("ZOLT_Frogman_Dangerous_Os");
        if (hunters.Call(Life.m_SharkListinScene))
        {
            StartTimer(nameof(Flee), FleeDecision, Flee, FleeDecision);
        }
        else
        {
            EscapeToSafeHouse();
        }
    }

    public void EscapeToSafeHouse()
    {
        StopTimer(nameof(Flee));
        flight = Vector3.Zero;
        escapedFrom = Transform.Position;
        InEscapeMode = true;
    }

    public override bool DeadMan()
    {
        if (immuneLeft > 0 || HP <= 0)
        {
            return false;
        }

        HP--;
        SceneObject.GetScript<Animator>()?.SetTrigger("Hurt");
        ShowBite(isLast: HP == 0);
        if (HP > 0)
        {
            return false;
        }

        Life.m_BalanceList.Remove(this);
        SceneObject.Destroy(LastMoment);
        return true;
    }

    public override void ManageUpdate()
    {
        base.ManageUpdate();
        float seconds = Engine.Time.FrameTime;
        immuneLeft -= seconds;
        Shine(seconds);
        hunters.KeepApart();
        Vector3 goal = goals[goalIndex].Transform.Position;
        float distance = Vector3.Distance(Transform.Position, goal);
        if (InEscapeMode && Vector3.Distance(Transform.Position, escapedFrom) > SafeDistance)
        {
            Life.m_BalanceList.Remove(this);
            SceneObject.Destroy();
            return;
        }

        bool isFar = distance > m_SpeedUpRange;
        float share = m_accelerate * seconds;
        m_swimSpeed = Blend.Lerp(m_swimSpeed, ownSpeed * (isFar ? m_freakRatio : 1), share);
        m_rotateSpeed = Blend.Lerp(m_rotateSpeed, ownTurns * (isFar ? m_freakRatio * 0.75f : 1), share);
        Vector3 way = InEscapeMode ? Vector3.Zero : Swimming.Flatten(InDanger && flight != Vector3.Zero ? flight : goal - Transform.Position, SteepestClimb);
        if (turnAround.Pass(seconds))
        {
            RandomChangeGoal();
        }

        Swimming.Turn(Transform, turnAround.IsOn ? turnAround.Way : way, m_rotateSpeed * seconds);
        Swimming.Advance(Transform, m_swimSpeed * seconds);
    }

    void IContactListener.OnContactBegan(Collider other) => turnAround.Begin(Transform, other);

    /// <remarks>Divers out of a submarine are frightened before their first frame.</remarks>
    protected override void OnCreated()
    {
        base.OnCreated();
        random.Seed(Engine.Random.Range(0, int.MaxValue));
        (ownSpeed, ownTurns) = (m_swimSpeed * random.Range(0.85f, 1.15f), m_rotateSpeed);
    }

    protected override void OnStart()
    {
        RegisterUpdateScript();
        SceneObject.AddScript<Body>();
        goals = Life.Anchors.FrogmanGoals;
        goalIndex = random.Range(0, goals.Count);
        SceneObject.AddScript<TouchEventListener>(listener => listener.onClick += OnClick);
        StartTimer(nameof(RandomChangeGoal), 10, RandomChangeGoal, 13);
    }

    protected override void OnDisabled() => hunters.Release();

    protected virtual bool Panic()
    {
        if (panic.Alive())
        {
            return false;
        }

        panic = VillageEffects.Attach(SceneObject, VillageEffects.Panic);
        ownSpeed *= FearPace;
        m_swimSpeed *= 2;
        return panic is not null;
    }

    /// <summary>Away from the middle of the hunters, a little slower each time.</summary>
    private void Flee()
    {
        Vector3 chance = new(random.Range(-5f, 5f), random.Range(-5f, 5f), random.Range(-5f, 5f));
        Vector3 away = Transform.Position - hunters.Center;
        flight = (chance + (away == Vector3.Zero ? away : Vector3.Normalize(away) * 5)) / 2;

        // Nobody flees into the rock, or for ever out of sight.
        Vector3 home = goals[goalIndex].Transform.Position - Transform.Position;
        flight = flight with { Z = home.Z * 0.2f } + (home * 0.04f);
        ownSpeed *= Tires;
    }

    private void Shine(float seconds)
    {
        if (shineLeft <= 0)
        {
            return;
        }

        shineLeft = MathF.Max(0, shineLeft - seconds);
        float strength = shineLeft == 0 ? 0 : (MathF.Cos(10 * (ShineSeconds - shineLeft)) * 0.5f) + 0.35f;
        foreach (Renderer renderer in SceneObject.GetScriptsInTree<SkinnedMeshRenderer>())
        {
            renderer.Overrides.SetVector("tint", new Vector4(new Vector3(1 + MathF.Max(0, strength)), 1));
        }
    }
}
