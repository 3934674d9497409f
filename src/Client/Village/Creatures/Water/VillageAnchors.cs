using System.Numerics;
using System.Runtime.InteropServices;
using Vantor;
using ZOLT.Art;
using ZOLT.Feed;

namespace ZOLT;

/// <summary>The places that the village's creatures come from, swim to and leave by. They grow with the open terraces.</summary>
public sealed class VillageAnchors
{
    private const float Edge = 9 * ReefPlan.CellSize;
    private const float FarOut = 20 * ReefPlan.CellSize;

    private const float ShortestWay = 2.1f * ReefPlan.CellSize;
    private const float OwnLane = 0.75f;

    /// <summary>Divers keep to the viewer's side of the lanes: sharks notice them late.</summary>
    private const float DiversNearer = 12;

    /// <summary>Farther out, sharks turn from lane to lane.</summary>
    private const float BesidePicture = 7.4f * ReefPlan.CellSize;

    /// <summary>With more sharks on a lane, they hide each other and the houses.</summary>
    private const int LaneRoom = 3;

    private static readonly float[] Columns = [-2.2f, -1.2f, 1.2f, 2.2f];
    private static readonly string[] SchoolFish = ["Tuna", "Clownfish", "LionFish", "Cowfish"];

    private readonly SceneObject parent;
    private readonly List<SceneObject> tracking = [];
    private readonly List<SceneObject> goals = [];
    private readonly List<SceneObject> entrances = [];
    private readonly List<SceneObject> exits = [];
    private readonly List<SceneObject> meetings = [];
    private readonly List<HintBehaviour> waiting = [];
    private int lowest = SwimLanes.Highest - 1;
    private int requestSpawn;
    private int requestTrack;
    private int interactionTrack;
    private int harvestPlace;

    public VillageAnchors(SceneObject parent, SwimLanes lanes)
    {
        this.parent = parent;
        Extend(lanes);
    }

    /// <summary>Where a shark swims that has no place of its own yet.</summary>
    public SceneObject Default => tracking[^2];

    /// <summary>Places that divers look at.</summary>
    public IReadOnlyList<SceneObject> FrogmanGoals => goals;

    /// <summary>Beside the reef, out of sight: divers and animals come from there.</summary>
    public IReadOnlyList<SceneObject> Entrances => entrances;

    /// <summary>Adds the places along terraces that have been opened.</summary>
    public void Extend(SwimLanes lanes)
    {
        while (lowest < lanes.Lowest)
        {
            lowest++;
            foreach (float column in Columns)
            {
                tracking.Add(Put("Tracking", SwimLanes.PointOn(lowest, column * ReefPlan.CellSize)));
            }

            if (HasSchools && lowest % 2 == 0)
            {
                AddSchool(CollectionsMarshal.AsSpan(tracking)[^Columns.Length..]);
            }

            Vector3 middle = SwimLanes.PointOn(lowest, 0);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                goals.Add(Put("Outlook", middle + new Vector3(side * 3.2f * ReefPlan.CellSize, 1, -DiversNearer)));
                meetings.Add(Put("Meeting", middle + new Vector3(side * 2.2f * ReefPlan.CellSize, 0, -8)));
                entrances.Add(Put("Entrance", middle with { X = side * Edge }));
                exits.Add(Put("Exit", middle with { X = side * FarOut }));
            }
        }
    }

    /// <summary>A place for a shark to swim to: on a lane that the player sees while those have room, else where few others are.</summary>
    public SceneObject PickTracking(SceneRandom random, Vector3 from, IReadOnlyList<SharkInScene> others)
    {
        int[] crowds = new int[LaneCount];
        foreach (SharkInScene other in others.Where(other => other.Alive() && other.Transform.Position != from))
        {
            crowds[LaneNear((other.m_orginalTrackingTransform.OrNull() ?? other.SceneObject).Transform.Position.Y)]++;
        }

        // Those who are only on their way here don't drive it off.
        int own = LaneNear(from.Y);
        crowds[own] = Math.Min(
            crowds[own], others.Count(other => other.Alive() && other.Transform.Position != from && LaneNear(other.Transform.Position.Y) == own));
        int best = Enumerable.Range(0, LaneCount).MinBy(lane =>
            (crowds[lane] >= LaneRoom, crowds[lane] < LaneRoom && !IsSeen(lane), crowds[lane] + (0.8f * Math.Abs(lane - own))));
        return PickOn(best, random, from);
    }

    /// <summary>A place for a sea animal: most times on its own lane, so that they stay spread over the whole reef.</summary>
    public SceneObject PickAnimalTracking(SceneRandom random, Vector3 from) =>
        PickOn(random.Value < OwnLane ? LaneNear(from.Y) : random.Range(0, LaneCount), random, from);

    /// <summary>A place at the height that the player looks at, nearer to him than the sharks.</summary>
    public Vector3 PickInSight(float x) => BeforeLane(Enumerable.Range(0, LaneCount).MinBy(DistanceFromView), x, DiversNearer);

    /// <summary>Where a diver comes from: beside the picture, and as far from all sharks as can be.</summary>
    public Vector3 PickDiversEntrance(IReadOnlyList<SharkInScene> sharks)
    {
        Vector3[] hunters = [.. sharks.Where(static shark => shark.Alive()).Select(static shark => shark.Transform.Position)];
        return (
            from lane in Enumerable.Range(0, LaneCount)
            from side in new[] { -1, 1 }
            let place = BeforeLane(lane, side * BesidePicture, 2 * DiversNearer)
            select place).MaxBy(place => (
                IsSeen(LaneNear(place.Y)), hunters.Select(hunter => Vector3.Distance(hunter, place)).DefaultIfEmpty().Min()));
    }

    /// <summary>A place above all roofs, for animals that would hide whole houses.</summary>
    public SceneObject PickOpenWater(Vector3 from) => exits[from.X < 0 ? 1 : 0];

    /// <summary>Where the shark of a number appears: the first ones in view, the others beside the reef.</summary>
    public Vector3 GetSpawnPlace(int index)
    {
        int[] seen = [.. Enumerable.Range(0, LaneCount).OrderBy(DistanceFromView).TakeWhile((lane, place) => place == 0 || IsSeen(lane))];
        (int round, int turn) = Math.DivRem(index, seen.Length);
        return (round < 2 ? tracking[(seen[turn] * Columns.Length) + ((turn + (round * 2) + 1) % Columns.Length)] : entrances[index % entrances.Count])
            .Transform.Position;
    }

    /// <summary>The animal that gathers the harvest comes from beside the uppermost terrace, where the first farms stand.</summary>
    public SceneObject GetSeaAnimalHarvestSpawn(SceneRandom random) => entrances[random.Range(2, 4)];

    /// <summary>Its places lie along that terrace.</summary>
    public SceneObject GetNextSeaAnimalHarvestPosition() => Next(tracking.GetRange(Columns.Length, Columns.Length), ref harvestPlace);

    public SceneObject GetNextLeaveAnchor(SceneRandom random) => random.Pick(exits);

    public SceneObject GetNextRequestSpawnAnchor() => Next(entrances, ref requestSpawn);

    public SceneObject GetNextRequestTrack() => NextMeeting(ref requestTrack);

    public SceneObject GetNextSeaAnimalInteractionTrack() => NextMeeting(ref interactionTrack);

    /// <summary>Where an animal with a bubble waits: the given place, or the next one in turn while somebody else waits there.</summary>
    public SceneObject TakeMeeting(HintBehaviour guest, SceneObject wanted)
    {
        waiting.RemoveAll(other => other == guest || !other.Alive() || !other.Active);
        SceneObject place = OpenMeetings.SkipWhile(other => other != wanted).Concat(OpenMeetings).Concat(meetings)
            .FirstOrDefault(place => !waiting.Exists(other => other.WanderAnchor == place), wanted);
        waiting.Add(guest);
        return place;
    }

    private static Vector3 BeforeLane(int lane, float x, float nearer) => SwimLanes.PointOn(lane + SwimLanes.Highest, x) - new Vector3(0, 0, nearer);

    private static bool HasSchools => QualityManager.Instance.ParticleOn;

    /// <summary>Nobody waits on the highest lane while there are others: they would hide the party ship.</summary>
    private List<SceneObject> OpenMeetings => meetings.Count > 2 ? meetings[2..] : meetings;

    private int LaneCount => tracking.Count / Columns.Length;

    private int LaneNear(float height) => Enumerable.Range(0, LaneCount).MinBy(lane => MathF.Abs(HeightOf(lane) - height));

    private float AboveView(int lane) => HeightOf(lane) - parent.Engine.Part<VillageMemory>().ViewedPoint.Y;

    private float DistanceFromView(int lane) => MathF.Abs(AboveView(lane));

    private bool IsSeen(int lane) => AboveView(lane) > -VillageView.Below && AboveView(lane) < VillageView.Above;

    /// <summary>Lets a school of small fish live on every other lane.</summary>
    private void AddSchool(ReadOnlySpan<SceneObject> places)
    {
        SceneObject[] goals = [.. places];
        new SceneObject("School", parent).AddScript<GlobalFlockLeader>(leader =>
        {
            leader.Member = SchoolFish[lowest / 2 % SchoolFish.Length];
            leader.m_MemberSize = 9;
            leader.Width = 4;
            leader.m_speed = 8;
            leader.m_GoalLoopTime = 7;
            leader.m_GoalObjects = goals;
        });
    }

    /// <summary>One of a lane's places that is worth the way.</summary>
    private SceneObject PickOn(int lane, SceneRandom random, Vector3 from)
    {
        List<SceneObject> places = tracking.GetRange(lane * Columns.Length, Columns.Length)
            .FindAll(anchor => MathF.Abs(anchor.Transform.Position.X - from.X) > ShortestWay);
        return random.Pick(places);
    }

    private float HeightOf(int lane) => tracking[lane * Columns.Length].Transform.Position.Y;

    private SceneObject NextMeeting(ref int cursor) => Next(OpenMeetings, ref cursor);

    private static SceneObject Next(List<SceneObject> anchors, ref int cursor) => anchors[cursor = (cursor + 1) % anchors.Count];

    private SceneObject Put(string name, Vector3 place)
    {
        SceneObject anchor = new(name, parent);
        anchor.Transform.Position = place;
        return anchor;
    }
}
