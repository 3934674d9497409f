/*
 * Describes the reef as a field of distances, negative inside the rock and positive in the water,
 * and turns parts of it into coloured meshes. Body melts the wall and the ledges together, and
 * DistanceTo adds stones and roughness, except on sand. MeshOf hands the mesher a box for one
 * area, and Paint colours its points from the same field. ReefGarden and ReefBloom also probe
 * DistanceTo, so a change to it moves the rock and what grows on it alike.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>
/// The body of the reef: a leaning wall with terraces, caves and bulging stones, all melted into one. In cells, z towards the
/// viewer.
/// </summary>
internal sealed class ReefRock
{
    public const float HalfWidth = 10.3f;

    private const float Cell = 0.3125f;

    /// <summary>From here on the wall turns away from the viewer, so that its sides end in the deep and not in an edge.</summary>
    private const float Shoulder = 7.7f;

    /// <summary>
    /// The wall falls back with the square of the way past the shoulder: 2 cells past it lies 0.95
    /// * 4 = 3.8 deeper.
    /// </summary>
    private const float Turning = 0.95f;

    private static readonly Vector3 Rock = Tone.Hex("403d88");
    private static readonly Vector3 PaleRock = Tone.Hex("584694");
    private static readonly Vector3 BlueRock = Tone.Hex("2f4d94");
    private static readonly Vector3 Crease = Tone.Hex("23276c");
    private static readonly Vector3 PinkGrowth = Tone.Hex("c2578a");
    private static readonly Vector3 GreenGrowth = Tone.Hex("2a9a98");
    private static readonly Vector3 Sand = Tone.Hex("a87c50");
    private static readonly Vector3 PaleSand = Tone.Hex("bc9764");

    private readonly SolidMesher mesher;

    public ReefRock() => mesher = new SolidMesher(DistanceTo, Cell);

    /// <summary>
    /// The z of the bare wall, without ledges or stones. With noise at 0 and inside the shoulder, y
    /// = -10 gives 3.4 - 0.3 = 3.1.
    /// </summary>
    public static float WallAt(float x, float y) =>
        (-ReefPlan.Lean * y) + (1.2f * SolidNoise.Soft(new Vector3(x * 0.17f, y * 0.14f, 4))) - 0.3f - (Turning * PastShoulder(x, y) * PastShoulder(x, y));

    /// <summary>
    /// Below 6.7 the noise is not asked, since only a value under -0.625 could matter there. Each
    /// side reads its own noise, so the two edges differ.
    /// </summary>
    private static float PastShoulder(float x, float y) =>
        MathF.Abs(x) < Shoulder - 1 ? 0 : MathF.Max(0, MathF.Abs(x) - Shoulder - (1.6f * SolidNoise.Soft(new Vector3(x < 0 ? 3 : 8, y * 0.35f, 6))));

    /// <summary>How much a place belongs to the sand on top of a terrace: 0 to 1.</summary>
    public static float SandAt(Vector3 place)
    {
        float most = 0;
        foreach (ref readonly Ledge ledge in Near(place.Y).AsSpan())
        {
            float above = MathF.Abs(place.Y - ledge.Floor.Y);
            if (above < 0.7f)
            {
                // The strongest ledge wins, so overlapping ones do not add up. Sand is full up to
                // 0.85 of the way to the rim and gone at 1.05, and it fades with height until the
                // limit of 0.7 above.
                most = MathF.Max(most, Blend.Step(1.05f, 0.85f, ledge.FromMiddle(place)) * Blend.Step(0.7f, 0.3f, above));
            }
        }

        return most;
    }

    /// <summary>The rock of one area, from its terrace's foot to the foot of the next one above.</summary>
    public MeshData MeshOf(ReefArea area)
    {
        const float belowFloor = 2.5f;
        // This is exactly the bottom of the row above, so the boxes meet without a gap: row 1 has
        // its floor at -5.5 and its top at -3, where row 0 ends.
        float top = area.Row == 0 ? 2.5f : area.Floor.Y + ReefPlan.RowHeight - belowFloor;
        float bottom = area.Floor.Y - belowFloor - (area.Row == ReefPlan.RowCount - 1 ? 9 : 0);
        // Two narrow areas share a row and split it at x = 0; a wide one takes the full width.
        float left = area.IsWide || area.FirstColumn < 0 ? -HalfWidth : 0;
        float right = area.IsWide || area.FirstColumn > 0 ? HalfWidth : 0;
        float front = area.Floor.Z + area.Ledge.HalfDepth + 1.5f;
        return mesher.Mesh(new Bounds(new Vector3(left, bottom, -(ReefPlan.Lean * top) - 4), new Vector3(right, top, front)), Paint);
    }

    public float DistanceTo(Vector3 place)
    {
        float body = Body(place);
        // Stones and noise shift the surface by only a fraction of a cell, so far from it the
        // costly part is skipped.
        if (MathF.Abs(body) > 2.2f)
        {
            return body;
        }

        float rough = 1 - SandAt(place);
        if (rough > 0.01f)
        {
            Vector3 bent = (place * new Vector3(0.58f, 0.82f, 0.58f)) + new Vector3(SolidNoise.Soft(place * 0.53f) * 0.6f);
            (float toBorder, float stone) = SolidNoise.Boulders(bent);
            // Taking away from the distance pushes the rock outwards. Well inside a stone the
            // first term gives 0.9 * 0.33 = 0.3 of bulge, and at its border 0.9 * -0.22 = -0.2, a
            // groove.
            body -= rough * ((0.9f * (Math.Clamp(toBorder, 0, 0.55f) - 0.22f)) + (0.24f * (stone - 0.5f)));
        }

        return body - (0.28f * SolidNoise.Soft(place * 0.95f) * (0.3f + (0.7f * rough))) - (0.09f * SolidNoise.Soft(place * 2.4f));
    }

    private static float Body(Vector3 place)
    {
        // Where the wall is steep, its distance along z says too much.
        float steepness = 2 * Turning * PastShoulder(place.X, place.Y);
        // Dividing by the slope's length brings the value near the true distance: 1 cell past the
        // shoulder the steepness is 1.9, and a step of 1 along z counts as 0.43.
        float body = (place.Z - WallAt(place.X, place.Y)) * 0.92f / MathF.Sqrt(1 + (steepness * steepness));
        float crest = 0.3f + (1.5f * SolidNoise.Soft(new Vector3(place.X * 0.3f, 2, 9)));
        body = Melt.Common(body, (place.Y - crest) * 0.8f, 1.6f);
        foreach (ref readonly Ledge ledge in Near(place.Y).AsSpan())
        {
            Vector3 from = place - ledge.Floor;
            if (from.Y > 2.8f || from.Y < -ledge.Thickness - 3.5f || MathF.Abs(from.X) > ledge.HalfWidth + 3.5f)
            {
                continue;
            }

            float depth = Math.Clamp(-from.Y / ledge.Thickness, 0, 1);
            // The bracket narrows downwards: full reach at the floor, 0.76 halfway and 0.38 at the
            // foot.
            float reach = 1 - (0.62f * depth * ((0.45f * depth) + 0.55f));
            // FromMiddle counts in shares, so the smaller half extent turns the difference back
            // into cells.
            float bracket = (ledge.FromMiddle(place) - reach) * MathF.Min(ledge.HalfDepth, ledge.HalfWidth) * 0.85f;
            bracket = Melt.Common(bracket, from.Y, 0.42f);
            bracket = Melt.Common(bracket, -from.Y - ledge.Thickness, 0.8f);
            body = Melt.Union(body, bracket, 1.1f);
        }

        return body;
    }

    /// <summary>
    /// Built once, since SideLedges makes new ledges whenever it is read. Rows above and below are
    /// included because their brackets reach into this one.
    /// </summary>
    private static readonly Ledge[][] LedgesByRow =
        [.. Enumerable.Range(0, ReefPlan.RowCount).Select(row => ReefPlan.Areas.Where(area => Math.Abs(area.Row - row) <= 1)
            .SelectMany(area => area.SideLedges.Prepend(area.Ledge)).ToArray())];

    /// <summary>
    /// Row 0 covers heights from 1.5 down to -3.5, and each further row the next 5: y = -6 gives
    /// 7.5 / 5 = 1.5, so row 1. Heights beyond either end use the outermost row.
    /// </summary>
    private static Ledge[] Near(float y) =>
        LedgesByRow[Math.Clamp((int)MathF.Floor((1.5f - y) / ReefPlan.RowHeight), 0, ReefPlan.RowCount - 1)];

    private (Vector3 Color, SurfaceFinish Finish) Paint(Vector3 place, Vector3 normal)
    {
        const float reach = 0.55f;
        // On flat rock, a point 0.55 inside has the distance -0.55, so bulge is 0 and hollow is 1.
        // Edges raise bulge and get lighter; creases lower hollow and get darker.
        float bulge = (DistanceTo(place - (normal * reach)) + reach) / reach;
        float hollow = DistanceTo(place + (normal * reach)) / reach;
        Vector3 color = Tone.Mix(Rock, PaleRock, Blend.Step(-0.25f, 0.25f, SolidNoise.Soft(place * 0.23f)));
        color = Tone.Mix(color, BlueRock, 0.5f * Blend.Step(0, 0.3f, SolidNoise.Soft((place * 0.21f) + new Vector3(7))));
        color = Tone.Mix(color, color * 1.3f, 0.5f * Blend.Step(0.15f, 0.6f, bulge));
        color = Tone.Mix(color, Crease, 0.5f * Blend.Step(0.9f, 0.45f, hollow));

        float ragged = SolidNoise.Soft(place * 1.6f) * 0.25f;
        Vector3 growth = Tone.Mix(PinkGrowth, GreenGrowth, Blend.Step(-0.05f, 0.05f, SolidNoise.Soft((place * 0.25f) + new Vector3(3))));
        color = Tone.Mix(color, growth, 0.62f * Blend.Step(0.62f, 0.74f, normal.Y + ragged));

        float sand = SandAt(place) * Blend.Step(0.52f, 0.66f, normal.Y + (ragged * 0.5f));
        float ripple = 0.5f + (0.5f * MathF.Sin((place.Z * 7.4f) + (MathF.Sin(place.X * 1.8f) * 1.8f)));
        // Sand is mixed in last, so that it covers the growth that upward faces have just
        // received.
        color = Tone.Mix(color, Tone.Mix(Sand, PaleSand, ripple), sand);
        return (color, new SurfaceFinish(sand > 0.4f ? SurfaceKind.Plain : SurfaceKind.Rock, 0.12f));
    }
}
