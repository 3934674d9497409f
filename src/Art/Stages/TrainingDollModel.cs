/*
 * Builds the mesh of a target doll in a plain and a golden kind, and shows it through a renderer
 * added on creation. The geometry of a kind is drawn on first use and then shared, while each doll
 * gets its own mesh and material. Body, head and float are drawn with the face towards +z and
 * their light is baked in that space; only then is the result mirrored, so that the doll looks
 * towards -z.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A stuffed diver under a float, with a target on its belly. Its middle is the belly; it looks against the z axis.</summary>
public sealed class TrainingDollModel : Script
{
    private static readonly Lazy<MeshData> Plain = new(static () => Draw(isGolden: false));
    private static readonly Lazy<MeshData> Golden = new(static () => Draw(isGolden: true));

    /// <summary>Velvet and brass instead of sackcloth.</summary>
    public bool IsGolden { get; set; }

    /// <summary>
    /// IsGolden is read only here, so it must be set before this runs; a later change leaves the
    /// mesh as it is.
    /// </summary>
    protected override void OnCreated() => SceneObject.AddScript<MeshRenderer>(renderer =>
        (renderer.Mesh, renderer.SharedMaterial) = (new Mesh((IsGolden ? Golden : Plain).Value), new Material(Shaders.Scenery)));

    private static MeshData Draw(bool isGolden)
    {
        ShapePen pen = new(2);
        Vector3 cloth = Tone.Hex(isGolden ? "b04ac0" : "e2b574");
        Vector3 trim = isGolden ? Palette.Gold : Palette.Red;
        DrawBody(pen, cloth, trim);
        DrawHead(pen, cloth * 1.08f, trim);
        DrawFloat(pen, trim);
        MeshData seen = pen.Done();
        // The box encloses the whole doll, whose feet reach down to about -0.85 and whose float
        // ends at 1.46 + 0.21 = 1.67. A taller float or longer limbs need larger bounds.
        LightBaker baker = new(
            new Bounds(new Vector3(-1, -1.2f, -1), new Vector3(1, 2, 1)), new Vector3(-0.45f, 0.8f, 0.55f), 0.05f)
        { OcclusionReach = 0.25f };
        baker.Bake(seen);
        MeshData mesh = new();
        // Mirroring must follow the baking: the direction given to the baker leans towards +z, the
        // drawn front, and would point at the back of a mirrored doll.
        mesh.Append(seen, Matrix4x4.CreateScale(1, 1, -1));
        return mesh;
    }

    private static void DrawBody(ShapePen pen, Vector3 cloth, Vector3 trim)
    {
        using ShapePen.Finished _ = pen.With(cloth, gloss: 0.15f);
        // Points are radius and height, from the closed bottom upwards. The top stays open at
        // radius 0.12; the neck rope and the head, which reaches down to 0.62 - 0.25 = 0.37, cover
        // it.
        pen.Turned([new(0, -0.44f), new(0.2f, -0.4f), new(0.33f, -0.26f), new(0.37f, -0.04f), new(0.33f, 0.18f), new(0.22f, 0.34f), new(0.12f, 0.4f)], 20);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Tube([new(side * 0.22f, 0.2f, 0), new(side * 0.42f, 0.13f, 0.04f), new(side * 0.5f, 0.26f, 0.12f)], _ => 0.075f, 9);
            pen.Tube([new(side * 0.14f, -0.32f, 0), new(side * 0.18f, -0.52f, 0.02f), new(side * 0.2f, -0.68f, 0)], share => 0.1f - (0.03f * share), 9);
            using ShapePen.Finished rubber = pen.With(trim, gloss: 0.7f);
            using (pen.At(side * 0.52f, 0.33f, 0.15f))
            {
                pen.Ball(0.13f);
            }

            // The ball shrinks to a half height of 0.16 * 0.55 = 0.088, so the foot's top meets
            // the end of the leg at -0.68.
            using (pen.At(side * 0.25f, -0.76f, 0.08f, turnZ: side * 20))
            using (pen.Stretched(0.8f, 0.55f, 1.3f))
            {
                pen.Ball(0.16f);
            }
        }

        using (pen.At(0, -0.04f, 0.3f, turnX: 90))
        {
            const int rings = 5;
            for (int i = 0; i < rings; i++)
            {
                Vector3 color = i % 2 == 0 ? trim : Palette.Cream;
                pen.Turned([OnTarget(i), OnTarget(i + 1)], 24, _ => color);
            }

            // Ring 0 starts at radius 0.25 and height 0.03, ring 5 ends at radius 0 and height
            // 0.1. The root makes the disc rise steeply at the rim and flatten towards the middle.
            static Vector2 OnTarget(int ring) => new(0.25f * (1 - (ring / (float)rings)), 0.03f + (0.07f * MathF.Sqrt(ring / (float)rings)));
        }
    }

    private static void DrawHead(ShapePen pen, Vector3 cloth, Vector3 trim)
    {
        using (pen.At(0, 0.39f, 0, turnX: 90))
        using (pen.With(Palette.Rope))
        {
            TrainingRing.Ring(pen, 0.14f, 0.04f);
        }

        using ShapePen.Moved _ = pen.At(0, 0.62f, 0);
        using (pen.With(cloth, gloss: 0.15f))
        {
            pen.Ball(0.25f, 18, 12);
        }

        // Heights now count from the middle of the head. At 0.12 the ball's radius is about 0.219,
        // so a ring of 0.215 sits half sunk in the cloth, tilted by 6 degrees.
        using (pen.At(0, 0.12f, 0, turnX: 84))
        using (pen.With(trim))
        {
            TrainingRing.Ring(pen, 0.215f, 0.035f);
        }

        // Stitched eyes and a crooked seam for a mouth.
        using ShapePen.Finished thread = pen.With(Palette.Cable);
        foreach (float x in (ReadOnlySpan<float>)[-0.095f, 0.095f])
        {
            // The second stroke swaps the ends of the first to form a cross. Its middle at z 0.24
            // lies just outside the ball, whose surface is at about 0.23 there.
            pen.Tube([new(x - 0.04f, 0.05f, 0.225f), new(x, 0.01f, 0.24f), new(x + 0.04f, -0.03f, 0.225f)], _ => 0.014f, 5);
            pen.Tube([new(x + 0.04f, 0.05f, 0.225f), new(x, 0.01f, 0.24f), new(x - 0.04f, -0.03f, 0.225f)], _ => 0.014f, 5);
        }

        pen.Tube([new(-0.09f, -0.12f, 0.205f), new(-0.03f, -0.1f, 0.23f), new(0.03f, -0.13f, 0.215f), new(0.09f, -0.1f, 0.215f)], _ => 0.012f, 5);
    }

    private static void DrawFloat(ShapePen pen, Vector3 trim)
    {
        using (pen.With(Palette.Rope))
        {
            // Both ends are hidden: the head's top is at 0.87 and the float's bottom at 1.24.
            pen.Tube([new(0, 0.84f, 0), new(0.02f, 1.05f, 0), new(0, 1.28f, 0)], _ => 0.016f, 5);
        }

        using ShapePen.Moved _ = pen.At(0, 1.46f, 0);
        using ShapePen.Finished finish = pen.With(gloss: 0.8f);
        pen.Turned([new(0, -0.22f), new(0.12f, -0.17f), new(0.2f, -0.05f)], 16, _ => trim);
        pen.Turned([new(0.2f, -0.05f), new(0.21f, 0), new(0.2f, 0.06f)], 16, _ => Palette.Cream);
        pen.Turned([new(0.2f, 0.06f), new(0.13f, 0.17f), new(0, 0.21f)], 16, _ => trim);
    }
}
