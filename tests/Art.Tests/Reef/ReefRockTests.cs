using System.Numerics;
using Vantor;

namespace ZOLT.Art.Tests.Reef;

public sealed class ReefRockTests
{
    private readonly ReefRock rock = new();

    /// <summary>Pieces are meshed alone and on several threads: a wrong seam or a turned triangle lets the water shine through.</summary>
    [Fact]
    public void PiecesJoinWithoutHoles()
    {
        MeshData[] pieces = [.. ReefPlan.Areas.Where(area => area.Row <= 2).Select(rock.MeshOf)];
        Bounds all = pieces.Aggregate(Bounds.Empty, (box, piece) => box.Union(piece.ComputeBounds()));
        Dictionary<(Vector3, Vector3), int> edges = [];
        foreach (MeshData piece in pieces)
        {
            Vector3[] points = [.. piece.Positions.Select(place => Vector3.Round(place * 5000))];
            for (int i = 0; i < piece.Indices.Count; i++)
            {
                (Vector3 from, Vector3 to) = (points[piece.Indices[i]], points[piece.Indices[i % 3 == 2 ? i - 2 : i + 1]]);
                edges[(from, to)] = edges.GetValueOrDefault((from, to)) + 1;
            }
        }

        // Every edge is walked once in each direction, but for the outer border. The reef has no back, where nobody looks.
        Vector3[] open = [.. edges.Where(edge => edge.Value != edges.GetValueOrDefault((edge.Key.Item2, edge.Key.Item1)))
            .Select(edge => edge.Key.Item1 / 5000).Where(place => !IsOnBorder(place))];
        Assert.True(open.Length == 0, $"{open.Length} open edges, at {string.Join(", ", open.Take(5))}");

        bool IsOnBorder(Vector3 place) =>
            place.X < all.Min.X + 0.7f || place.X > all.Max.X - 0.7f || place.Y < all.Min.Y + 0.7f || place.Y > all.Max.Y - 0.7f
                || place.Z < (-ReefPlan.Lean * place.Y) - 3.3f;
    }

    /// <summary>Buildings are put on the grid, not on the rock: both must agree everywhere.</summary>
    [Fact]
    public void SandLiesUnderEveryCell()
    {
        List<string> faults = [];
        foreach (ReefArea area in ReefPlan.Areas)
        {
            for (int x = area.FirstColumn; x < area.FirstColumn + area.Columns; x++)
            {
                Vector3 foot = ReefPlan.PlaceOf(x, area.FirstRow) / ReefPlan.CellSize * new Vector3(1, 1, -1) - new Vector3(0, 0.5f, 0);
                if (rock.DistanceTo(foot + new Vector3(0, 0.25f, 0)) < 0 || rock.DistanceTo(foot - new Vector3(0, 0.3f, 0)) > 0)
                {
                    faults.Add($"area {area.Id}, column {x}");
                }
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
