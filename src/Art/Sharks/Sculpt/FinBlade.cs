using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>A fin as a thin wing: swept back, hollow behind, with a root that grows out of the body.</summary>
internal sealed class FinBlade(SharkClay clay)
{
    public required FinForm Form { get; init; }

    public required SkinField Field { get; init; }

    /// <summary>A place in the body below each point of the root, 0 at its front, 1 at its rear.</summary>
    public required Func<float, Vector3> Root { get; init; }

    /// <summary>From the root to the tip.</summary>
    public required Vector3 Outward { get; init; }

    /// <summary>Out of the blade's upper face.</summary>
    public required Vector3 Face { get; init; }

    /// <summary>How a point follows the joints: its station, and 0 at the root, 1 at the tip.</summary>
    public required Func<float, float, JointWeights> Joints { get; init; }

    /// <summary>Paired fins carry a wide shoulder in front.</summary>
    public bool IsPaired { get; init; }

    /// <summary>Bends the leading edge: 1 is straight.</summary>
    public float Bow { get; init; } = 1.3f;

    public float RootShade { get; init; } = 0.72f;

    public void Build()
    {
        int along = clay.Detail.FinAlong;
        int across = clay.Detail.FinAcross;
        int around = across * 2;
        Vector3[,] places = new Vector3[along + 1, around + 1];
        for (int i = 0; i <= along; i++)
        {
            float way = Way(i, along);
            for (int j = 0; j <= around; j++)
            {
                places[i, j] = PlaceAt(way, (j * 2f / around) - 1);
            }
        }

        int first = clay.Mesh.Positions.Count;
        for (int i = 0; i <= along; i++)
        {
            float way = Way(i, along);
            for (int j = 0; j <= around; j++)
            {
                float chord = (j * 2f / around) - 1;
                Vector3 place = places[i, j];
                float station = BodySurface.Origin - place.Z;
                clay.Add(
                    place, NormalAt(places, i, j, way, chord), SkinLayout.Field(Field, Fullness(MathF.Abs(chord)), way),
                    Joints(station, way), Finish.Fin with { Openness = float.Lerp(RootShade, 1, Blend.Step(IsPaired ? 0.12f : 0, 0.34f, way)) });
            }
        }

        clay.Sheet(first, along, around);
    }

    /// <summary>More faces at the root, which flows into the body, and at the round tip.</summary>
    private static float Way(int step, int steps)
    {
        float even = step / (float)steps;
        return float.Lerp(even, 0.5f - (0.5f * MathF.Cos(MathF.PI * even)), 0.75f);
    }

    /// <summary>More faces near the leading edge, which is round.</summary>
    private static float Fullness(float chord) => (chord * chord * (2 - chord) * 0.5f) + (chord * 0.5f);

    /// <param name="way">From root to tip.</param>
    /// <param name="edge">-1 at the rear edge, over the lower face to the leading edge at 0, over the upper one to 1.</param>
    private Vector3 PlaceAt(float way, float edge)
    {
        float back = Fullness(MathF.Abs(edge));
        float side = edge < 0 ? -1 : 1;
        float length = Form.Base * (((1 - way) * (1 - (Form.Hollow * MathF.Sin(MathF.PI * MathF.Pow(way, 0.75f))))) + (Form.Tip * way));
        length += Form.RearTip * Shaping.Bump(0.06f, 0.07f, way);
        float rounding = way > Form.Round ? MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow((way - Form.Round) / (1 - Form.Round), 2))) : 1;
        float front = (Form.Sweep * Form.Height * MathF.Pow(way, Bow)) + (length * (1 - rounding) * 0.55f) - (0.07f * Form.Base * MathF.Exp(-way / 0.06f));
        length *= rounding;

        float wing = 2.3f * MathF.Sqrt(back) * (1 - back) * (1 - (0.35f * back));
        float rootBulge = Form.Thickness * 0.75f * MathF.Exp(-way / 0.07f)
            * MathF.Pow(MathF.Sin(MathF.PI * Math.Clamp((back * 0.9f) + 0.08f, 0, 1)), 0.7f) * MathF.Min(1, back * 6);
        float thickness = (Form.Thickness * (1 - (0.72f * way)) * wing * (IsPaired ? float.Lerp(0.45f, 1, Blend.Step(0.12f, 0.5f, way)) : 1)) + rootBulge;
        thickness *= MathF.Abs(edge) is 0 or 1 ? 0 : (rounding * 0.7f) + 0.3f;

        float alongRoot = Math.Clamp((back * float.Lerp(1, 0.2f, way)) + (0.4f * way), 0, 1);
        Vector3 root = Vector3.Lerp(Root(alongRoot), Root(0.5f), Blend.Step(0, 0.8f, way) * 0.5f);
        Vector3 place = new Vector3(root.X, root.Y, Root(0).Z - front - (back * length)) + (Outward * (Form.Height * way)) + (Face * (side * thickness));
        if (IsPaired)
        {
            // Twisted like a propeller blade, and flared where it leaves the body.
            place += Face * ((0.45f - back) * length * 0.3f * Blend.Step(0, 0.35f, way));
            float flare = MathF.Exp(-MathF.Max(way - 0.12f, 0) / 0.11f) * Blend.Step(0.02f, 0.11f, way);
            place.Z += 0.42f * Form.Base * flare * (1 - back) * (1 - back);
        }

        return place;
    }

    private Vector3 NormalAt(Vector3[,] places, int i, int j, float way, float edge)
    {
        (int lastRow, int lastColumn) = (places.GetUpperBound(0), places.GetUpperBound(1));
        int row = Math.Min(i, lastRow - 1);
        Vector3 along = places[Math.Min(lastRow, i + 1), j] - places[Math.Max(0, i - 1), j];
        Vector3 across = places[row, Math.Min(lastColumn, j + 1)] - places[row, Math.Max(0, j - 1)];
        Vector3 outside = edge == 0 ? Vector3.UnitZ : Face * MathF.Sign(edge);
        Vector3 normal = Vector3.Cross(along, across);
        normal = Shaping.Unit(Vector3.Dot(normal, outside) < 0 ? -normal : normal);

        // At the root the light flows on from the body.
        float rooted = IsPaired ? 0.8f * Shaping.Bump(0.12f, 0.1f, way) : MathF.Exp(-way / 0.1f);
        return Vector3.Lerp(normal, (Outward * 0.9f) + (outside * 0.35f), rooted * 0.8f);
    }
}
