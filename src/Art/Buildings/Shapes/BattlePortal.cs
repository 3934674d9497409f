/*
 * Draws an upright ring of twelve stones, each with a tooth pointing inwards, around a funnel of
 * water that turns as a part of its own. Stones and light go into the sketch's body. Funnel gives
 * the shape of the water and Spiral its colours, both over the same two shares: round the circle
 * and outwards from its centre.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A ring of stones and teeth round a whirlpool: the way to the arena's seas. Its middle is the origin.</summary>
internal static class BattlePortal
{
    private const float Radius = 0.82f;
    private const int Stones = 12;

    public static void Draw(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        Vector3 middle = new(0, 0.5f, 0);
        for (int i = 0; i < Stones; i++)
        {
            using ShapePen.Moved _ = pen.At(middle, turnZ: 360f * i / Stones);
            using (pen.At(0, Radius, 0))
            using (pen.With(pen.Varied(i % 3 == 0 ? Palette.Brass : Palette.Stone)))
            {
                pen.Box(0.44f, 0.26f, 0.5f, 0.06f, 1.3f);
            }

            // Still inside the stone's turn, so the tooth points at the middle from wherever its
            // stone stands.
            using (pen.With(Palette.Bone, gloss: 0.5f))
            {
                pen.Tube([new(0, Radius - 0.08f, 0.16f), new(0, Radius - 0.2f, 0.2f), new(0, Radius - 0.33f, 0.18f)], share => 0.085f * (1 - share), 5);
            }
        }

        ShapePen whirl = sketch.Part("Whirlpool", PartMotion.Whirl, middle);
        using (whirl.With(glow: 0.9f))
        {
            whirl.Sheet(36, 6, Funnel, Spiral, both: true);
        }

        pen.Light(middle + new Vector3(0, 0, 0.4f), Palette.TealLight, 1.4f, 0.7f);
    }

    /// <summary>
    /// The centre lies 0.15 behind the rim, and the angle grows by 2.2 radians on the way out,
    /// which bends straight spokes into arms.
    /// </summary>
    private static Vector3 Funnel(float round, float outwards)
    {
        (float sin, float cos) = MathF.SinCos((round * MathF.Tau) + (outwards * 2.2f));
        return new Vector3(cos * outwards * Radius, sin * outwards * Radius, 0.15f * (outwards - 1));
    }

    /// <summary>
    /// Three waves per round make three bright arms, bent by Funnel's twist; the centre fades to
    /// pale foam.
    /// </summary>
    private static Vector3 Spiral(float round, float outwards) => Tone.Mix(
        Tone.Mix(Tone.Hex("123a92"), Tone.Hex("2fc4d0"), 0.5f + (0.5f * MathF.Sin(round * MathF.Tau * 3))), Tone.Hex("d8fff4"), Blend.Step(0.45f, 0, outwards));
}
