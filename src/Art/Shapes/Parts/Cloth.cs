/*
 * Builds thin cloth out of sheets, triangles and rows of points, added to the pen's mesh at its
 * current place. Awnings and banners hang from that place, while pennants hang from a cable whose
 * curve comes from Lamps.Hanging. Cloth is seen from both sides, so banners and pennants are built
 * once for each, with opposite normals. The pen's sway is set before a point is added: what is
 * fastened gets 0, what hangs free gets more.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>What moves in the current: awnings, pennants, banners.</summary>
internal static class Cloth
{
    /// <summary>A striped awning that falls from the pen's place towards the viewer, with a hem of round tongues.</summary>
    public static void Awning(this ShapePen pen, float width, float depth, float drop, Vector3 first, Vector3 second, int stripes = 9)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.1f);
        for (int i = 0; i < stripes; i++)
        {
            Vector3 color = i % 2 == 0 ? first : second;
            // With a width of 1.8 and 9 stripes each is 0.2 wide, and the first starts at -0.9. An
            // odd number gives both outer stripes the first colour.
            float left = (-width / 2) + (width * i / stripes);
            Vector3 Roof(float u, float v)
            {
                // v is 1 at the wall and 0 at the front edge. The bulge of 0.05 is 0 at u = 0 and
                // u = 1, so neighbouring stripes meet without a gap.
                float out1 = 1 - v;
                float x = (left + (u * width / stripes)) * (1 + (0.08f * out1));
                return new Vector3(x, (-drop * MathF.Pow(out1, 1.4f)) + (0.05f * MathF.Sin(MathF.PI * u)), depth * out1);
            }

            pen.Sheet(3, 5, Roof, (_, v) => color * (0.86f + (0.22f * v)));
            pen.Sheet(1, 2, (u, v) => Roof(u, v) - new Vector3(0, 0.04f, 0.02f), (_, _) => color * 0.55f, back: true);
            pen.Sheet(5, 1, (u, v) =>
            {
                // The root of the sine makes the tongue round. As u is squeezed into 0.02 to 0.98,
                // the tongue is still 0.05 long at its sides, against 0.2 in its middle.
                float length = 0.2f * MathF.Sqrt(MathF.Max(0, MathF.Sin(MathF.PI * ((u * 0.96f) + 0.02f))));
                return Roof(u, 0) + new Vector3(0, -length * (1 - v), 0.015f);
            }, (_, v) => color * (0.88f + (0.15f * v)), both: true);
        }
    }

    /// <summary>Pennants on a line that sags between two places.</summary>
    public static void Pennants(this ShapePen pen, Vector3 from, Vector3 to, float sag, int count, ReadOnlySpan<Vector3> colors, float size = 0.24f)
    {
        pen.Cable(from, to, sag, 0.012f);
        for (int i = 0; i < count; i++)
        {
            // Each pennant fills 84 hundredths of its slot, which leaves a gap to the next.
            Vector3 left = Lamps.Hanging(from, to, sag, (i + 0.08f) / count);
            Vector3 right = Lamps.Hanging(from, to, sag, (i + 0.92f) / count);
            Vector3 tip = ((left + right) / 2) - new Vector3(0, size * 1.2f, 0);
            // Colours repeat in order; with a count above 0 there must be at least one, or the
            // remainder divides by zero.
            Vector3 color = colors[i % colors.Length];
            Vector3 front = Vector3.Normalize(Vector3.Cross(right - left, left - tip));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                using ShapePen.Finished _ = pen.With(gloss: 0.1f, sway: 0);
                int a = pen.Point(left, front * side, color);
                int b = pen.Point(right, front * side, color * 1.05f);
                // Set after the two upper corners and before the tip, so that only the tip moves
                // and the cloth stays on its cable.
                pen.Sway = 0.05f;
                pen.Triangle(a, b, pen.Point(tip, front * side, color * 0.8f));
            }
        }
    }

    /// <summary>A banner with a swallowtail that hangs from the pen's place.</summary>
    public static void Banner(this ShapePen pen, float width, float height, Vector3 color, Vector3 border)
    {
        const int columns = 4;
        const int rows = 7;
        using ShapePen.Finished _ = pen.With(gloss: 0.1f);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // JoinRows counts from here, as the mesh may hold other points already. It needs them
            // row by row, 5 to a row.
            int first = pen.Mesh.Positions.Count;
            for (int row = 0; row <= rows; row++)
            {
                float down = row / (float)rows;
                // Squared, so the top is still and the movement grows downwards: 0.015 halfway,
                // 0.06 at the foot.
                pen.Sway = 0.06f * down * down;
                for (int column = 0; column <= columns; column++)
                {
                    float across = (column / (float)columns) - 0.5f;
                    // Only the last row is lifted, by 0.16 of the height in the middle and by
                    // nothing at the corners, which cuts the swallowtail.
                    float y = -height * down + (row == rows ? height * 0.16f * (1 - MathF.Abs(across * 2)) : 0);
                    // One wave gives both the depth, by its sine, and the brightness, by its
                    // cosine, so the shading follows the folds.
                    float fold = (down * 5) + (across * 2);
                    bool isBorder = column is 0 or columns || row == 0;
                    Vector3 place = new(across * width * (1 - (0.06f * down)), y, 0.05f * MathF.Sin(fold));
                    pen.Point(place, new Vector3(0, 0.1f, side), (isBorder ? border : color) * (0.82f + (0.25f * MathF.Cos(fold))));
                }
            }

            pen.JoinRows(first, columns, rows);
        }
    }
}
