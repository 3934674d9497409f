/*
 * Builds a coral dome as a solid described by a distance function, then dresses it with eggs,
 * anemones and pearls. Draw hands DistanceTo and Paint to the mesher: the first says how far a
 * point lies from the surface, negative inside, and the second colours what was found. Both call
 * Ridges and Cave, so colours stay aligned with bumps and opening when either function changes.
 * The ornaments are placed by fixed numbers that fit these shapes and must be moved along with
 * them.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A dome of ridged coral around a cave where eggs lie in the warm light.</summary>
/// <param name="Dark">The dome's creases; the other two follow to its ridges.</param>
/// <param name="Inner">The cave's wall.</param>
/// <param name="Heads">One dome is a quiet nest, two make a heart for couples, three a palace.</param>
internal sealed record BreedingGrotto(Vector3 Dark, Vector3 Main, Vector3 Light, Vector3 Inner, int Heads)
{
    public void Draw(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        // The box must enclose the whole solid, or the dome would be cut open. The left bulge is
        // the closest call: it reaches x = -1.28 - 0.76 = -2.04, plus 0.05 for ridges, against a
        // limit of -2.2.
        MeshData dome = new SolidMesher(DistanceTo, 0.16f).Mesh(new Bounds(new Vector3(-2.2f, -0.35f, -1.9f), new Vector3(2.2f, 3.1f, 2)), Paint);
        pen.Add(dome);
        // The cave is cut down to the dome's flat underside and has no floor of its own, so this
        // shallow glowing disc serves as one.
        using (pen.At(0, 0.05f, 0.25f))
        using (pen.Stretched(1.1f, 1, 1))
        using (pen.With(gloss: 1, glow: 0.55f))
        {
            pen.Turned([new(1, 0), new(0.6f, 0.03f), new(0, 0.04f)], 18, i => Tone.Mix(Tone.Hex("d86cc8"), Tone.Hex("7fe8ff"), i / 2f));
        }

        Egg(sketch, new Vector3(0, 0.1f, 0.5f), 0.95f);
        Egg(sketch, new Vector3(-0.74f, 0.06f, 0.88f), 0.6f);
        Egg(sketch, new Vector3(0.76f, 0.06f, 0.84f), 0.66f);
        pen.Light(new Vector3(0, 0.9f, -0.1f), Palette.PinkLight, 1.6f, 0);
        if (Heads == 3)
        {
            DrawCrown(sketch);
        }

        foreach ((float x, float y, float size, string root) in (ReadOnlySpan<(float, float, float, string)>)(Heads switch
        {
            1 => [(-0.95f, 2.02f, 0.32f, "6fd6f0"), (0.1f, 2.2f, 0.42f, "ffd27a"), (1.02f, 2.05f, 0.3f, "6fd6f0")],
            2 => [(-0.82f, 2.66f, 0.36f, "ff9ac0"), (0.82f, 2.66f, 0.36f, "ff9ac0"), (0, 1.98f, 0.26f, "ffd27a")],
            _ => [(-0.6f, 2.2f, 0.24f, "ff9ac0"), (0.62f, 2.2f, 0.24f, "ff9ac0")],
        }))
        {
            using (pen.At(x, y, 0.15f, turnZ: -x * 16))
            {
                pen.Anemone(size, Tone.Hex(root), Tone.Hex("fbfff2"), 11);
            }
        }

        // Half steps put the pearls at 10, 30 and so on to 170 degrees, an arch just outside the
        // cave's mouth: 1.46 high at its top where the cave ends at about 1.23.
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * (i + 0.5f) / 9);
            using (pen.At(-cos * 1.33f, 0.2f + (sin * 1.26f), 1.33f - (0.15f * sin)))
            {
                pen.Pearl(0.08f, 0.5f);
            }
        }

        sketch.Vents.Add(new Vector3(0.6f, 1.9f, 0.6f));
    }

    /// <summary>A golden scallop with a pearl above the palace, and a twisted shell on each tower.</summary>
    private static void DrawCrown(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        using (pen.At(0, 2.5f, -0.25f))
        {
            pen.Scallop(1.05f, 0.25f, Tone.Hex("e0782c"), Tone.Hex("fff0b0"), 7, 72);
        }

        sketch.Part("Pearl", PartMotion.Bob, new Vector3(0, 2.86f, 0.2f)).Pearl(0.2f, 0.95f);
        pen.Light(new Vector3(0, 2.86f, 0.4f), Palette.VioletLight, 1.2f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The tower's ball ends at 1.2 + 0.6 = 1.8, so a shell that starts at 1.68 has its
            // foot buried in it.
            using (pen.At(side * 1.34f, 1.68f, 0.05f, turnZ: -side * 5))
            {
                pen.SpireShell(0.34f, 1.15f, 6, Palette.Cream, Tone.Hex("d8567a"));
            }
        }
    }

    /// <summary>A glowing egg in a nest of soft fingers; something dark sleeps inside.</summary>
    private static void Egg(BuildingSketch sketch, Vector3 place, float size)
    {
        // The origin is the egg's foot, so breathing never lifts it off the ground. The phase
        // comes from x, which puts the three eggs out of step. Size goes into the mesh, since the
        // motion overwrites the part's scale.
        ShapePen egg = sketch.Part("Egg", PartMotion.Breathe, place, place.X * 3);
        using (egg.At(Vector3.Zero, size: size))
        using (egg.With(gloss: 1, glow: 0.85f))
        {
            egg.Turned(
                [new(0, 0), new(0.3f, 0.06f), new(0.44f, 0.26f), new(0.47f, 0.5f), new(0.4f, 0.78f), new(0.24f, 1), new(0.09f, 1.1f), new(0, 1.12f)],
                14, i => Tone.Mix(Tone.Hex("ff7a2c"), Tone.Hex("ffe39a"), i / 7f));
            MeshData mesh = egg.Mesh;
            for (int i = 0; i < mesh.Positions.Count; i++)
            {
                // Dividing by size returns to the egg's own measures, so the dark shape sits alike
                // in small and large eggs.
                Vector3 at = mesh.Positions[i] / size;
                // An ellipse 0.17 by 0.3 around height 0.48, its axis bent by a sine; distance 1
                // is its edge.
                Vector2 fromYoung = new((at.X - (0.06f * MathF.Sin(at.Y * 9))) / 0.17f, (at.Y - 0.48f) / 0.3f);
                float distance = fromYoung.Length();
                if (at.Z > 0 && distance < 1.15f)
                {
                    // Both blends reach the shell's own colour and glow of 0.85 by the limit of
                    // 1.15, so no seam shows where the test stops.
                    mesh.Colors[i] = Color32.FromVector(Tone.Mix(Tone.Hex("8e1f3c"), mesh.Colors[i].ToVector3(), Blend.Step(0.65f, 1.15f, distance)));
                    mesh.Finishes[i] = mesh.Finishes[i] with { Glow = float.Lerp(0.45f, 0.85f, Blend.Step(0.6f, 1.1f, distance)) };
                }
            }
        }

        ShapePen pen = sketch.Body;
        using ShapePen.Moved _ = pen.At(place, size: size);
        // The fingers belong to the body and stay still. They curl up at radius 0.6 around an egg
        // at most 0.47 wide, which leaves it room to breathe.
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos((i * MathF.Tau / 7) + 0.3f);
            pen.Tube([new(sin * 0.3f, -0.08f, cos * 0.3f), new(sin * 0.58f, 0.05f, cos * 0.58f), new(sin * 0.6f, 0.26f, cos * 0.6f)],
                share => 0.09f * (1 - (0.6f * share)), 5, share => Tone.Mix(Tone.Hex("2d8f8a"), Tone.Hex("9df0c0"), share));
        }

        pen.Light(new Vector3(0, 0.6f, 0.85f), new Vector3(1.5f, 0.72f, 0.42f), 1.25f);
    }

    private static float Ridges(Vector3 place) =>
        MathF.Sin((8.5f * SolidNoise.Soft((place * 1.1f) + new Vector3(2))) + (place.X * 3.4f) + (place.Y * 1.6f));

    /// <summary>
    /// Negative inside the cave. Below y = 0.15 the walls are upright, above it they close to an
    /// arch. The two outer limits set the bottom at y = -0.25 and the back at z = -0.85; nothing
    /// limits the front, so it opens towards the viewer.
    /// </summary>
    private static float Cave(Vector3 place)
    {
        float up = MathF.Max(place.Y - 0.15f, 0);
        float hole = MathF.Sqrt((place.X * place.X * 0.86f) + (up * up * 1.02f)) - 1.09f;
        return MathF.Max(MathF.Max(hole, -place.Y - 0.25f), -(place.Z + 0.85f));
    }

    private float DistanceTo(Vector3 place)
    {
        float dome = (new Vector3(place.X / 1.06f, place.Y - 0.15f, (place.Z * 1.1f) + 0.1f)).Length() - 1.84f;
        dome = Melt.Union(dome, Vector3.Distance(place, new Vector3(-1.28f, 0.33f, 0.25f)) - 0.76f, 0.5f);
        dome = Melt.Union(dome, Vector3.Distance(place, new Vector3(1.3f, 0.3f, 0.2f)) - 0.74f, 0.5f);
        // The last number of a union is how softly the shapes melt together. The two heads of the
        // heart are joined by a plain minimum first, which keeps the notch between them sharp.
        // Counts other than 1 and 2 take the palace's shape.
        dome = Heads switch
        {
            1 => Melt.Union(Melt.Union(dome, Ball(0.7f, 1.64f, 0.7f), 0.5f), Ball(-0.75f, 1.55f, 0.66f), 0.5f),
            2 => Melt.Union(dome, MathF.Min(Ball(-0.8f, 1.82f, 0.84f), Ball(0.8f, 1.82f, 0.84f)), 0.3f),
            _ => Melt.Union(Melt.Union(dome, Ball(0, 1.95f, 0.74f), 0.4f), MathF.Min(Ball(-1.34f, 1.2f, 0.6f), Ball(1.34f, 1.2f, 0.6f)), 0.25f),
        };
        // Ridges come after the unions, so they run across the seams, and before the cave is cut,
        // so its wall stays smooth.
        dome -= 0.05f * Ridges(place);
        return MathF.Max(Melt.Without(dome, Cave(place), 0.3f), -0.25f - place.Y);

        float Ball(float x, float y, float radius) => Vector3.Distance(place, new Vector3(x, y, -0.1f)) - radius;
    }

    private (Vector3 Color, SurfaceFinish Finish) Paint(Vector3 place, Vector3 normal)
    {
        float ridge = Ridges(place);
        float cave = Cave(place);
        Vector3 color = Tone.Mix(Dark, Main, Blend.Step(-0.75f, 0.35f, ridge));
        color = Tone.Mix(color, Light, 0.8f * Blend.Step(0.1f, 1, ridge) * Blend.Step(0.1f, 0.9f, normal.Y));
        // The order matters: first a light lip around the opening, then the inner colour over it.
        // At a cave distance of 0.12 the lip is at its full 0.75 and Inner has not begun; at -0.02
        // Inner covers everything.
        color = Tone.Mix(color, Light, 0.75f * Blend.Step(0.34f, 0.12f, cave));
        color = Tone.Mix(color, Inner, Blend.Step(0.08f, -0.02f, cave));
        return (color, new SurfaceFinish(cave > 0.1f ? SurfaceKind.RidgedCoral : SurfaceKind.Plain, 0.3f));
    }
}
