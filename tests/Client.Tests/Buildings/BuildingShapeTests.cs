/*
 * Checks that a shape's size is the distance between its outermost cells, whatever their order:
 * -1,3 and 1,3 give 2 columns and 0 rows, one cell gives 0 and 0.
 */
using System.ComponentModel;

namespace ZOLT.Client.Tests.Buildings;

public sealed class BuildingShapeTests
{
    [Theory]
    [InlineData("0,0", 0, 0)]
    [InlineData("0,0 2,0 1,0 0,1 2,1 1,1", 2, 1)]
    [InlineData("-1,3 1,3", 2, 0)]
    public void AShapeReachesFromItsFirstToItsLastCell(string cells, int columns, int rows)
    {
        TypeConverter cell = new GridPosConverter();
        BuildingGridSetting shape = new("Hut", [.. cells.Split(' ').Select(cell.ConvertFromString).Cast<GridPos>()]);
        Assert.Equal((columns, rows), (shape.GridsInX, shape.GridsInY));
    }
}
