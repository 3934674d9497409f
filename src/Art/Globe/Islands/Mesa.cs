using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A table of rock with turf on top. Islands are put together of several.</summary>
/// <param name="Middle">On the island's chart: x to the east, y to the south.</param>
internal readonly record struct Mesa(Vector2 Middle, float Radius, float Height, float Seed)
{
    private const float Lip = 0.09f;

    private int Sides => 14 + (int)(Radius * 19);

    /// <summary>A place on the way from the middle, share 0, to the edge, share 1.</summary>
    /// <param name="turn">0 to 1, from the south through the east.</param>
    public Vector2 At(float turn, float share = 1)
    {
        (float sin, float cos) = MathF.SinCos(turn * MathF.Tau);
        float bays = (0.34f * SolidNoise.Soft(new Vector3(sin, cos, Seed))) + (0.2f * SolidNoise.Soft(new Vector3(sin * 2.4f, cos * 2.4f, Seed + 5)));
        return Middle + (new Vector2(sin, cos) * Radius * (1 + bays) * share);
    }

    public bool Holds(Vector2 place)
    {
        Vector2 way = place - Middle;
        return way.Length() < Vector2.Distance(At(MathF.Atan2(way.X, way.Y) / MathF.Tau), Middle);
    }

    public void Draw(ShapePen pen, Vector3 turf, Vector3 rock)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.05f);
        DrawTurf(pen, turf);
        DrawCliff(pen, rock);
    }

    /// <summary>Sand around its foot, for an island that is shown without its sea.</summary>
    public void DrawBeach(ShapePen pen, Vector3 sand)
    {
        Mesa mesa = this;
        pen.Sheet(Sides, 3, Place, (_, _) => sand, back: true);

        Vector3 Place(float u, float v) => mesa.Point(u, v < 0.1f ? -mesa.Radius : 0.12f + (0.3f * v), v > 0.9f ? -0.12f : 0.02f * mesa.Height);
    }

    /// <param name="beyond">How far outside the edge.</param>
    private Vector3 Point(float turn, float beyond, float height)
    {
        Vector2 place = At(turn, 1 + (beyond / Radius));
        return new Vector3(place.X, height, place.Y);
    }

    private void DrawTurf(ShapePen pen, Vector3 turf)
    {
        int rings = 2 + (int)(Radius * 5);
        int first = pen.Mesh.Positions.Count;
        for (int ring = 0; ring <= rings + 2; ring++)
        {
            for (int side = 0; side <= Sides; side++)
            {
                // The last two rings roll over the edge and hang down in scallops.
                float turn = side / (float)Sides;
                int over = Math.Max(0, ring - rings);
                float drop = over switch { 0 => 0, 1 => Lip * 0.45f, _ => Lip * (side % Sides % 2 == 0 ? 1.7f : 1.1f) };
                Vector3 place = Point(turn, over > 0 ? 0.05f : (Radius - 0.03f) * ring / rings - Radius, Height - drop);
                Vector3 outward = new(MathF.Sin(turn * MathF.Tau), 0, MathF.Cos(turn * MathF.Tau));
                float patch = Blend.Step(-0.05f, 0.15f, SolidNoise.Soft((place * 1.1f) + new Vector3(Seed)));
                Vector3 color = turf * Tone.Mix(new Vector3(0.84f, 0.9f, 0.94f), new Vector3(1.04f, 1, 0.92f), ring == rings ? 1.2f : patch);
                pen.Point(place, Vector3.UnitY + (outward * over), over == 2 ? color * 0.72f : color);
            }
        }

        pen.JoinRows(first, Sides, rings + 2);
    }

    /// <summary>Columns with flat faces, each standing out as far as it likes.</summary>
    private void DrawCliff(ShapePen pen, Vector3 rock)
    {
        int columns = Sides * 2 / 3;
        float[] juts = [.. Enumerable.Range(0, columns).Select(column => pen.Between(0, 0.07f) + (column % 2 * 0.07f))];
        for (int column = 0; column < columns; column++)
        {
            (float left, float right) = (column / (float)columns, (column + 1f) / columns);
            (float from, float to) = (juts[column], juts[(column + 1) % columns]);
            Vector3[] corners =
            [
                Point(left, from + 0.03f, -0.1f), Point(right, to + 0.03f, -0.1f),
                Point(right, (to / 2) - 0.06f, Height - 0.04f), Point(left, (from / 2) - 0.06f, Height - 0.04f),
            ];
            Vector3 normal = Vector3.Cross(corners[1] - corners[0], corners[3] - corners[0]);
            Vector3 color = pen.Varied(rock, 0.1f);
            pen.Quad(
                pen.Point(corners[0], normal, color * 0.9f), pen.Point(corners[1], normal, color * 0.9f),
                pen.Point(corners[2], normal, color * 1.3f), pen.Point(corners[3], normal, color * 1.3f));
        }
    }
}
