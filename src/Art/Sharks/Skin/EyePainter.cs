/*
 * Paints one spot of the eye from its place on a disc, where 1 is the edge. Layers go from the
 * iris and its streaks to the dark rim and pupil, and the glints come last so that they lie over
 * the pupil.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Paints an eye: ringed iris, pupil, one large glint and a small one.</summary>
internal sealed class EyePainter(EyeForm eyes)
{
    private readonly Vector3 iris = Tone.Hex(eyes.Iris);
    private readonly Vector3 pupil = Tone.Hex(eyes.Pupil);

    /// <param name="x">-1 at the eye's front, 1 at its rear.</param>
    /// <param name="y">1 at its top.</param>
    public SkinPaint Paint(float x, float y)
    {
        float away = new Vector2(x, y).Length();
        float around = MathF.Atan2(y, x);
        SkinPaint paint = new() { Color = Tone.Mix(iris * 0.35f, iris, Blend.Step(0.72f, 0.5f, away)) };
        paint.Lay((iris * 1.35f) + new Vector3(0.08f), Blend.Step(0.3f, -0.5f, y) * Blend.Step(0.3f, 0.5f, away) * 0.7f);
        paint.Color *= 1 + (0.18f * MathF.Sin((around * 23) + (MathF.Sin(around * 7) * 2)) * Blend.Step(0.25f, 0.5f, away));
        paint.Glow = eyes.Glows ? Blend.Step(0.74f, 0.6f, away) : 0;

        float rim = Blend.Step(0.7f, 0.78f, away);
        // A value of 1 is about the pupil's edge: a slit reaches 0.27 sideways and 0.79 up, a
        // round pupil 0.43 all around.
        float black = Blend.Step(1.08f, 0.95f, eyes.SlitPupil ? MathF.Sqrt((x * x * 14) + (y * y * 1.6f)) : away * 2.35f);
        paint.Lay(new Vector3(0.05f, 0.08f, 0.13f), rim);
        paint.Lay(pupil, black);
        // Rim and pupil must stay dark in a glowing eye, so they put out the glow they cover.
        paint.Glow *= (1 - rim) * (1 - black);

        paint.Light(Vector3.One, Blend.Step(1.1f, 0.85f, new Vector2((x + 0.2f) / 0.16f, (y - 0.14f) / 0.14f).Length()));
        paint.Light(new Vector3(0.7f, 0.9f, 1), 0.65f * Blend.Step(1.1f, 0.8f, new Vector2((x - 0.2f) / 0.08f, (y + 0.24f) / 0.07f).Length()));
        return paint;
    }
}
