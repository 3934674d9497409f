/*
 * Checks the ground under the village: which tile a place belongs to, how the border tiles of
 * neighbouring buildings merge and part, which scanned cells may carry a building, and which cells
 * a ground mesh yields. The tile tests work on the shared MainTileBuilder.Instance, so their steps
 * build on each other and must keep their order. The land mark test needs only a seeker and a
 * drawn map, while the generator test puts a mesh into the headless game and lets frames run
 * before it reads the result.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Village;

public sealed class GroundTests : IDisposable
{
    private static readonly GridPos[] Block = [.. from x in Enumerable.Range(-1, 3) from y in Enumerable.Range(-1, 3) select new GridPos(x, y)];
    private static readonly GridPos[] Around = [.. from x in Enumerable.Range(-2, 5) from y in Enumerable.Range(-2, 5) select new GridPos(x, y)];

    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The rows agree with tiles of 10 units, rounded upwards and counted from 20: x -0.1 still
    /// gives 20, x -10 gives 19, and z 15 rounds up to 2 tiles, hence 22.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 20, 20)]
    [InlineData(-0.1f, 15, 20, 22)]
    [InlineData(-10, 0, 19, 20)]
    public void APlaceBelongsToTheTileAtOrAboveIt(float x, float z, int column, int row) =>
        Assert.Equal(new TileArrayIndex(column, row), MainTileBuilder.CalculateIndexInArray(x, z));

    [Fact]
    public void PatchesJoinAndASharedTileLastsUntilItsLastBuildingGoes()
    {
        MainTileBuilder field = MainTileBuilder.Instance;
        Vector3 neighbour = new(20, 0, 20);
        string? Sprite(int x, int z) => field.TileAt(new TileArrayIndex(x, z))?.SpriteName;

        field.CreateTileSurroundBuilding(Block, Around, Vector3.Zero);
        Assert.Equal(("M", "B", "LB", "RT"), (Sprite(20, 20), Sprite(20, 19), Sprite(19, 19), Sprite(21, 21)));
        field.CreateTileSurroundBuilding(Block, Around, neighbour);
        // The neighbour's middle is tile (22, 22), so its lower left corner falls on the first
        // patch's upper right one, and the tile must show both.
        Assert.Equal("RT_LB", Sprite(21, 21));
        field.RemoveTileSurroundBuilding(Block, Around, Vector3.Zero);
        Assert.Equal((null, "LB"), (Sprite(20, 20), Sprite(21, 21)));
        field.RemoveTileSurroundBuilding(Block, Around, neighbour);
        Assert.Null(Sprite(21, 21));

        // At the field's corner most of a patch has no room; what is left has borders all round.
        field.CreateTileSurroundBuilding(Block, Around, new Vector3(-210, 0, -210));
        Assert.Equal("TRBL", Sprite(0, 0));
    }

    /// <summary>
    /// Rows go down from y 0, so row 2 is y -2. In the result x is a cell closed to building, a
    /// digit its area, and a dot a cell that was not recorded. The second scene is open on the
    /// right, so its inner cells stay dots.
    /// </summary>
    [Theory]
    [InlineData("###|#.#|###", "111|1x1|111")]
    [InlineData("###|#..|###", "111|1..|111")]
    [InlineData("####|#..L|####", "1111|1xxx|1111")]
    public void LandMarksAndThePocketsThatTheyShutInCarryNoBuilding(string scene, string expected)
    {
        string[] rows = scene.Split('|');
        VillageAreaLandMarkColliderSeeker seeker = new() { ScanRange = (0, 0, rows[0].Length, -rows.Length) };
        seeker.Record(cell => new VillageAreaGridColliderSeekMark(rows[-cell.y][cell.x] != '.', rows[-cell.y][cell.x] == 'L', AreaIdex: 1));
        Assert.Equal(expected, string.Join('|', rows.Select((row, down) => string.Concat(row.Select((_, x) =>
            seeker.Find(new GridPos(x, -down)) is not { } grid ? "." : grid.UnavailableForBuild ? "x" : $"{grid.AreaIndex}")))));
    }

    [Fact]
    public void TheGeneratorTakesCellsWhoseMiddleLiesInATriangleAndTheFirstTriangleWins()
    {
        MeshData mesh = new();
        // Both triangles cover the same cells, at heights 0 and 9, so the height of a saved cell
        // tells which triangle it came from.
        foreach (float height in (float[])[0, 9])
        {
            mesh.Positions.AddRange([new(0, height, 0), new(5, height, 0), new(0, height, 5)]);
            mesh.Uvs.AddRange([new(0, 0), new(0.05f, 0), new(0, 0.05f)]);
            mesh.Normals.AddRange([Vector3.UnitY, Vector3.UnitY, Vector3.UnitY]);
        }

        mesh.Indices.AddRange([0, 1, 2, 3, 4, 5]);
        SceneObject ground = new("Ground");
        ground.Transform.Position = new Vector3(100, 0, 0);
        ground.AddScript<MeshRenderer>(renderer => renderer.Mesh = new Mesh(mesh));
        GridGenerator generator = ground.AddScript<GridGenerator>();
        game.Frames(3);

        GridTerrainSavedInfo saved = generator.Saved!;
        Assert.Equal(generator.gridUVStep, saved.gridUVStep);
        Assert.Equal([Vector3.UnitY], saved.normals);
        // The middle of cell (4, 4) is (4.5, 4.5), beyond the slanted edge where x + z = 5. That
        // of (3, 0) is (3.5, 0.5) and lies inside.
        Assert.DoesNotContain(saved.infos, static cell => cell.grid == new GridPos(4, 4));
        Assert.True(Vector3.Distance(new Vector3(103.5f, 0, 0.5f), saved.infos.Single(static cell => cell.grid == new GridPos(3, 0)).pos) < 0.001f);
    }
}
