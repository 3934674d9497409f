/*
 * Draws a chest shaped like a clam as three pictures that share one set of coordinates, with y
 * growing downwards: the raised shell with flesh and pearl, the lower shell, and the shut upper
 * shell. Fan builds the waved outlines once, and Shell colours an outline with ribs that meet
 * those waves. The pictures share only fixed shapes and colours, but within each one later paint
 * covers earlier paint, so the order of the calls matters.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>Two rosy shells round a pearl.</summary>
internal sealed class ClamLook : ChestLook
{
    /// <summary>
    /// Fan and Shell both count by it, so that painted ribs end in the waves of the rim. An odd
    /// number puts a crest at the top middle: 72 / 144 * 9 is 4.5 half turns, where the sine has
    /// size 1.
    /// </summary>
    private const int Ribs = 9;

    private static readonly Rgba Root = Rgba.Hex(0xB81F6E);
    private static readonly Rgba Rose = Rgba.Hex(0xFF7FB6);
    private static readonly Rgba Rim = Rgba.Hex(0xFFE6F0);

    /// <summary>
    /// Shell must get the same hinge and height as the outline, here 62 and 56, for Shut 66 and 46,
    /// or ribs and waves drift apart.
    /// </summary>
    private static readonly Shape Upper = Fan(50, 62, 46, 56, 9);
    private static readonly Shape Shut = Fan(50, 66, 47, 46, 8);
    private static readonly Shape Lower = Path(
        "M4 62 C10 57 16 60 22 60 C30 64 36 60 43 62 C48 65 54 64 59 62 C66 60 72 64 78 60 C86 59 91 57 96 62 C94 82 74 93 50 93 C26 93 6 82 4 62 Z", 1.4f);

    private static readonly Shape Lip = Path(
        "M2 63 C16 59.5 84 59.5 98 63 C97 69 91 70.5 86 67.6 C80 71 74 71 68 67.6 C62 71 56 71 50 67.6 C44 71 38 71 32 67.6 C26 71 20 71 14 67.6 C9 70.5 3 69 2 63 Z", 1);

    public override void PaintBack(IconPainter p)
    {
        p.Body(Upper);
        Shell(p, Upper, 62, 56, inside: true);
        p.Soft(Ellipse(50, 62, 34, 15), 0xFFF0A8, 13, .85f, Upper);

        // Its flesh, and the pearl in it.
        Shape flesh = Path("M9 64 C14 53 28 57 34 54 C44 50 56 50 66 54 C74 57 86 53 91 64 C80 76 20 76 9 64 Z", 2);
        p.Fill(flesh.Grow(1.2f), 0x6A1244)
            .Enamel(flesh, 0xFFD0E0, 0xE85A94, 51, 72, .5f, .25f, 2.4f)
            .Soft(Ellipse(50, 60, 21, 5), 0x7A1248, 4, .7f, flesh);
        const float radius = 17;
        Shape pearl = Circle(50, 46, radius);
        p.Soft(pearl.Grow(3), 0xFFFFFF, 9, .55f)
            .Fill(pearl.Grow(1.5f), 0x5A2A72)
            .Fill(pearl, static (x, y) =>
            {
                // Measured from a light up and left of the pearl's centre. The violet is full at
                // .32 + .56 = .88, about 23 units away; the far edge lies about 26 away, so the
                // clamp is needed.
                float lit = MathF.Sqrt(MathF.Pow(x - 44, 2) + MathF.Pow(y - 39, 2)) / 26;
                return lit < .32f
                    ? Rgba.Mix(Rgba.White, Rgba.Hex(0xFFEFF2), lit / .32f)
                    : Rgba.Mix(Rgba.Hex(0xFFEFF2), Rgba.Hex(0x7A68C0), Math.Clamp((lit - .32f) / .56f, 0, 1));
            })
            .Soft(Ellipse(54, 58, 10, 3), 0xFF9CC0, 3, .75f, pearl)
            .Soft(Circle(57, 44, 4), 0xC2FFF2, 5, .35f, pearl)
            .Soft(Ellipse(43, 38, 5, 3.4f).Turn(-35, 43, 38), 0xFFFFFF, 1.6f, 1, pearl);
    }

    public override void PaintBox(IconPainter p)
    {
        p.Body(Lower);
        Shell(p, Lower, 98, -44, inside: false);
        // What a copy moved down by 3.4 leaves uncovered: a strip along the wavy mouth.
        Shape lip = Lower - Lower.Move(0, 3.4f);
        p.Fill(lip.Grow(.5f), 0x8A1A56, .55f, Lower).Fill(lip, Rim, 1, Lower);
        p.Soft(Ellipse(50, 96, 40, 7), 0x5A0C4A, 7, .6f, Lower);
    }

    /// <summary>
    /// Lower is only a mask here: it keeps the pearl's glow on the shell that PaintBox paints.
    /// </summary>
    public override void PaintLid(IconPainter p)
    {
        p.Fill(Shut.Grow(4.5f * p.Line), 0x0A1C3B);
        Shell(p, Shut, 66, 46, inside: false);

        // The shell curves away to the right and down to its edge.
        p.Soft(Shut - Shut.Move(-9, -5), 0x6A0C52, 8, .5f, Shut)
            .Soft(Ellipse(50, 68, 48, 8), 0x6A0C52, 6, .6f, Shut)
            .Soft(Ellipse(34, 33, 14, 6).Turn(-28, 34, 33), 0xFFFFFF, 5, .7f, Shut);

        // The pearl shines out between the lips.
        p.Soft(Lip.Move(0, 4.5f), 0xFFF3B0, 3.5f, .95f, Lower)
            .Fill(Lip.Grow(1.3f), 0x5A0C4A)
            .Enamel(Lip, 0xFFF4F8, 0xF58CBC, 60, 71, .8f, .3f, 1.4f);
    }

    /// <summary>Ribs run from the hinge to a rim of waves.</summary>
    private static Shape Fan(float x, float y, float width, float height, float wave) => Polygon(1.2f, [.. Enumerable.Range(0, 145).Select(i =>
    {
        float angle = MathF.PI * i / 144;
        // 1 on a crest, less by wave / height / 2 in a groove: for Upper 9 / 56 / 2, about .08.
        float reach = 1 - (wave / height * .5f * (1 - MathF.Abs(MathF.Sin(i / 144f * Ribs * MathF.PI))));
        return new System.Numerics.Vector2(x - (MathF.Cos(angle) * width * reach), y - (MathF.Sin(angle) * height * reach));
    })]);

    private static void Shell(IconPainter p, Shape shell, float hinge, float height, bool inside)
    {
        p.Fill(shell, (x, y) =>
        {
            // Only its size counts below, so the lower shell can pass -44: from 98 up to the mouth
            // at 62 it runs from 0 to about -.82.
            float up = (hinge - y) / height;
            float far = MathF.Min(1, MathF.Sqrt(MathF.Pow((x - 50) / 47, 2) + (up * up)));
            float angle = MathF.Atan2(MathF.Abs(up), (50 - x) / 47) / MathF.PI;
            float rib = MathF.Abs(MathF.Sin(angle * Ribs * MathF.PI));
            Rgba tone = far < .7f ? Rgba.Mix(Root, Rose, far / .7f) : Rgba.Mix(Rose, Rim, (far - .7f) / .3f);
            tone = inside ? Rgba.Mix(tone, Rgba.Hex(0xFFD8C0), .3f) : tone;
            // Grooves darken outwards: the share of Root is at most .18 at the hinge and .6 at the
            // rim.
            tone = Rgba.Mix(tone, Root, .6f * MathF.Pow(1 - rib, 1.8f) * (.3f + (.7f * far)));
            return tone.Lighter(.28f * MathF.Pow(rib, 8) * far);
        });
        p.Fill(shell - shell.Grow(-1.6f), Rim, .8f, shell);
    }
}
