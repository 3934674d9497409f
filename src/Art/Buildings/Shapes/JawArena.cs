/*
 * Builds an arena gate shaped like open jaws. Draw makes a tower on either side, then the jaw, a
 * throat of shrinking bands with a lit arch at its end, a stone arch and the crown. Most shapes go
 * into the body pen; a tower's fire is its own flickering part, and DrawTower shades its mesh once
 * the flames are in it. Sides are mirrored by a factor of -1 or 1. There are no levels, and the
 * parts of the arch are fitted to each other by numbers alone.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A jawbone arch with two rows of teeth between round towers, crystal fires and red banners.</summary>
internal static class JawArena
{
    private static readonly Vector3 Stone = Tone.Hex("7f6f94");

    public static void Draw(BuildingSketch sketch)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            DrawTower(sketch, side);
        }

        ShapePen pen = sketch.Body;
        DrawJaw(pen);
        // Three bands, each smaller (1, 0.8, 0.6), further back and redder than the one before,
        // give the mouth depth.
        for (int i = 0; i < 3; i++)
        {
            float size = 1 - (0.2f * i);
            using (pen.At(0, 0, -0.28f - (0.2f * i)))
            using (pen.Stretched(size, size, 1))
            {
                pen.ArchBand(2.7f, 2.9f, 0.28f, Tone.Hex((i switch { 0 => "4a1440", 1 => "8e2440", _ => "d14a35" })), 0.35f + (0.2f * i));
            }
        }

        using (pen.At(0, 0, -0.86f))
        {
            // A width of 1.65 just covers the opening of the last band, 2.7 * 0.6 = 1.62, so no
            // hole is left at the back.
            pen.LitArch(1.65f, 1.8f, Tone.Hex("ff7a30"), Tone.Hex("ffe08a"));
        }

        using (pen.At(0, 0, -0.45f))
        {
            pen.StoneArch(2.85f, 3.05f, 0.5f, 0.65f, Stone * 0.9f, 13);
        }

        pen.Light(new Vector3(0, 1.15f, 0.85f), Palette.RedLight, 2.2f, 0.6f);
        DrawCrown(pen);
        sketch.Vents.Add(new Vector3(0, 1, 0.4f));
    }

    private static void DrawTower(BuildingSketch sketch, int side)
    {
        ShapePen pen = sketch.Body;
        using (pen.At(side * 1.98f, 0, -0.1f))
        {
            using (pen.With(gloss: 0.15f))
            {
                // Six courses narrow from 0.62 to 0.41. They are 0.525 apart and 0.515 high, which
                // leaves a thin joint, and each turns 11 degrees more so that the corners do not
                // line up.
                for (int i = 0; i < 6; i++)
                {
                    float r = 0.62f - (0.042f * i);
                    // Picked once per course and not inside the colour function, so one course has
                    // one tone, with a single lighter band at k == 2.
                    Vector3 tone = pen.Varied(Stone, 0.05f);
                    using (pen.At(0, 0.28f + (i * 0.525f), 0, turnY: i * 11))
                    {
                        pen.Turned([new(r * 0.94f, -0.26f), new(r * 1.03f, -0.2f), new(r * 1.03f, 0.19f), new(r * 0.94f, 0.255f)], 9,
                            k => tone * (k == 2 ? 1.2f : 1), edges: true);
                    }
                }
            }

            using (pen.At(0, 3.2f, 0))
            using (pen.With(Palette.Brass, gloss: 0.7f))
            {
                pen.Turned([new(0.38f, 0), new(0.62f, 0.13f), new(0.66f, 0.32f), new(0.53f, 0.34f), new(0.47f, 0.19f), new(0, 0.17f)], 12);
            }

            pen.Light(new Vector3(0, 3.8f, 0.35f), Palette.RedLight * 1.25f, 2.3f, 1.6f);
        }

        // The part does not follow the pen, so the tower's offset is written out again. The height
        // of 3.38 is just above the bowl's floor, 3.2 + 0.17.
        ShapePen fire = sketch.Part("Fire", PartMotion.Flicker, new Vector3(side * 1.98f, 3.38f, -0.1f), side);
        // Flame 0 stands tall in the middle. The others step round by 2.4 radians, which spreads
        // them without rows, while they move out from 0.146 to 0.302 and shrink from about 0.79 to
        // 0.4.
        for (int i = 0; i < 8; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            float aside = i == 0 ? 0 : 0.12f + (0.026f * i);
            float height = i == 0 ? 1.05f : 0.86f - (0.066f * i);
            float width = 0.15f - (0.006f * i);
            // The lean grows with the distance from the middle and points outwards, up to about 23
            // degrees for the last flame.
            using (fire.At(sin * aside, 0, cos * aside, turnX: cos * aside * 75, turnZ: -sin * aside * 75))
            using (fire.With(gloss: 0.8f, glow: 1.35f))
            {
                Vector3 flame = Tone.Hex(i % 2 == 0 ? "ffb03a" : "ff8a2a");
                fire.Turned([new(width * 0.7f, 0), new(width, height * 0.62f), new(0, height)], 5, k => k == 0 ? Tone.Hex("ff4a1e") : flame, edges: true);
            }
        }

        // What shines takes no light: its facets are painted.
        for (int i = 0; i < fire.Mesh.Colors.Count; i++)
        {
            // The fixed direction is close to unit length, so the product runs from about -1 to 1
            // and the colour is multiplied by 0.52 to 1.12. This changes the colours in place, so
            // it must run once, after the last flame is added.
            float turned = Vector3.Dot(Vector3.Normalize(fire.Mesh.Normals[i]), new Vector3(-0.62f, 0.3f, 0.72f));
            fire.Mesh.Colors[i] = Color32.FromVector(fire.Mesh.Colors[i].ToVector3() * (0.82f + (0.3f * turned)));
        }

        using (pen.At(side * 1.98f, 2.58f, 0.6f))
        {
            pen.Banner(0.72f, 1.75f, Tone.Hex("c8283f"), Tone.Hex("8e1c34"));
            // The quarter turn makes the disc and the star face forwards on the banner instead of
            // lying flat.
            using (pen.At(0, -0.68f, 0.09f, turnX: 90))
            {
                using (pen.With(Palette.Brass, gloss: 0.8f))
                {
                    pen.Turned([new(0.25f, -0.02f), new(0.25f, 0.03f), new(0.2f, 0.05f), new(0.19f, 0.03f)], 14);
                }

                pen.SeaStar(0.19f, Tone.Hex("ffd76a"));
            }
        }
    }

    private static void DrawJaw(ShapePen pen)
    {
        // The angle runs from -0.14 to 1.14 of a half turn, so the bone goes past a half circle
        // and its ends curl in below the centre at 1.34. It also leans forward towards the top,
        // where z is 0.5.
        Vector3[] bone = [.. Enumerable.Range(0, 23).Select(i =>
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * (-0.14f + (1.28f * i / 22)));
            return new Vector3(-cos * 1.53f, 1.34f + (sin * 1.84f), 0.25f + (0.25f * sin));
        })];
        using (pen.With(gloss: 0.35f))
        {
            // The bone is thickest in the middle, about 0.37 against 0.24 at the ends, with a
            // small ripple of 0.03. The colour is pure bone in the middle and half tan at the
            // ends.
            pen.Tube(bone, u => 0.24f + (0.13f * MathF.Sin(MathF.PI * u)) + (0.03f * MathF.Sin(u * 40)), 9,
                u => Tone.Mix(Palette.Bone, Tone.Hex("d9b98c"), 0.5f - (0.5f * MathF.Sin(MathF.PI * u))));
        }

        for (int row = 0; row < 2; row++)
        {
            for (int i = 0; i < 15; i++)
            {
                // The second row is shifted by half a tooth so that it fills the gaps of the
                // first. Row 0 runs from 0.03 to 0.94 and row 1 from 0.06 to 0.97, so both stay on
                // the jaw.
                float along = (i + 0.5f + (row * 0.5f)) / 15.5f;
                (float sin, float cos) = MathF.SinCos(MathF.PI * (-0.06f + (1.12f * along)));
                // Teeth are about 0.61 long in the middle and near 0.38 at the ends; the back row
                // has 70% of that.
                float height = (0.38f + (0.23f * MathF.Sin(MathF.PI * along))) * (row == 0 ? 1 : 0.7f);
                // Turns the tooth's tip towards the inside of the arch. At the top sin is 1 and
                // cos 0, which gives a half turn, so the tooth hangs straight down; at the sides
                // it points across.
                float turn = float.RadiansToDegrees(MathF.Atan2(-cos, -sin));
                using (pen.At(-cos * 1.43f, 1.34f + (sin * 1.72f), 0.4f + (0.25f * sin) - (row * 0.2f), turnZ: turn))
                using (pen.Stretched(1, 1, 0.5f))
                using (pen.With(gloss: 0.7f))
                {
                    pen.Turned([new(0.137f, -0.1f), new(0.123f, height * 0.35f), new(0.066f, height * 0.75f), new(0, height)], 6,
                        k => Tone.Mix(Tone.Hex("e9cf9f"), Tone.Hex("fffaf0"), k / 2f));
                }
            }
        }
    }

    private static void DrawCrown(ShapePen pen)
    {
        // After this turn the pen's own height points forwards, so the star's 0.12 puts it on the
        // face of the medal.
        using (pen.At(0, 3.5f, 0.55f, turnX: 90))
        using (pen.With(gloss: 0.9f))
        {
            pen.Turned([new(0.41f, -0.05f), new(0.45f, 0.03f), new(0.38f, 0.1f), new(0.32f, 0.06f), new(0, 0.12f)], 16,
                i => i >= 3 ? Tone.Hex("d02f45") : Palette.Brass);
            using (pen.At(0, 0.12f, 0))
            {
                pen.SeaStar(0.28f, Tone.Hex("ffd76a"));
            }
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (int i = 0; i < 3; i++)
            {
                // The horns follow the falling curve of the arch: x is 0.58, 0.96 and 1.34, height
                // 3.4, 3.17 and 2.88. The minus sign makes them lean outwards on both sides, by
                // 14, 30 and 46 degrees.
                using (pen.At(side * (0.58f + (i * 0.38f)), 3.4f - (0.2f * i) - (0.03f * i * i), 0.25f, turnZ: -side * (14 + (i * 16))))
                using (pen.With(gloss: 0.4f))
                {
                    pen.Turned([new(0.125f, 0), new(0.095f, 0.33f), new(0, 0.8f - (0.13f * i))], 7, k => Tone.Mix(Tone.Hex("d9b98c"), Palette.Bone, k / 2f));
                }
            }
        }
    }
}
