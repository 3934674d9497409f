using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Paints heaps of cloud, one below the other, each with its shadow on the water.</summary>
internal static class CloudPainter
{
    public const int Kinds = 4;

    /// <summary>A cloud's picture is so many times as wide as it is high.</summary>
    public const float Stretch = 1.75f;

    private const int Height = 160;
    private const int Width = (int)(Height * Stretch);

    private static readonly Vector3 Lit = Tone.Hex("fffdf6");
    private static readonly Vector3 Body = Tone.Hex("eef3ff");
    private static readonly Vector3 Shade = Tone.Hex("a9b9f0");
    private static readonly Vector3 Shadow = Tone.Hex("0c2068");

    /// <summary>The rows of billows from the back to the front: how wide, where they lie, and how large the largest is.</summary>
    private static readonly (float Reach, float Level, float Size)[] Rows = [(0.36f, 0.43f, 0.29f), (0.58f, 0.6f, 0.22f), (0.3f, 0.7f, 0.17f)];

    public static Picture Paint()
    {
        Picture picture = new(Width, Height * Kinds);
        for (int kind = 0; kind < Kinds; kind++)
        {
            Random chance = new(kind + 3);
            Vector3[][] rows = [.. Rows.Select((row, number) => Billows(row.Reach, row.Level, row.Size, number == 1 ? 6 : 4, chance))];
            for (int y = 0; y < Height; y++)
            {
                for (int x = 0; x < Width; x++)
                {
                    picture[x, (kind * Height) + y] = Color32.FromVector(ColorAt(new Vector2(x - (Width / 2f), y) / Height, rows));
                }
            }
        }

        return picture;
    }

    /// <summary>Circles as their middle and their radius.</summary>
    private static Vector3[] Billows(float reach, float level, float size, int count, Random chance)
    {
        float shift = (chance.NextSingle() - 0.5f) * (0.7f - reach);
        return [.. Enumerable.Range(0, count).Select(number =>
        {
            float across = (2f * number / (count - 1)) - 1;
            float radius = size * (1 - (0.45f * across * across)) * (0.72f + (0.5f * chance.NextSingle()));
            return new Vector3(shift + (across * reach), level + (size * 0.6f) - (radius * 0.9f), radius);
        })];
    }

    /// <summary>Each row is one shape with a bright crest and a shaded foot, so that no single ball stands out.</summary>
    private static Vector4 ColorAt(Vector2 place, Vector3[][] rows)
    {
        float alpha = 0.32f * Blend.Step(1, 0.6f, ((place - new Vector2(0.05f, 0.83f)) / new Vector2(0.8f, 0.16f)).Length());
        Vector3 color = Shadow * alpha;
        for (int row = 0; row < rows.Length; row++)
        {
            float cover = Blend.Step(0.006f, -0.006f, Outside(place, rows[row]));
            float crest = Blend.Step(-0.012f, 0.012f, Outside(place + (new Vector2(-0.2f, -0.42f) * Rows[row].Size), rows[row]));
            Vector3 tone = Tone.Mix(Body, Shade, Blend.Step(-0.9f, 1, (place.Y - Rows[row].Level) / Rows[row].Size) * (row == rows.Length - 1 ? 0.7f : 1));
            color = Vector3.Lerp(color, Tone.Mix(tone, Lit, crest * Blend.Step(Rows[row].Level + 0.12f, Rows[row].Level - 0.06f, place.Y)), cover);
            alpha = float.Lerp(alpha, 1, cover);
        }

        return new Vector4(alpha > 0 ? color / alpha : Body, alpha);
    }

    private static float Outside(Vector2 place, Vector3[] billows)
    {
        float sum = 0;
        foreach (Vector3 billow in billows)
        {
            sum += MathF.Exp(-70 * (Vector2.Distance(place, new Vector2(billow.X, billow.Y)) - billow.Z));
        }

        return -MathF.Log(sum + 1e-30f) / 70;
    }
}
