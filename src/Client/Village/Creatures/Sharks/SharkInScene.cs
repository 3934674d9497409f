using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Steers one of the player's sharks through the village: it roams, waits above buildings that call, and hunts.</summary>
public sealed class SharkInScene : View, IContactListener
{
    private const float TurnAwaySeconds = 2.5f;
    private const float TurnAwayRate = 3;
    private const float TrackerDistance = 6;
    private const float BuildingDistance = 8;
    private const float Room = 17;
    private const float AvoidRate = 1.4f;
    private const int MoodLayer = 1;

    /// <summary>How strongly the body bends towards its way; hunters do so twice as strongly.</summary>
    private const float Steering = 0.5f;

    /// <summary>Before the houses it takes its time and turns briskly, so that it shows its side for most of the way.</summary>
    private const float Stroll = 0.5f, RoamingTurn = 1.8f;

    private static readonly Vector3 OffsetReach = new(3, 2, 4);

    private readonly SceneRandom random = new();
    private readonly ObstacleTurn turnAway = new(TurnAwaySeconds);
    private SharkHunt hunt = null!;
    private Animator? animator;
    private Vector3 offset;
    private float cruise;
    private float trackerDistance = TrackerDistance;
    private float lingeringLeft;
    private bool wasThere;
    private SceneObject? whistle;

    [NotAuthored]
    public FishData fishData { get; set; } = null!;

    /// <summary>World units a second at this moment.</summary>
    public float m_speed { get; set; } = 30;

    public float m_rotationSpeed { get; set; } = 4;

    public float m_DetectiveRange { get; set; } = 70;

    public FishBalanceType m_WhatILoveToEat { get; set; } = FishBalanceType.All;

    /// <summary>The sound of its meal.</summary>
    public string clip { get; set; } = "";

    /// <summary>The place around which it swims.</summary>
    [NotAuthored]
    public SceneObject? m_orginalTrackingTransform { get; set; }

    /// <summary>Another hunter of the same prey is too near; <see cref="m_tempGroupCenter"/> is the middle of them all.</summary>
    [NotAuthored]
    public bool m_groupOverlap { get; set; }

    [NotAuthored]
    public Vector3 m_tempGroupCenter { get; set; }

    /// <summary>The tracking place is a building that wants the player.</summary>
    public bool FocusOnBuilding { private get; set; }

    /// <summary>A prey that was given to this shark.</summary>
    public BalanceBaseClass? BalanceForMe => hunt.Given.OrNull();

    /// <summary>Its model is that of a baby.</summary>
    internal bool LooksYoung { get; set; }

    internal float Cruise => cruise;

    internal Vector3 Offset => offset;

    private FrogmanAndSharkManager Life => FrogmanAndSharkManager.Instance!;

    /// <summary>Gives the shark a prey to hunt; false when it has one already.</summary>
    public bool SetBalanceForMe(BalanceBaseClass balance) => hunt.Give(balance);

    /// <summary>Plays a movement, if the model can.</summary>
    public void PlayAnimationWithBlockBehaviour(string trigger, float delay)
    {
        if (animator is { Enabled: true })
        {
            animator.SetTrigger(trigger);
        }
    }

    /// <summary>The clips of the models call it.</summary>
    public void PlaySound()
    {
        if (clip.Length > 0)
        {
            AudioManager.Play(clip);
        }
    }

    /// <summary>Stays where it is for a moment, and shows its side.</summary>
    public void Linger(float seconds) => lingeringLeft = seconds;

    /// <summary>Decides anew where to swim.</summary>
    public void RandomOffsetFromTracker()
    {
        if (turnAway.IsOn)
        {
            return;
        }

        offset = OffsetReach * new Vector3(random.Range(-1f, 1f), random.Range(-1f, 1f), random.Range(-1f, 1f));
        if (m_orginalTrackingTransform.Alive() && random.Value >= 0.5f)
        {
            return;
        }

        if (random.Range(0f, 2f) > 1.5f && Life.PickBuilding(random) is { } building)
        {
            m_orginalTrackingTransform = building;
            trackerDistance = BuildingDistance;
            FocusOnBuilding = true;
            Whistle();
            return;
        }

        (m_orginalTrackingTransform, trackerDistance, FocusOnBuilding) = (Life.Anchors.PickTracking(random, Transform.Position, Life.m_SharkListinScene),
            TrackerDistance, false);
        BackToIdle();
    }

    /// <summary>Ends hunting and resting.</summary>
    public void BackToIdle()
    {
        hunt.End();
        PlayAnimationWithBlockBehaviour("ToIdle", 0);
    }

    public override void ManageUpdate()
    {
        base.ManageUpdate();
        float seconds = Engine.Time.FrameTime;
        if (lingeringLeft > 0)
        {
            lingeringLeft -= seconds;
            ShowSide(seconds);
        }
        else if (turnAway.IsOn)
        {
            turnAway.Pass(seconds);
            Swimming.Turn(Transform, turnAway.Way, TurnAwayRate * seconds);
            Swimming.Steer(Transform, animator, turnAway.Way, Steering * 2, seconds);
            Swimming.Advance(Transform, m_speed * seconds);
        }
        else if (hunt.Update(seconds) is { } prey)
        {
            Swim(prey, m_rotationSpeed, Steering * 2, seconds);
        }
        else
        {
            Roam(seconds);
        }
    }

    void IContactListener.OnContactBegan(Collider other)
    {
        if (turnAway.Begin(Transform, other))
        {
            FocusOnBuilding = false;
            BackToIdle();
        }
    }

    protected override void OnStart()
    {
        RegisterUpdateScript();
        random.Seed(fishData.Id, Engine.Time.FrameCount);
        m_speed *= random.Range(0.75f, 1.5f);
        cruise = m_speed;
        hunt = new SharkHunt(this, random.Range(1f, 1.4f));
        animator = SceneObject.GetScript<Animator>();
        SceneObject.AddScript<Body>();
        m_orginalTrackingTransform ??= Life.Anchors.Default;
        if (!Life.m_SharkListinScene.Contains(this))
        {
            Life.m_SharkListinScene.Add(this);
        }

        Life.Swimmers.Add(Transform);
        RegisterInvokeRepeating(RandomOffsetFromTracker, 1, random.Range(4f, 8f));
    }

    protected override void OnDestroyed()
    {
        FrogmanAndSharkManager.Instance?.m_SharkListinScene.Remove(this);
        FrogmanAndSharkManager.Instance?.Swimmers.Remove(Transform);
        whistle.OrNull()?.Destroy();
        base.OnDestroyed();
    }

    private void Roam(float seconds)
    {
        if (!m_orginalTrackingTransform.Alive())
        {
            RandomOffsetFromTracker();
        }

        Vector3 place = Life.PlaceNear(m_orginalTrackingTransform!, FocusOnBuilding) + offset;
        bool isThere = Vector3.Distance(Transform.Position, place) < trackerDistance;
        if (!FocusOnBuilding)
        {
            place = PassBy(place, isThere);
        }

        bool stays = isThere && QualityManager.Instance.QualityLevel == DeviceLevel.High;
        if (stays && FocusOnBuilding)
        {
            m_speed = Blend.Lerp(m_speed, cruise * 0.3f, seconds);
            if (animator?.IsIn("FeelHungry", MoodLayer) == false)
            {
                PlayAnimationWithBlockBehaviour("FeelHungry", 0);
            }
        }
        else
        {
            // Nobody watches the way round the reef: it is a short one.
            float pace = stays ? 0.2f : Life.Lanes.LaneAt(place.Y) != Life.Lanes.LaneAt(Transform.Position.Y) ? 2
                : MathF.Abs(Transform.Position.X) > SwimLanes.HalfWidth * 0.8f ? 1.3f : Stroll;
            m_speed = Blend.Lerp(m_speed, cruise * pace, 2 * seconds);
        }

        if (!FocusOnBuilding && whistle.Alive())
        {
            whistle.Destroy();
        }

        Swim(Life.Lanes.StepTowards(Transform.Position, place, Transform.Forward.X), m_rotationSpeed * RoamingTurn, Steering, seconds);
    }

    /// <summary>Circling a place, a shark would mostly be seen from the front or from behind. It swims through, and on to the next.</summary>
    private Vector3 PassBy(Vector3 place, bool isThere)
    {
        if (wasThere && !isThere)
        {
            m_orginalTrackingTransform = Life.Anchors.PickTracking(random, Transform.Position, Life.m_SharkListinScene);
        }

        wasThere = isThere;
        return isThere ? place with { X = Transform.Position.X + MathF.CopySign(Room, Transform.Forward.X) } : place;
    }

    private void Swim(Vector3 goal, float turnRate, float steering, float seconds)
    {
        Vector3 way = Swimming.WayTo(Transform.Position, goal);
        if (m_groupOverlap && Transform.Position != m_tempGroupCenter)
        {
            way += Vector3.Normalize(Transform.Position - m_tempGroupCenter);
        }

        way = Swimming.Flatten(way + (Swimming.AwayFrom(Transform, Life.Swimmers, Room) * AvoidRate), Swimming.SteepestClimb);
        Swimming.Turn(Transform, way, turnRate * seconds);
        Swimming.Steer(Transform, animator, way, steering, seconds);
        m_speed = FocusOnBuilding ? m_speed : Swimming.SlowInTurn(Transform, way, m_speed, cruise, seconds);
        Swimming.Advance(Transform, m_speed * seconds);
    }

    private void ShowSide(float seconds)
    {
        Swimming.Turn(Transform, Vector3.Normalize(new Vector3(Transform.Forward.X < 0 ? -2.5f : 2.5f, 0, -1)), 3 * seconds);
        m_speed = Blend.Lerp(m_speed, 0, 4 * seconds);
        Swimming.Advance(Transform, m_speed * seconds);
    }

    private void Whistle()
    {
        QLODBaseHandler? sight = SceneObject.GetScript<QLODBaseHandler>();
        if (!whistle.Alive() && QualityManager.Instance.ParticleOn && sight is not { IsVisible: false })
        {
            whistle = VillageEffects.Attach(SceneObject, VillageEffects.Whistle);
            sight?.bindingGameobject = whistle;
        }
    }
}
