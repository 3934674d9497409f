/*
 * Lays flat coloured tiles over the village's cells while a building is in hand. Taking a building
 * up draws the surroundings and its footprint, each move redraws only the footprint from the cells
 * that PutBuilding has worked out, and confirming, cancelling or selling puts the tiles away.
 * Tiles are reused: Put takes one from the spare stack or has CellMarkers make one, and PutAway
 * hides it and returns it. A separate grid for developers is switched by its own message and
 * outlasts the others.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>While a building is put somewhere: shows which cells it covers, which are free and which are taken.</summary>
public sealed class ToBuildGridView : View
{
    /// <summary>
    /// A tile covers 0.92 of its cell's width, which leaves a gap of 0.08 between neighbours.
    /// </summary>
    private const float Scale = 0.92f;
    private const float Nearer = 1.5f;
    /// <summary>
    /// Differs from Nearer because a footprint tile and a surrounding tile can be shown for the
    /// same cell at once.
    /// </summary>
    private const float FootprintNearer = 2.5f;
    /// <summary>
    /// A stock made in advance, not a limit: Put makes more when the stack is empty.
    /// </summary>
    private const int SpareMarkers = 30;

    private readonly List<SceneObject> footprint = [];
    private readonly List<SceneObject> collisionBuildingGrids = [];
    private readonly List<SceneObject> debugGrid = [];
    /// <summary>
    /// Hidden markers ready for use. A marker belongs either here or in one of the three lists,
    /// never in both.
    /// </summary>
    private readonly Stack<SceneObject> spare = [];
    private CellMarkers markers = null!;

    public enum eGridType
    {
        /// <summary>Under the building, where it fits.</summary>
        GREEN,

        /// <summary>Under the building, where it does not.</summary>
        RED,

        /// <summary>Taken by another building.</summary>
        BLUE,

        /// <summary>Free.</summary>
        GREEN_OUTLINE,

        /// <summary>Rock on which nothing will ever stand.</summary>
        RED_BLOCK,
    }

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            // StartBuild sends BEGIN_BUILD before it moves the building to a cell; the MOVE_BUILD
            // that follows draws the footprint in its place.
            case NotiConst.BEGIN_BUILD or NotiConst.MODIFY_BUILD:
                RemoveAll();
                ShowSurroundings();
                ShowFootprint();
                break;
            case NotiConst.MOVE_BUILD:
                ShowFootprint();
                break;
            case NotiConst.BUILDING_TRY_DEBUG_GRID:
                ToggleDebugGrid();
                break;
            // Confirming, cancelling and selling end here, and so would any name added to
            // MessageList without a case of its own.
            default:
                RemoveAll();
                break;
        }
    }

    protected override void OnCreated()
    {
        // OnStart and Put both make tiles through this, so it has to exist before either runs.
        markers = new CellMarkers(ReefPlan.CellSize * Scale);
        MessageList.AddRange([NotiConst.BEGIN_BUILD, NotiConst.MODIFY_BUILD, NotiConst.MOVE_BUILD, NotiConst.CONFIRM_BUILD, NotiConst.CANCEL_BUILD,
            NotiConst.SELL_BUILD, NotiConst.BUILDING_TRY_DEBUG_GRID]);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        while (spare.Count < SpareMarkers)
        {
            SceneObject marker = markers.Make(SceneObject);
            marker.Active = false;
            spare.Push(marker);
        }
    }

    /// <summary>Shows developers the grid, whatever lies on it, or takes it away.</summary>
    private void ToggleDebugGrid()
    {
        // The list itself tells whether the grid is shown, so no flag is kept.
        if (debugGrid.Count > 0)
        {
            PutAway(debugGrid);
            return;
        }

        // Covers x from -10 to 9 and y from -50 to 0, which is 20 times 51, or 1020 tiles. Once
        // put away they stay on the spare stack.
        for (int x = -10; x < 10; x++)
        {
            for (int y = -50; y <= 0; y++)
            {
                debugGrid.Add(Put(new GridPos(x, y), eGridType.GREEN, Nearer));
            }
        }
    }

    private void ShowFootprint()
    {
        // The old tiles go back first, so that the loop can use them again at the new cells.
        PutAway(footprint);
        foreach (MoveGridInfo cell in PutBuilding?.BuildingConstructInfo?.gridpos ?? [])
        {
            // Each cell is coloured by its own collision, so a footprint may be partly red;
            // PutBuilding refuses the place if even one cell collides.
            footprint.Add(Put(cell.pos, cell.collision ? eGridType.RED : eGridType.GREEN, FootprintNearer));
        }
    }

    private void ShowSurroundings()
    {
        LogicTerrainManager terrain = LogicTerrainManager!;
        IReadOnlyCollection<VillageAreaLandMarkBlockGrid> grids = terrain.ColliderSeeker.Grids;
        // The lowest free cell limits how far down rock is marked: with free cells at y 0, -3 and
        // -6, rock at -6 is shown and rock at -9 is not. The appended 0 keeps Min from throwing
        // when no cell is free.
        int lowest = grids.Select(static grid => grid.GridePosition).Where(terrain.CanBuild).Select(static cell => cell.y).Append(0).Min();
        foreach (GridPos cell in terrain.BuiltCells)
        {
            collisionBuildingGrids.Add(Put(cell, eGridType.BLUE, Nearer));
        }

        foreach (VillageAreaLandMarkBlockGrid grid in grids)
        {
            // The free cells of terraces that are still closed stay dark.
            if (terrain.CanBuild(grid.GridePosition))
            {
                collisionBuildingGrids.Add(Put(grid.GridePosition, eGridType.GREEN_OUTLINE, Nearer));
            }
            else if (grid.UnavailableForBuild && grid.GridePosition.y >= lowest)
            {
                collisionBuildingGrids.Add(Put(grid.GridePosition, eGridType.RED_BLOCK, Nearer));
            }
        }
    }

    private SceneObject Put(GridPos cell, eGridType type, float nearer)
    {
        SceneObject marker = spare.TryPop(out SceneObject? used) ? used : markers.Make(SceneObject);
        // A spare marker still has the place and material of its last use, so both are set before
        // it is shown.
        marker.Transform.Position = VillageAreaLandMarkColliderSeeker.MarkerPlace(cell, nearer);
        markers.Dress(marker, type);
        marker.Active = true;
        return marker;
    }

    private void RemoveAll()
    {
        PutAway(footprint);
        PutAway(collisionBuildingGrids);
    }

    private void PutAway(List<SceneObject> shown)
    {
        foreach (SceneObject marker in shown)
        {
            marker.Active = false;
            spare.Push(marker);
        }

        // Without this the markers would be in the list and on the stack at once, and the next
        // PutAway would push them a second time.
        shown.Clear();
    }
}

/// <summary>Makes the flat tiles that mark cells. They share one mesh and one picture for each kind.</summary>
internal sealed class CellMarkers(float size)
{
    private const int Pixels = 64;

    /// <summary>
    /// Filled on first use of each kind. Tiles of a kind share the material, so changing one of its
    /// values changes them all.
    /// </summary>
    private readonly Dictionary<ToBuildGridView.eGridType, Material> materials = [];
    private readonly Mesh square = Square(size);

    /// <summary>
    /// The tile has no material of its own yet; Dress must give it one before it is shown.
    /// </summary>
    public SceneObject Make(SceneObject parent)
    {
        SceneObject marker = new("Cell", parent);
        marker.AddScript<MeshRenderer>(renderer => renderer.Mesh = square);
        return marker;
    }

    public void Dress(SceneObject marker, ToBuildGridView.eGridType type)
    {
        if (!materials.TryGetValue(type, out Material? material))
        {
            materials.Add(type, material = new Material(Shaders.Picture, type.ToString()));
            material.Values.SetTexture("picture", new PictureTexture(Paint(type), smallerCopies: true));
        }

        marker.GetScript<MeshRenderer>()!.SharedMaterial = material;
    }

    /// <summary>A rounded tile: a faint ground and a stronger edge.</summary>
    private static Picture Paint(ToBuildGridView.eGridType type)
    {
        (Vector3 color, float ground, float edge) = type switch
        {
            ToBuildGridView.eGridType.GREEN => (new Vector3(0.5f, 1, 0.42f), 0.42f, 0.95f),
            ToBuildGridView.eGridType.RED => (new Vector3(1, 0.3f, 0.3f), 0.5f, 0.95f),
            ToBuildGridView.eGridType.BLUE => (new Vector3(0.2f, 0.5f, 1), 0.24f, 0.55f),
            ToBuildGridView.eGridType.RED_BLOCK => (new Vector3(1, 0.3f, 0.3f), 0.14f, 0.3f),
            _ => (new Vector3(0.2f, 0.75f, 0.4f), 0.1f, 0.7f),
        };
        Picture picture = new(Pixels, Pixels);
        const float Half = Pixels / 2f;
        const float Corner = 13;
        for (int i = 0; i < picture.Pixels.Length; i++)
        {
            // Measures from the picture's middle to the pixel's centre: pixel 0 lies at (-31.5,
            // -31.5).
            Vector2 place = new((i % Pixels) + 0.5f - Half, (i / Pixels) + 0.5f - Half);
            // Half - 2 - Corner is 17, the half width of an inner square; what reaches beyond it
            // is measured as a distance, which rounds the corners. Halfway up the left side, x =
            // -31.5 gives 14.5 beyond and -1.5 inside, so the outer two pixels stay clear.
            Vector2 beyond = Vector2.Max(Vector2.Abs(place) - new Vector2(Half - 2 - Corner), Vector2.Zero);
            float inside = Corner - beyond.Length();
            // The clamp softens the outermost pixel: x = -29.5 gives 0.5 inside and half the
            // edge's strength. The edge is five pixels wide there, up to x = -25.5, and the ground
            // begins at -24.5.
            float alpha = Math.Clamp(inside, 0, 1) * (inside < 5 ? edge : ground);
            // The colour is multiplied by alpha already, so a clear pixel is zero in all four
            // channels.
            picture.Pixels[i] = Color32.FromVector(new Vector4(color * alpha, alpha));
        }

        return picture;
    }

    private static Mesh Square(float size)
    {
        MeshData data = new();
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(-0.5f, -0.5f), (-0.5f, 0.5f), (0.5f, 0.5f), (0.5f, -0.5f)])
        {
            data.Positions.Add(new Vector3(x, y, 0) * size);
            data.Normals.Add(-Vector3.UnitZ);
            // The v coordinate runs against y: the upper corners at y = 0.5 get 0, the lower ones
            // 1.
            data.Uvs.Add(new Vector2(x + 0.5f, 0.5f - y));
        }

        data.Indices.AddRange([0, 1, 2, 0, 2, 3]);
        // Works on the normals and indices filled in above, so it has to follow them and come
        // before the mesh is made.
        MeshOrder.TurnFrontsToNormals(data);
        return new Mesh(data, "Cell");
    }
}
