using System.Numerics;
using Vantor;

namespace ZOLT.Art.Tests.Shapes;

public sealed class SolidMesherTests
{
    /// <summary>A gap as narrow as the mesher's cells has square corners: between rocks it looks like a missing piece.</summary>
    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(1.2f, true)]
    [InlineData(3, false)]
    public void NarrowGapsInAThinWallAreFilled(float width, bool isFilled)
    {
        SolidMesher mesher = new(place => MathF.Max(MathF.Abs(place.Z) - 0.5f, (width / 2) - MathF.Abs(place.X)), 0.5f, closesChinks: true);
        MeshData wall = mesher.Mesh(new Bounds(new Vector3(-4), new Vector3(4)), static (_, _) => (Vector3.One, default));
        bool isCovered = wall.Indices.Chunk(3).Any(corners => corners.Min(X) < 0.01f && corners.Max(X) > 0.01f);
        Assert.Equal(isFilled, isCovered);

        float X(int corner) => wall.Positions[corner].X;
    }
}
