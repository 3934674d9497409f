using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>One tile of paved ground. It shows a border wherever it has no neighbour.</summary>
public sealed class TileClass : Script
{
    private const int AllSides = 15;

    private static readonly (int X, int Z)[] Sides = [(0, 1), (1, 0), (0, -1), (-1, 0)];
    private static readonly (int X, int Z)[] Corners = [(1, 1), (1, -1), (-1, -1), (-1, 1)];

    /// <summary>A bit for each neighbour, top, right, bottom and left from the highest down; in long codes four for the corners follow.</summary>
    private static readonly Dictionary<int, string> TileTypeDict = new()
    {
        [3] = "RT", [6] = "LT", [7] = "T", [9] = "RB", [11] = "R", [12] = "LB", [13] = "B", [14] = "L",
        [117] = "LT", [122] = "RT", [181] = "RB", [186] = "RT", [189] = "RB", [190] = "RT", [213] = "RB", [218] = "LB",
        [229] = "LT", [231] = "LT", [234] = "LB", [235] = "LB", [245] = "RB_LT", [247] = "RT_n", [250] = "RT_LB", [251] = "RB_n",
        [253] = "LB_n", [254] = "LT_n", [255] = "M",
    };

    private MainTileBuilder builder = null!;
    private MeshRenderer image = null!;

    public TileArrayIndex Index { get; private set; }

    /// <summary>So many buildings stand on it.</summary>
    [NotAuthored]
    public int m_refTimes { get; set; }

    /// <summary>Names the sides and corners that are borders.</summary>
    public string SpriteName { get; private set; } = "";

    public void SetCoordinateID(MainTileBuilder field, TileArrayIndex index) => (builder, Index) = (field, index);

    /// <summary>Looks at its neighbours again.</summary>
    public void FindTheTileYouWant()
    {
        int sides = CodeOf(Sides);
        int whole = (sides << 4) | CodeOf(Corners);
        SpriteName = (sides is 7 or 11 or 13 or 14 or AllSides ? TileTypeDict.GetValueOrDefault(whole) : null)
            ?? TileTypeDict.GetValueOrDefault(sides)
            ?? (sides == AllSides ? "M" : string.Concat("TRBL".Where((_, side) => (sides & (8 >> side)) == 0)));
        image.SharedMaterial = Engine.Part<TileSprites>().Of(SpriteName);
    }

    protected override void OnCreated()
    {
        Transform.Rotation = Angles.ToRotation(90, 0, 0);
        Mesh square = IconPictures.Square(MainTileBuilder.m_gridSize);

        // Light and dark patches run on from tile to tile.
        foreach (Vector3 corner in square.Data.Positions)
        {
            Vector2 place = (new Vector2(Index.x, Index.z) + (new Vector2(corner.X, corner.Y) / MainTileBuilder.m_gridSize)) / (2 * MainTileBuilder.HalfCount);
            square.Data.Colors.Add(Color32.FromVector(new Vector3(0.88f + (0.24f * TilingNoise.Soft(place * builder.m_GlobalBaseGroundTiling, 24, 1)))));
        }

        image = SceneObject.AddScript<MeshRenderer>(renderer => renderer.Mesh = square);
    }

    private int CodeOf((int X, int Z)[] neighbours) =>
        neighbours.Aggregate(0, (code, next) => (code << 1) | (builder.JudgeTileInArrayEmpty(Index.x + next.X, Index.z + next.Z) ? 0 : 1));
}
