using System.Numerics;

namespace ZOLT.Art.Sharks;

/// <summary>Two species and how much of their outlines, seen from the side, they share.</summary>
/// <param name="Overlap">0 nothing, 1 all.</param>
public sealed record OutlinePair(string First, string Second, float Overlap, bool SharesPattern);

/// <summary>Finds species that could be taken for each other.</summary>
public static class SharkOutlines
{
    private const int Width = 160;
    private const int Height = 90;

    /// <summary>The pairs whose outlines overlap most when both are drawn at the same length, most alike first.</summary>
    public static IReadOnlyList<OutlinePair> MostAlike(IReadOnlyList<SharkRecipe> species, int count)
    {
        bool[][] outlines = new bool[species.Count][];
        Parallel.For(0, species.Count, i => outlines[i] = Draw(species[i]));
        return [.. Enumerable.Range(0, species.Count)
            .SelectMany(first => Enumerable.Range(first + 1, species.Count - first - 1).Select(second => new OutlinePair(
                species[first].Name, species[second].Name, Overlap(outlines[first], outlines[second]),
                species[first].Skin.Pattern == species[second].Skin.Pattern)))
            .OrderByDescending(static pair => pair.Overlap).ThenBy(static pair => pair.First, StringComparer.Ordinal).Take(count)];
    }

    private static float Overlap(bool[] first, bool[] second)
    {
        int both = 0;
        int any = 0;
        for (int i = 0; i < first.Length; i++)
        {
            both += first[i] && second[i] ? 1 : 0;
            any += first[i] || second[i] ? 1 : 0;
        }

        return both / (float)any;
    }

    private static bool[] Draw(SharkRecipe recipe)
    {
        SharkClay clay = SharkSculptor.Build(recipe, SharkDetail.Village);
        Matrix4x4 fromSide = Matrix4x4.CreateRotationY(MathF.PI / 2);
        Vector3[] places = [.. clay.Mesh.Positions.Select(place => Vector3.Transform(place, fromSide))];
        Framing frame = Framing.Around(places);
        float scale = Width * 0.98f / frame.Width;
        PortraitCanvas canvas = new(Width, Height);
        canvas.Draw(
            [.. places.Select(place => new Vector3((Width * 0.5f) + ((place.X - frame.X) * scale), (Height * 0.5f) - (place.Y * scale), place.Z))],
            clay.Mesh.Indices);
        return canvas.Covered();
    }
}
