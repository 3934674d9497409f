/*
 * Swims one sea animal through the village, frame by frame, around a tracked place that can change
 * over time. MoveInVillage or MoveToHarvest has to be called after the speed and any id are set,
 * because both run Begin, which seeds the random numbers and fixes the cruising speed. From then
 * on RandomOffsetFromTracker picks the place and an offset from it, and ManageUpdate turns, steers
 * and advances the body towards them. After a contact, the way of turnAround replaces that course
 * for as long as it is on.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Steers a turtle, whale or other sea animal through the village.</summary>
public sealed class SeaAnimalClass : View, IContactListener
{
    private const float Room = 16;
    private const float TrackerDistance = 4;
    private const float BuildingDistance = 8;

    /// <summary>The front of a lane belongs to the sharks.</summary>
    private const float BehindSharks = 3;

    private const float TurnAroundSeconds = 3;

    /// <summary>How strongly the body leans towards its way.</summary>
    private const float Steering = 0.8f;

    private static readonly Vector3 OffsetReach = new(8, 3, 3);

    private readonly SceneRandom random = new();
    private readonly ObstacleTurn turnAround = new(TurnAroundSeconds);
    private Vector3 offset;
    private Animator? animator;
    /// <summary>
    /// The speed drawn in Begin. ManageUpdate changes m_speed every frame and needs this fixed
    /// value to blend back to.
    /// </summary>
    private float cruise;
    private bool isAtBuilding;

    /// <summary>The player's animal; empty for the one that gathers the harvest.</summary>
    [NotAuthored]
    public string SeaAnimalId { get; set; } = "";

    public float m_speed { get; set; } = 5;

    public float m_rotationSpeed { get; set; } = 0.7f;

    /// <summary>It keeps the place that it was given to follow, and never chooses another.</summary>
    public bool m_staticTacker { get; set; }

    /// <summary>Its voice.</summary>
    public string clip { get; set; } = "";

    [NotAuthored]
    public SceneObject? m_orginalTrackingTransform { get; set; }

    /// <summary>Whales keep to the open water above the village, unless a building calls them.</summary>
    [NotAuthored]
    public bool IsWhale { get; set; }

    private static FrogmanAndSharkManager Life => FrogmanAndSharkManager.Instance!;

    /// <summary>One of the player's animals begins to live here.</summary>
    public void MoveInVillage()
    {
        // Begin goes first, so that the state controller, which copies m_speed in its OnStart,
        // gets it with the random factor applied.
        Begin();
        SceneObject.AddScript<SeaAnimalStateController>().Init(SeaAnimalId);
        SceneObject.AddScript<SeaAnimalInteractionTouch>().Init(SeaAnimalId);
    }

    /// <summary>The animal that gathers the harvest only swims.</summary>
    public void MoveToHarvest()
    {
        // Set before Begin, whose ??= then keeps this place instead of picking one.
        m_orginalTrackingTransform = Life.Anchors.GetNextSeaAnimalHarvestPosition();
        Begin();
    }

    public void PlaySound()
    {
        if (clip.Length > 0)
        {
            AudioManager.Play(clip);
        }
    }

    /// <summary>Decides anew where to swim.</summary>
    public void RandomOffsetFromTracker()
    {
        // Each axis is drawn by itself: 0.5, -1 and 0 give (4, -3, 0). The offset changes even
        // when the place below stays the same.
        offset = OffsetReach * new Vector3(random.Range(-1f, 1f), random.Range(-1f, 1f), random.Range(-1f, 1f));
        if (m_orginalTrackingTransform.Alive() && random.Value >= 0.5f)
        {
            return;
        }

        // While the old place lives, half of the calls have returned by now, so about a quarter
        // ask for a building. PickBuilding may give null; PickTracking then steps in.
        SceneObject? building = random.Range(0f, 2f) > 1 ? Life.PickBuilding(random) : null;
        (m_orginalTrackingTransform, isAtBuilding) = (building ?? PickTracking(), building is not null);
    }

    public override void ManageUpdate()
    {
        base.ManageUpdate();
        // A place can be destroyed between two choices. Without a living one the call can't return
        // early, so it sets a new place before PlaceNear needs it.
        if (!m_orginalTrackingTransform.Alive())
        {
            RandomOffsetFromTracker();
        }

        float seconds = Engine.Time.FrameTime;
        Vector3 place = Life.PlaceNear(m_orginalTrackingTransform!, isAtBuilding) + offset + (Vector3.UnitZ * BehindSharks);
        bool stays = Vector3.Distance(Transform.Position, place) < (isAtBuilding ? BuildingDistance : TrackerDistance);
        // Near its place the animal slows towards a fifth of its cruise: a cruise of 5 becomes 1.
        // Blending over time avoids a jump.
        m_speed = Blend.Lerp(m_speed, cruise * (stays ? 0.2f : 1), 2 * seconds);
        turnAround.Pass(seconds);
        Vector3 way = turnAround.IsOn ? turnAround.Way : WayTo(place);
        Swimming.Turn(Transform, way, m_rotationSpeed * (isAtBuilding ? 1.8f : 1) * seconds);
        Swimming.Steer(Transform, animator, way, Steering, seconds);
        m_speed = isAtBuilding ? m_speed : Swimming.SlowInTurn(Transform, way, m_speed, cruise, seconds);
        Swimming.Advance(Transform, m_speed * seconds);
    }

    void IContactListener.OnContactBegan(Collider other) => turnAround.Begin(Transform, other);

    protected override void OnStart()
    {
        RegisterUpdateScript();
        SceneObject.AddScript<Body>();
        animator = SceneObject.GetScript<Animator>();
    }

    protected override void OnDestroyed()
    {
        // Asks Instance with a null check instead of using Life, as the manager may be gone before
        // the animal.
        FrogmanAndSharkManager.Instance?.Swimmers.Remove(Transform);
        base.OnDestroyed();
    }

    private Vector3 WayTo(Vector3 place)
    {
        Vector3 way = Swimming.WayTo(Transform.Position, Life.Lanes.StepTowards(Transform.Position, place, Transform.Forward.X));
        // The push away from other swimmers is added before flattening, so that the climb limit
        // holds for the sum of both.
        return Swimming.Flatten(way + (Swimming.AwayFrom(Transform, Life.Swimmers, Room) * 1.2f), Swimming.SteepestClimb);
    }

    private SceneObject PickTracking() =>
        IsWhale ? Life.Anchors.PickOpenWater(Transform.Position) : Life.Anchors.PickAnimalTracking(random, Transform.Position);

    private void Begin()
    {
        random.Seed(SeaAnimalId, Engine.Time.FrameCount);
        Life.Swimmers.Add(Transform);
        // A speed of 5 becomes 2.5 to 7.5. The cruise must be taken after this step, or the
        // animals would drift back to the same pace.
        m_speed *= random.Range(0.5f, 1.5f);
        cruise = m_speed;
        if (!m_staticTacker)
        {
            m_orginalTrackingTransform ??= PickTracking();
            RegisterInvokeRepeating(RandomOffsetFromTracker, 1, random.Range(4f, 8f));
        }
    }
}
