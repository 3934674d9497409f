using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Steers a turtle, whale or other sea animal through the village.</summary>
public sealed class SeaAnimalClass : View, IContactListener
{
    private const float Room = 16;
    private const float NearTracker = 8;
    private const float BeforeTracker = 6;
    private const float TurnAroundSeconds = 3;

    private static readonly Vector3 OffsetReach = new(8, 3, 3);

    private readonly SceneRandom random = new();
    private readonly ObstacleTurn turnAround = new(TurnAroundSeconds);
    private Vector3 offset;
    private float cruise;

    /// <summary>The player's animal; empty for the one that gathers the harvest.</summary>
    [NotAuthored]
    public string SeaAnimalId { get; set; } = "";

    public float m_speed { get; set; } = 5;

    public float m_rotationSpeed { get; set; } = 0.7f;

    [NotAuthored]
    public SceneObject? m_orginalTrackingTransform { get; set; }

    /// <summary>Whales keep to the open water above the village.</summary>
    [NotAuthored]
    public bool IsWhale { get; set; }

    private static FrogmanAndSharkManager Life => FrogmanAndSharkManager.Instance!;

    /// <summary>One of the player's animals begins to live here.</summary>
    public void MoveInVillage()
    {
        Begin();
        SceneObject.AddScript<SeaAnimalStateController>().Init(SeaAnimalId);
        SceneObject.AddScript<SeaAnimalInteractionTouch>().Init(SeaAnimalId);
    }

    /// <summary>The animal that gathers the harvest only swims.</summary>
    public void MoveToHarvest() => Begin();

    public void RandomOffsetFromTracker()
    {
        offset = OffsetReach * new Vector3(random.Range(-1f, 1f), random.Range(-1f, 1f), random.Range(-1f, 1f));
        if (m_orginalTrackingTransform.Alive() && random.Value >= 0.5f)
        {
            return;
        }

        m_orginalTrackingTransform = (random.Range(0f, 2f) > 1 && !IsWhale ? Life.PickBuilding(random) : null) ?? PickTracking();
    }

    public override void ManageUpdate()
    {
        base.ManageUpdate();
        if (!m_orginalTrackingTransform.Alive())
        {
            RandomOffsetFromTracker();
        }

        float seconds = Engine.Time.FrameTime;
        Vector3 place = Life.PlaceNear(m_orginalTrackingTransform!, offset) - (Vector3.UnitZ * BeforeTracker);
        Vector3 goal = Life.Lanes.StepTowards(Transform.Position, place, Transform.Forward.X);
        bool isNear = Vector3.Distance(Transform.Position, goal) < NearTracker;
        m_speed = Blend.Lerp(m_speed, cruise * (isNear ? 0.4f : 1), 2 * seconds);
        if (isNear)
        {
            m_orginalTrackingTransform = PickTracking();
        }

        turnAround.Pass(seconds);
        Vector3 way = turnAround.IsOn ? turnAround.Way : Swimming.WayTo(Transform.Position, goal) + (Swimming.AwayFrom(Transform, Life.Swimmers, Room) * 1.2f);
        Swimming.Turn(Transform, way == Vector3.Zero ? way : Vector3.Normalize(way), m_rotationSpeed * seconds);
        Swimming.Advance(Transform, m_speed * seconds);
    }

    void IContactListener.OnContactBegan(Collider other) => turnAround.Begin(Transform, other);

    protected override void OnStart()
    {
        RegisterUpdateScript();
        SceneObject.AddScript<Body>();
    }

    protected override void OnDestroyed()
    {
        FrogmanAndSharkManager.Instance?.Swimmers.Remove(Transform);
        base.OnDestroyed();
    }

    private SceneObject PickTracking() => IsWhale
        ? Life.Anchors.PickOpenWater(Transform.Position)
        : Life.Anchors.PickTracking(random, Transform.Position, Life.m_SharkListinScene);

    private void Begin()
    {
        random.Seed(SeaAnimalId, Engine.Time.FrameCount);
        Life.Swimmers.Add(Transform);
        m_speed *= random.Range(0.7f, 1.3f);
        cruise = m_speed;
        m_orginalTrackingTransform ??= PickTracking();
        RegisterInvokeRepeating(RandomOffsetFromTracker, 1, random.Range(4f, 8f));
    }
}
