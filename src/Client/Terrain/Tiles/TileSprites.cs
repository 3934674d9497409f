/*
 * Gives each paving name one material, painted in code on first request and then kept. Of looks in
 * the cache; on a miss Paint fills a picture pixel by pixel and asks Inside how far each pixel
 * lies from the borders that the name spells out.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Paints paving by its name.</summary>
/// <remarks>"LT" has borders at the left and the top, "LT_n" a notch in that corner; "RT_LB" goes on through these two corners only.</remarks>
public sealed class TileSprites(GameEngine engine)
{
    private const int Pixels = 96;
    private const float Rounding = 0.3f;
    private const float Inset = 0.08f;

    private static readonly Vector3 Stone = Color32.FromHex("dbb274").ToVector3();
    private static readonly Vector3 Kerb = Color32.FromHex("8f8aa8").ToVector3();

    /// <summary>
    /// Keyed by the exact name, so tiles that ask for the same name share one material; nothing is
    /// removed.
    /// </summary>
    private readonly Dictionary<string, Material> known = [];

    public Material Of(string name)
    {
        if (!known.TryGetValue(name, out Material? material))
        {
            engine.Log.Debug($"The tile \"{name}\" is painted.");
            known.Add(name, material = new Material(Shaders.Picture, name));
            material.Values.SetTexture("picture", new PictureTexture(Paint(name), smallerCopies: true));
        }

        return material;
    }

    private static Picture Paint(string name)
    {
        Picture picture = new(Pixels, Pixels);
        for (int i = 0; i < picture.Pixels.Length; i++)
        {
            Vector2 place = new Vector2((i % Pixels) + 0.5f, (i / Pixels) + 0.5f) / Pixels;
            float inside = Inside(name, place) - Inset;
            (float toJoint, float stone) = TilingNoise.Cells(place, 4, 4, 3);
            Vector3 color = (inside < 0.08f ? Kerb : Stone) * (0.85f + (0.2f * stone)) * Blend.Lerp(0.65f, 1, toJoint * 9);
            // Colour and alpha are scaled together. Inside is a share of the picture, so times
            // Pixels the edge fades over one pixel, and at zero or below the pixel is empty.
            picture.Pixels[i] = Color32.FromVector(new Vector4(color, 1) * Math.Clamp(inside * Pixels, 0, 1));
        }

        return picture;
    }

    /// <summary>How far a place of the picture lies from the nearest border.</summary>
    private static float Inside(string name, Vector2 place)
    {
        if (name.Contains('_'))
        {
            // "RT_LB" lists the two corners it lacks; "LT_n" yields just "LT".
            string[] notches = name switch { "RT_LB" => ["RB", "LT"], "RB_LT" => ["RT", "LB"], _ => [name[..2]] };
            return notches.Min(corner => Distances(corner).Length());
        }

        // Rounds the corner where two borders meet. With "LT", (0.1, 0.5) gives 0.3 - 0.2 = 0.1,
        // while (0, 0) gives about -0.12, outside the paving. Without near borders the result
        // stays at 0.3.
        return Rounding - Vector2.Max(new Vector2(Rounding) - Distances(name), Vector2.Zero).Length();

        // An axis without a border counts as 1, too far off to matter.
        Vector2 Distances(string sides) => new(
            MathF.Min(sides.Contains('L') ? place.X : 1, sides.Contains('R') ? 1 - place.X : 1),
            MathF.Min(sides.Contains('T') ? place.Y : 1, sides.Contains('B') ? 1 - place.Y : 1));
    }
}
