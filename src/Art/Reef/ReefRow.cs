using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>
/// Shapes and lights one row of terraces, on whatever thread asks. Shapes are kept for the whole run of the program: they never
/// change.
/// </summary>
internal static class ReefRow
{
    public static readonly Vector3 TowardsSun = new(-0.5f, 0.75f, 0.62f);

    private static readonly ReefRock Rock = new();

    private static readonly Lazy<ReefPiece>[] Pieces =
        [.. ReefPlan.Areas.Select(area => new Lazy<ReefPiece>(() => ReefPiece.Make(area, Rock)))];

    /// <summary>Makes the shapes of all rows that are seen when so many areas are open.</summary>
    public static void Shape(int openAreas)
    {
        foreach (int row in ReefPlan.RowsSeen(openAreas))
        {
            foreach (ReefArea area in ReefPlan.Areas.Where(area => area.Row == row))
            {
                _ = Pieces[area.Id - 1].Value;
            }
        }
    }

    /// <summary>The row's pieces as they look under the lamps and in the shadows of these buildings.</summary>
    public static IReadOnlyList<ReefPiece> Light(int row, IEnumerable<BuildingSpot> buildings)
    {
        // The sun comes from above: two rows up still throw shadows.
        ReefPiece[] around = Task.WhenAll(ReefPlan.Areas.Where(area => area.Row >= row - 2 && area.Row <= row + 1)
            .Select(static area => PatientThreads.Awaited.StartNew(() => Pieces[area.Id - 1].Value))).Result;
        ReefPiece[] own = [.. around.Where(piece => piece.Area.Row == row)];
        Bounds lit = own.Aggregate(Bounds.Empty, (box, piece) => box.Union(piece.Shape.ComputeBounds())).Grown(0.4f);
        LightBaker baker = new(lit with { Max = lit.Max + new Vector3(0, 6, 0) }, TowardsSun);
        foreach (ReefPiece piece in around)
        {
            baker.AddCaster(piece.Shape);
            baker.Lamps.AddRange(piece.Lamps.Select(lamp => lamp.Light));
        }

        foreach (BuildingSpot spot in buildings)
        {
            if (BuildingCatalog.Find(spot.VisualId) is { } look && Math.Abs((-spot.Y / ReefPlan.RowHeight) - row) <= 1)
            {
                AddBuilding(baker, BuildingModel.Of(look), spot);
            }
        }

        return [.. own.Select(piece =>
        {
            MeshData shape = new();
            shape.Append(piece.Shape, Matrix4x4.Identity);
            baker.Bake(shape);
            return piece with { Shape = shape };
        })];
    }

    private static void AddBuilding(LightBaker baker, BuildingModel model, BuildingSpot spot)
    {
        Vector3 place = ReefPlan.PlaceOf(spot.X, spot.Y) / ReefPlan.CellSize;

        // From the object's space, turned to face the viewer, back into cells with z towards the viewer.
        Matrix4x4 toReef = Matrix4x4.CreateScale(-1 / ReefPlan.CellSize, 1 / ReefPlan.CellSize, 1 / ReefPlan.CellSize)
            * Matrix4x4.CreateTranslation(place.X, place.Y, -place.Z);
        MeshData body = new();
        body.Append(model.Body, toReef);
        baker.AddCaster(body);
        baker.Lamps.AddRange(model.Lamps.Select(lamp =>
            new BakedLamp(Vector3.Transform(lamp.Position, toReef), lamp.Color, lamp.Reach / ReefPlan.CellSize)));
    }
}
