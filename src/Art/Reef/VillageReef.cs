using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>
/// The village's reef, one object an area. It is there at once and fills from the open terraces outwards, while the game goes on;
/// so it does when areas open or buildings move.
/// </summary>
public sealed class VillageReef : Script
{
    internal static readonly Vector3 ViewDirection = new(0, -0.19f, 1);

    /// <summary>The flat view in which buildings are placed leaves it out: there, far things are as large as near ones.</summary>
    private const int FarLayer = 1;

    private readonly Area[] areas = new Area[ReefPlan.Areas.Count];
    private readonly Mesh[] shoals = new Mesh[ReefPlan.RowCount];
    private readonly HashSet<int> waiting = [];
    private readonly HashSet<int> underWay = [];
    private readonly HashSet<int> opening = [];
    private BuildingSpot[] buildings = [];
    private Material? surface;
    private Mesh? farReefs;

    /// <summary>Areas up to this one are open; the others lie in the dark.</summary>
    public int OpenAreas
    {
        get;
        set
        {
            int from = Math.Min(field, value);
            int to = Math.Max(field, value);
            int[] seen = ReefPlan.RowsSeen(field);
            field = value;
            opening.UnionWith(ReefPlan.Areas.Where(area => area.Id > from && area.Id <= value && IsShown(area.Id)).Select(area => area.Id));
            Renew(area => (area.Id > from && area.Id <= to) || !seen.Contains(area.Row));
        }
    } = 1;

    /// <summary>The height at which the water ends.</summary>
    public float WaterSurface
    {
        set => SceneObject.GetScriptInTree<DriftingWater>()!.Surface = value;
    }

    /// <summary>Whether everything near the open terraces is shown as it should be.</summary>
    public bool IsReady => underWay.Count == 0 && waiting.Count == 0;

    /// <summary>Tells where buildings stand, so that their lamps shine on the sand and their shadows fall on it.</summary>
    public void SetBuildings(IEnumerable<BuildingSpot> spots)
    {
        BuildingSpot[] now = [.. spots];
        BuildingSpot[] changed = [.. now.Except(buildings), .. buildings.Except(now)];
        buildings = now;
        if (changed.Length > 0)
        {
            Renew(area => changed.Any(spot => -spot.Y / ReefPlan.RowHeight == area.Row));
        }
    }

    /// <summary>Lays a colour over the open and another one over the closed areas, each as strong as its fourth part.</summary>
    public void Veil(Vector4 open, Vector4 closed)
    {
        // An area that still brightens would lose its veil at the end of that.
        StopRoutines();
        opening.Clear();
        foreach (ReefArea area in ReefPlan.Areas)
        {
            areas[area.Id - 1].Renderer.Overrides.SetVector("veil", area.Id <= OpenAreas ? open : closed);
        }
    }

    public void Unveil() => Array.ForEach(areas, static area => area.Renderer.Overrides.Clear());

    protected override void OnCreated()
    {
        surface = new Material(Shaders.Scenery, "Reef");
        foreach (ReefArea area in ReefPlan.Areas)
        {
            MeshRenderer renderer = ShowMesh($"Area {area.Id:00}", surface);
            areas[area.Id - 1] = new Area(renderer, renderer.Mesh!);
        }

        Material fish = new(Shaders.Shoal, "Small fish");
        for (int row = 0; row < shoals.Length; row++)
        {
            shoals[row] = ShowMesh($"Shoals {row}", fish).Mesh!;
        }

        MeshRenderer far = ShowMesh("Far reefs", surface);
        far.SceneObject.Layer = FarLayer;
        farReefs = far.Mesh;
        new SceneObject("Drifting water", SceneObject).AddScript<DriftingWater>();
        Renew(static _ => true);
    }

    /// <summary>What no camera has seen yet is still in memory.</summary>
    protected override void OnDestroyed()
    {
        foreach (Mesh mesh in areas.Select(static area => area.Mesh).Concat(shoals).OfType<Mesh>())
        {
            mesh.Changed(new MeshData());
        }
    }

    private void Renew(Func<ReefArea, bool> isChanged)
    {
        if (surface is null || Audience.IsAbsent)
        {
            return;
        }

        int[] seen = ReefPlan.RowsSeen(OpenAreas);
        waiting.UnionWith(ReefPlan.Areas.Where(area => seen.Contains(area.Row) && isChanged(area))
            .SelectMany(area => Enumerable.Range(area.Row - 1, 3)).Intersect(seen));
        Work();
    }

    private void Work()
    {
        (int open, BuildingSpot[] spots) = (OpenAreas, buildings);
        foreach (int row in ReefPlan.RowsSeen(open).Intersect(waiting).Except(underWay).ToArray())
        {
            waiting.Remove(row);
            underWay.Add(row);
            Engine.Work.Run(this, () => Build(row, spots, open), built => Show(row, built));
        }
    }

    private void Show(int row, List<(Mesh Target, MeshData Data)> built)
    {
        foreach ((Mesh target, MeshData data) in built)
        {
            target.Changed(data);
            int area = Array.FindIndex(areas, shown => shown.Mesh == target) + 1;
            if (opening.Remove(area))
            {
                StartRoutine(Brighten(areas[area - 1].Renderer));
            }
        }

        underWay.Remove(row);
        Work();
    }

    private bool IsShown(int area) => areas[area - 1].Mesh is { TriangleCount: > 0 };

    /// <summary>The dark lifts from an area that has just opened.</summary>
    private static IEnumerator<Wait?> Brighten(MeshRenderer renderer)
    {
        const float seconds = 1.6f;
        yield return Wait.Over(seconds, Easing.Smooth, share =>
            renderer.Overrides.SetVector("veil", new Vector4(ClosedWater.Deep, 0.75f * (1 - share))));
        renderer.Overrides.Clear();
    }

    private List<(Mesh Target, MeshData Data)> Build(int row, BuildingSpot[] spots, int open)
    {
        List<(Mesh, MeshData)> built = [];
        foreach (ReefPiece piece in ReefRow.Light(row, spots))
        {
            ClosedWater.Darken(piece.Shape, piece.Area, open);
            MeshData mesh = new();
            mesh.Append(piece.Shape, Matrix4x4.CreateScale(ReefPlan.CellSize, ReefPlan.CellSize, -ReefPlan.CellSize));
            mesh = MeshOrder.NearFirst(MeshOrder.WithoutBacks(mesh, ViewDirection, 25), ViewDirection, 1.3f * ReefPlan.CellSize);

            // It stays until a camera comes by, which may be never.
            mesh.TrimExcess();
            built.Add((areas[piece.Area.Id - 1].Mesh, mesh));
        }

        built.Add((shoals[row], row <= ReefPlan.Area(Math.Max(open, 1)).Row ? ReefLife.ShoalsOf(row) : new MeshData()));
        if (row == 0 && farReefs is not null)
        {
            built.Add((farReefs, ReefLife.FarReefs()));
        }

        return built;
    }

    private MeshRenderer ShowMesh(string name, Material material) => new SceneObject(name, SceneObject).AddScript<MeshRenderer>(
        renderer => (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(new MeshData(), name) { IsForCardOnly = true }, material));

    private readonly record struct Area(MeshRenderer Renderer, Mesh Mesh);
}
