using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>
/// Darkens what the player has not opened yet: colours fade into deep blue, lamps are out. The border is soft, so that open and
/// closed terraces stay one reef.
/// </summary>
internal static class ClosedWater
{
    private const float Border = 1.1f;

    public static readonly Vector3 Deep = Tone.Hex("2a3f8f");

    public static void Darken(MeshData shape, ReefArea area, int openAreas)
    {
        ReefArea[] open = [.. ReefPlan.Areas.Where(other => other.Id <= openAreas && Math.Abs(other.Row - area.Row) <= 1)];
        if (open.Contains(area) && ReefPlan.Areas.All(other => other.Id <= openAreas || Math.Abs(other.Row - area.Row) > 1))
        {
            return;
        }

        for (int i = 0; i < shape.Positions.Count; i++)
        {
            float closed = open.Length == 0 ? 1 : Blend.Step(0, Border, open.Min(other => DistanceTo(other, shape.Positions[i])));
            if (closed > 0)
            {
                Vector3 color = shape.Colors[i].ToVector3();
                float grey = Vector3.Dot(color, new Vector3(0.3f, 0.59f, 0.11f));
                Vector3 faded = Vector3.Lerp(Deep, Vector3.Lerp(color, new Vector3(grey), 0.55f) * new Vector3(0.65f, 0.75f, 1), 0.55f);
                shape.Colors[i] = Color32.FromVector(Vector3.Lerp(color, faded, closed));
                shape.Finishes[i] = shape.Finishes[i] with { Glow = shape.Finishes[i].Glow * (1 - closed) };
                shape.Light[i] = shape.Light[i] with { Lamps = shape.Light[i].Lamps * (1 - closed) };
            }
        }
    }

    /// <summary>How far a place lies outside the space that opens with an area.</summary>
    private static float DistanceTo(ReefArea area, Vector3 place)
    {
        float above = place.Y - (area.Floor.Y + ReefPlan.RowHeight - 2.6f);
        float below = area.Floor.Y - 2.2f - place.Y;
        float aside = area.IsWide ? 0 : -MathF.Sign(area.Floor.X) * place.X;
        return MathF.Max(aside, MathF.Max(area.Row == 0 ? 0 : above, below));
    }
}
