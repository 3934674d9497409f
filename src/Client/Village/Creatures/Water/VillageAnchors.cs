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
    private const float ShortestWay = 4 * ReefPlan.CellSize;
    private const float OwnLane = 0.75f;

    private static readonly float[] Columns = [-4.4f, -1.4f, 1.4f, 4.4f];
    private static readonly string[] SchoolFish = ["Tuna", "Clownfish", "LionFish", "Cowfish"];

    private readonly SceneObject parent;
    private readonly List<SceneObject> tracking = [];
    private readonly List<SceneObject> goals = [];
    private readonly List<SceneObject> entrances = [];
    private readonly List<SceneObject> exits = [];
    private readonly List<SceneObject> meetings = [];
    private int lowest = SwimLanes.Highest - 1;
    private int requestSpawn;
    private int requestTrack;
    private int interactionTrack;

    public VillageAnchors(SceneObject parent, SwimLanes lanes)
    {
        this.parent = parent;
        Extend(lanes);
    }

    /// <summary>Where a shark swims that has no place of its own yet.</summary>
    public SceneObject Default => tracking[^2];

    /// <summary>Places that sharks swim around.</summary>
    public IReadOnlyList<SceneObject> Tracking => tracking;

    /// <summary>Places that divers look at.</summary>
    public IReadOnlyList<SceneObject> FrogmanGoals => goals;

    /// <summary>Out of sight: divers come from there and flee there.</summary>
    public IReadOnlyList<SceneObject> SafeHouses => entrances;

    /// <summary>Lets a school of small fish live on every other lane.</summary>
    private void AddSchool(ReadOnlySpan<SceneObject> places)
    {
        SceneObject[] goals = [.. places];
        new SceneObject("School", parent).AddScript<GlobalFlockLeader>(leader =>
        {
            leader.Member = SchoolFish[lowest / 2 % SchoolFish.Length];
            (leader.m_MemberSize, leader.Width, leader.m_speed, leader.m_GoalLoopTime) = (9, 4, 8, 7);
            leader.m_GoalObjects = goals;
        });
    }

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
                goals.Add(Put("Outlook", middle + new Vector3(side * 3.2f * ReefPlan.CellSize, 1, -4)));
                meetings.Add(Put("Meeting", middle + new Vector3(side * 2.2f * ReefPlan.CellSize, 0, -8)));
                entrances.Add(Put("Entrance", middle with { X = side * Edge }));
                exits.Add(Put("Exit", middle with { X = side * FarOut }));
            }
        }
    }

    /// <summary>A place for an animal to swim to: most times on its own lane, else where fewer of the others are.</summary>
    public SceneObject PickTracking(SceneRandom random, Vector3 from, IReadOnlyList<SharkInScene> others)
    {
        int lanes = tracking.Count / Columns.Length;
        int own = Enumerable.Range(0, lanes).MinBy(lane => MathF.Abs(HeightOf(lane) - from.Y));
        int lane = random.Value < OwnLane ? own : Enumerable.Range(0, 2).Select(_ => random.Range(0, lanes)).MinBy(Crowd);
        SceneObject[] places = [.. tracking.Skip(lane * Columns.Length).Take(Columns.Length)
            .Where(anchor => MathF.Abs(anchor.Transform.Position.X - from.X) > ShortestWay)];
        return places[random.Range(0, places.Length)];

        int Crowd(int where) => others.Count(other => other.m_orginalTrackingTransform.OrNull() is { } anchor
            && anchor.Transform.Position.Y == HeightOf(where));
    }

    /// <summary>A place above all roofs, for animals that would hide whole houses.</summary>
    public SceneObject PickOpenWater(Vector3 from) => tracking[from.X < 0 ? Columns.Length - 1 : 0];

    /// <summary>Where the shark of a number appears: the first ones in view, near the terrace opened last.</summary>
    public Vector3 GetSpawnPlace(int index, int firstOnes) => index < firstOnes
        ? tracking[Math.Max(0, tracking.Count - 1 - (index * 3 % Math.Min(tracking.Count, 8)))].Transform.Position
        : entrances[index % entrances.Count].Transform.Position;

    public SceneObject GetNextLeaveAnchor(SceneRandom random) => exits[random.Range(0, exits.Count)];

    public SceneObject GetNextRequestSpawnAnchor() => Next(entrances, ref requestSpawn);

    public SceneObject GetNextRequestTrack() => NextMeeting(ref requestTrack);

    public SceneObject GetNextSeaAnimalInteractionTrack() => NextMeeting(ref interactionTrack);

    private static bool HasSchools => QualityManager.Instance.ParticleOn;

    private float HeightOf(int lane) => tracking[lane * Columns.Length].Transform.Position.Y;

    /// <summary>Nobody waits on the highest lane while there are others: they would hide the party ship.</summary>
    private SceneObject NextMeeting(ref int cursor) => Next(meetings.Count > 2 ? meetings[2..] : meetings, ref cursor);

    private static SceneObject Next(List<SceneObject> anchors, ref int cursor) => anchors[cursor = (cursor + 1) % anchors.Count];

    private SceneObject Put(string name, Vector3 place)
    {
        SceneObject anchor = new(name, parent);
        anchor.Transform.Position = place;
        return anchor;
    }
}
