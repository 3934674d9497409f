using System.Numerics;

namespace ZOLT.Art;

/// <summary>Shapes that chests are made of. An outline is the side view: points of (z, y), counted from the viewer over the top to the back.</summary>
internal static class ChestPen
{
    /// <summary>Below this cosine two faces meet in an edge.</summary>
    private const float SharpTurn = 0.8f;

    /// <summary>Above this cosine a face is not rounded.</summary>
    private const float Plain = 0.998f;

    private const float PlainGloss = 0.15f;

    /// <summary>A half circle, flattened to a height; few parts make it angular.</summary>
    public static Vector2[] Vault(float depth, float height, int parts = 14) =>
        [.. Enumerable.Range(0, parts + 1).Select(i => MathF.PI * i / parts).Select(angle => new Vector2(MathF.Cos(angle) * depth, MathF.Sin(angle) * height))];

    /// <summary>An outline moved outwards.</summary>
    public static Vector2[] Grown(Vector2[] outline, float by) => [.. outline.Select((point, i) =>
    {
        Vector2 before = Outwards(outline, Math.Max(i - 1, 0));
        Vector2 after = Outwards(outline, Math.Min(i, outline.Length - 2));
        return point + ((before + after) * (by / (1 + Vector2.Dot(before, after))));
    })];

    /// <summary>Draws an outline out to both sides.</summary>
    /// <param name="width">By height: what leans in or out changes it.</param>
    /// <param name="color">By the number of the face, and 0 at its lower edge to 1 at its upper one.</param>
    /// <param name="inside">Shows the hollow side instead.</param>
    /// <param name="closed">At its ends.</param>
    public static void Extrude(
        this ShapePen pen, Vector2[] outline, Func<float, float> width, Func<int, int, Vector3>? color = null, bool inside = false, bool closed = true)
    {
        int last = outline.Length - 2;
        float side = inside ? -1 : 1;
        for (int i = 0; i <= last; i++)
        {
            Vector2 normal = Outwards(outline, i);
            Vector2 from = Softened(outline, normal, i - 1);
            Vector2 to = Softened(outline, normal, i + 1);

            // A plain face would mirror the sun all over.
            using ShapePen.Finished finish = pen.With(gloss: Vector2.Dot(from, to) > Plain ? pen.Gloss * PlainGloss : pen.Gloss);
            bool rises = outline[i + 1].Y > outline[i].Y;
            Vector3? start = color?.Invoke(i, rises ? 0 : 1);
            Vector3? end = color?.Invoke(i, rises ? 1 : 0);
            int first = pen.Point(At(outline[i], -1), Facing(from), start);
            pen.Point(At(outline[i], 1), Facing(from), start);
            pen.Point(At(outline[i + 1], -1), Facing(to), end);
            pen.Point(At(outline[i + 1], 1), Facing(to), end);
            pen.JoinRows(first, 1, 1);
        }

        if (!closed)
        {
            return;
        }

        float middle = outline.Average(static point => point.Y);
        float low = outline.Min(static point => point.Y);
        float high = outline.Max(static point => point.Y);
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            float slope = (width(middle + 0.05f) - width(middle - 0.05f)) / 0.2f;
            Vector3 normal = new(end * side, -slope * side, 0);
            int hub = pen.Point(At(new Vector2(0, middle), end), normal, ToneAt(middle));
            int first = hub + 1;
            Array.ForEach(outline, point => pen.Point(At(point, end), normal, ToneAt(point.Y)));
            for (int i = 0; i <= last; i++)
            {
                pen.Triangle(hub, first + i, first + i + 1);
            }

            pen.Triangle(hub, first + last + 1, first);
        }

        Vector3? ToneAt(float height) =>
            color is null ? null : Tone.Mix(color(0, 0), color(0, 1), (height - low) / MathF.Max(high - low, 0.01f)) * 0.92f;

        Vector3 At(Vector2 point, int end) => new(end * width(point.Y) / 2, point.Y, point.X);

        Vector3 Facing(Vector2 normal) => new Vector3(0, normal.Y, normal.X) * side;
    }

    /// <summary>Bands around an outline that lie on it.</summary>
    public static void Bands(this ShapePen pen, Vector2[] outline, Vector3 metal, float width, params ReadOnlySpan<float> places)
    {
        Vector2[] raised = Grown(outline, 0.035f);
        using ShapePen.Finished _ = pen.With(metal, gloss: 0.9f);
        foreach (float x in places)
        {
            using (pen.At(x, 0, 0))
            {
                pen.Extrude(raised, _ => width, closed: false);
            }
        }
    }

    /// <summary>A frame around the mouth of a lid or a box, on the pen's place.</summary>
    public static void Rim(this ShapePen pen, float width, float depth, Vector3 metal, float height = 0.1f)
    {
        const float strength = 0.09f;
        using ShapePen.Finished _ = pen.With(metal, gloss: 0.9f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(0, 0, side * (depth - (strength * 0.3f))))
            {
                pen.Box(width + strength, height, strength, 0.02f, 1.35f);
            }

            using (pen.At(side * ((width / 2) - (strength * 0.3f)), 0, 0))
            {
                pen.Box(strength, height, (depth * 2) + strength, 0.02f, 1.35f);
            }
        }
    }

    /// <summary>A round plate that faces the viewer.</summary>
    public static void Plate(this ShapePen pen, float radius, Vector3 color, float thickness = 0.06f, int sides = 24)
    {
        using ShapePen.Moved _ = pen.At(0, 0, 0, turnX: 90);
        using ShapePen.Finished finish = pen.With(color, gloss: 0.9f);
        pen.Turned([new(radius, 0), new(radius, thickness * 0.6f), new(radius * 0.86f, thickness), new(0, thickness)], sides, edges: true);
    }

    /// <summary>A cut stone that stands on the pen's place.</summary>
    public static void Gem(this ShapePen pen, float radius, float height, Vector3 color, int sides = 6, float glow = 0.35f)
    {
        using ShapePen.Finished _ = pen.With(color, gloss: 1, glow: glow);
        int first = pen.Mesh.Positions.Count;
        pen.Turned([new(radius * 0.8f, 0), new(radius, height * 0.25f), new(radius * 0.82f, height * 0.7f), new(0, height)], sides, edges: true);
        for (int i = first; i < pen.Mesh.Positions.Count; i++)
        {
            float facet = 0.78f + (0.34f * ((i - first) % (sides + 1) % 3) / 2f);
            pen.Mesh.Colors[i] = Vantor.Color32.FromVector(pen.Mesh.Colors[i].ToVector3() * facet);
        }
    }

    private static Vector2 Outwards(Vector2[] outline, int face)
    {
        Vector2 way = outline[face + 1] - outline[face];
        return Vector2.Normalize(new Vector2(way.Y, -way.X));
    }

    private static Vector2 Softened(Vector2[] outline, Vector2 normal, int neighbour)
    {
        if (neighbour < 0 || neighbour > outline.Length - 2)
        {
            return normal;
        }

        Vector2 other = Outwards(outline, neighbour);
        return Vector2.Dot(normal, other) > SharpTurn ? Vector2.Normalize(normal + other) : normal;
    }
}
