using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Paves flat ground under buildings. Tiles that touch draw as one patch, and last as long as any building needs them.</summary>
/// <remarks>Its cells lie in the x-z plane and have nothing to do with those of the reef's wall.</remarks>
public sealed class MainTileBuilder : Script
{
    public const int m_gridSize = 10;

    /// <summary>Cells from the middle to each edge.</summary>
    public const int HalfCount = 20;

    private const float Height = 0.3f;

    private readonly TileClass?[,] laid = new TileClass?[2 * HalfCount, 2 * HalfCount];

    /// <summary>How often the ground's grain repeats over the whole field.</summary>
    public float m_GlobalBaseGroundTiling { get; set; } = 1;

    /// <summary>Put on every cell, to see the field.</summary>
    public Template? m_GridPref { get; set; }

    /// <summary>The scene's, or a new one that outlives scenes.</summary>
    public static MainTileBuilder Instance
    {
        get
        {
            MainTileBuilder builder = GameEngine.Current.Objects.FindScript<MainTileBuilder>()
                ?? new SceneObject(nameof(MainTileBuilder)).AddScript<MainTileBuilder>();
            builder.SceneObject.SurvivesScenes = true;
            return builder;
        }
    }

    public static TileArrayIndex CalculateIndexInArray(float x, float z) =>
        new((int)MathF.Ceiling(x / m_gridSize) + HalfCount, (int)MathF.Ceiling(z / m_gridSize) + HalfCount);

    /// <summary>Null where there is none, as beyond the field.</summary>
    public TileClass? TileAt(TileArrayIndex index) => IsInField(index) ? laid[index.x, index.z] : null;

    public bool JudgeTileInArrayEmpty(int x, int z) => TileAt(new TileArrayIndex(x, z)) is null;

    /// <param name="tiles">The cells under the building, counted from its own.</param>
    /// <param name="edges">The cells around them, whose tiles may lose a border.</param>
    /// <param name="building">Its place in the world.</param>
    public void CreateTileSurroundBuilding(IReadOnlyList<GridPos> tiles, IReadOnlyList<GridPos> edges, Vector3 building)
    {
        foreach (GridPos cell in tiles)
        {
            TileArrayIndex index = IndexOf(cell, building);
            if (IsInField(index))
            {
                (laid[index.x, index.z] ??= Lay(index, PlaceOf(cell, building))).m_refTimes++;
            }
        }

        UpdateTileSprite(tiles.Concat(edges), building);
    }

    /// <inheritdoc cref="CreateTileSurroundBuilding"/>
    public void RemoveTileSurroundBuilding(IReadOnlyList<GridPos> tiles, IReadOnlyList<GridPos> edges, Vector3 building)
    {
        foreach (TileArrayIndex index in tiles.Select(cell => IndexOf(cell, building)))
        {
            if (TileAt(index) is { } tile && --tile.m_refTimes <= 0)
            {
                tile.SceneObject.Destroy();
                laid[index.x, index.z] = null;
            }
        }

        UpdateTileSprite(tiles.Concat(edges), building);
    }

    protected override void OnStart()
    {
        for (int i = 0; m_GridPref is not null && i < laid.Length; i++)
        {
            Vector3 cell = new((i % (2 * HalfCount)) - HalfCount + 0.5f, 0, (i / (2 * HalfCount)) - HalfCount + 0.5f);
            m_GridPref.Copy(SceneObject).Transform.Position = cell * m_gridSize;
        }
    }

    private static bool IsInField(TileArrayIndex index) => index is { x: >= 0 and < 2 * HalfCount, z: >= 0 and < 2 * HalfCount };

    private static Vector3 PlaceOf(GridPos cell, Vector3 building) => new(building.X + (m_gridSize * cell.x), Height, building.Z + (m_gridSize * cell.y));

    private static TileArrayIndex IndexOf(GridPos cell, Vector3 building)
    {
        Vector3 place = PlaceOf(cell, building);
        return CalculateIndexInArray(place.X, place.Z);
    }

    private TileClass Lay(TileArrayIndex index, Vector3 place)
    {
        SceneObject thing = new("Tile", SceneObject);
        thing.Transform.Position = place;
        return thing.AddScript<TileClass>(tile => tile.SetCoordinateID(this, index));
    }

    private void UpdateTileSprite(IEnumerable<GridPos> cells, Vector3 building)
    {
        foreach (GridPos cell in cells)
        {
            TileAt(IndexOf(cell, building))?.FindTheTileYouWant();
        }
    }
}

/// <summary>A cell of the field of tiles, counted from its corner.</summary>
public readonly record struct TileArrayIndex(int x, int z);
