/*
 * Draws and bakes the scenery of a training hall in one of two colourings, and keeps each result
 * for later callers. Of creates the wanted kind on first use; a private instance then lets its Add
 * methods write into one shared pen, and Make hands that pen to the bake as its last step. Callers
 * on several threads get the same LitScenery, so they must treat it as read-only. The wall lies
 * towards -z and the open side of the ring towards +z.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>Draws the inside of a training hall: a roped ring under a striped hoop, before a round wall of lit arches.</summary>
internal sealed class TrainingRingSet(bool isGolden)
{
    /// <summary>
    /// Height of the ring's surface. Platform, posts, ropes, weight and tyres are placed from it
    /// and move together; hoop, barrels and plants are not.
    /// </summary>
    private const float Mat = -2.15f;
    /// <summary>
    /// Distance of the bays from their pivot at z -0.6. Neighbours turned by 14.5 degrees stand
    /// about 1.62 apart, so the wall boxes, 1.75 wide, overlap; a larger radius would open gaps.
    /// </summary>
    private const float WallRadius = 6.4f;

    /// <summary>Degrees by which the camera follows the shark.</summary>
    private const float CameraTurn = 16;

    /// <summary>
    /// Lazy lets one thread draw while others that ask for the same kind wait, so preparing ahead
    /// and showing the stage don't draw it twice.
    /// </summary>
    private static readonly Lazy<LitScenery> Plain = new(static () => new TrainingRingSet(isGolden: false).Make());
    private static readonly Lazy<LitScenery> Golden = new(static () => new TrainingRingSet(isGolden: true).Make());

    private readonly ShapePen pen = new(11);
    private readonly Vector3 main = Tone.Hex(isGolden ? "8e2f9a" : "2f62c8");
    private readonly Vector3 second = Tone.Hex(isGolden ? "f0b84a" : "e8484f");
    private readonly Vector3 wall = Tone.Hex(isGolden ? "55307e" : "35478f");

    public static LitScenery Of(bool isGolden) => (isGolden ? Golden : Plain).Value;

    /// <summary>
    /// Works once per instance, since the pen keeps what it has been given. Anything added after
    /// Bake would miss the result.
    /// </summary>
    private LitScenery Make()
    {
        SharkStageSet.AddSand(pen);
        AddWall();
        AddPlatform();
        AddRopes();
        AddHoop();
        AddGear();
        AddPlants();
        return SharkStageSet.Bake(pen, CameraTurn);
    }

    /// <summary>Two storeys of arches on a curve, with banners between them and coral on top.</summary>
    private void AddWall()
    {
        PlantNursery nursery = new();
        // A fixed seed repeats the same sequence of numbers on each run.
        Random chance = new(5);
        PlantKind[] crowns = [PlantKind.Fan, PlantKind.Antlers, PlantKind.Pipes, PlantKind.Plates];
        // Nine bays spread from -58 to 58 degrees, leaving the viewer's side open.
        for (int bay = -4; bay <= 4; bay++)
        {
            using ShapePen.Moved around = pen.At(0, SharkStageSet.Floor, -0.6f, turnY: bay * 14.5f);
            using ShapePen.Moved outward = pen.At(0, 0, -WallRadius);
            using (pen.At(0, 2.3f, -0.3f))
            using (pen.With(wall * 0.8f))
            {
                pen.Box(1.75f, 4.6f, 0.4f);
            }

            // The pairs are floor and height. The lower ledge has its middle at 0.5 + 1.75 + 0.42
            // = 2.67 and its top at 2.77, just below the upper storey's floor at 2.85.
            foreach ((float floor, float height) in (ReadOnlySpan<(float, float)>)[(0.5f, 1.75f), (2.85f, 1.3f)])
            {
                using ShapePen.Moved storey = pen.At(0, floor, -0.05f);
                pen.StoneArch(0.9f, height, 0.17f, 0.3f, wall * 1.35f);
                pen.LitArch(0.9f, height, Tone.Hex("6a2a4a"), Tone.Hex(isGolden ? "ff9ac0" : "ffb050"), 0.8f);
                using (pen.At(0, height + 0.42f, 0.05f))
                using (pen.With(wall * 1.5f))
                {
                    pen.Box(1.72f, 0.2f, 0.55f);
                }
            }

            // An offset of 0.8 is about half the spacing of the bays, which puts the banner
            // between two arches.
            using (pen.At(0.8f, 4.35f, 0.42f))
            {
                pen.Banner(0.36f, 1.25f, bay % 2 == 0 ? second : main * 1.2f, isGolden ? Palette.Gold : Palette.Cream);
            }

            using (pen.At(pen.Between(-0.4f, 0.4f), 4.62f, -0.1f, size: pen.Between(0.75f, 1.15f)))
            {
                // Adding 4 keeps the index from going negative: bay -4 takes crown 0, bay 1 takes
                // crown 5 % 4 = 1.
                pen.Add(nursery.Take(crowns[(bay + 4) % crowns.Length], bay + 4, chance));
            }
        }
    }

    private void AddPlatform()
    {
        using ShapePen.Moved _ = pen.At(0, Mat, -0.9f);
        using ShapePen.Moved oval = pen.Stretched(1, 1, 0.8f);
        using ShapePen.Finished finish = pen.With(gloss: 0.25f);
        // The profiles run from the foot up to the padded edge, and each starts where the one
        // before ends or slightly below it, so that no gap shows. The last stops at radius 2.72,
        // height 0, where the first band of the mat begins.
        pen.Turned([new(3.25f, -1.2f), new(3.25f, -0.72f), new(3.05f, -0.66f), new(2.9f, -0.66f)], 48, _ => wall * 1.3f);
        pen.Turned([new(2.9f, -0.66f), new(2.92f, -0.4f), new(2.9f, -0.16f)], 48, _ => main * 0.8f);
        pen.Turned([new(2.9f, -0.18f), new(3, -0.12f), new(3, -0.03f), new(2.88f, 0.03f), new(2.72f, 0)], 48, _ => second);
        (float Radius, Vector3 Color)[] bands =
            [(2.72f, main), (2.3f, main * 1.1f), (1.9f, Palette.Cream), (1.74f, main * 0.85f), (1.2f, main * 0.9f), (0.6f, main), (0, main)];
        // A band reaches from its own radius to that of the next entry, so the cream one covers
        // 1.9 to 1.74. The last entry only closes the middle, and its colour is not used.
        for (int i = 0; i < bands.Length - 1; i++)
        {
            Vector3 color = bands[i].Color;
            pen.Turned([new(bands[i].Radius, 0), new(bands[i + 1].Radius, 0.001f)], 48, _ => color);
        }

        using (pen.With(Palette.Brass, gloss: 0.9f))
        {
            // Raised by 0.02, since the bands rise to 0.001 and would otherwise hide or cut the
            // star.
            SharkStageSet.AddStar(pen, 1.45f, 0.02f);
        }

        // Thirteen pearls cover about 76 degrees to either side of the front, and the seven with
        // an even number also give light. The oval's stretch applies to them too, which keeps them
        // on the rim.
        for (int i = -6; i <= 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 0.22f);
            using ShapePen.Moved at = pen.At(sin * 2.95f, -0.42f, cos * 2.95f);
            pen.Pearl(0.075f, 0.5f);
            if (i % 2 == 0)
            {
                pen.Light(new Vector3(0, 0.04f, 0.1f), Palette.WarmLight, 0.6f, 0.7f);
            }
        }
    }

    /// <summary>Padded posts with three ropes, open to the viewer.</summary>
    private void AddRopes()
    {
        // The order matters: ropes join neighbours in this list, and none joins the last to the
        // first, which leaves the front open.
        Vector3[] corners = [new(-2.65f, Mat, -0.5f), new(-1.6f, Mat, -2.6f), new(1.6f, Mat, -2.6f), new(2.65f, Mat, -0.5f)];
        foreach (Vector3 corner in corners)
        {
            using ShapePen.Moved _ = pen.At(corner);
            using ShapePen.Finished leather = pen.With(gloss: 0.55f);
            // Numbers 3 to 5 pick the thick, padded part that starts at height 0.34. A point
            // inserted below it shifts them.
            pen.Turned(
                [new(0.2f, 0), new(0.1f, 0.12f), new(0.1f, 0.28f), new(0.17f, 0.34f), new(0.19f, 0.8f), new(0.17f, 1.42f), new(0.09f, 1.5f), new(0.08f, 1.62f)],
                16, i => i is >= 3 and <= 5 ? second : Palette.Brass);
            using (pen.At(0, 1.82f, 0))
            {
                pen.Lantern(0.42f, Palette.WarmLight, 1.7f);
            }
        }

        for (int rope = 0; rope < 3; rope++)
        {
            // Ropes hang at 0.48, 0.88 and 1.28, within the padded part of the posts, whose
            // thickness hides the rope ends.
            Vector3 up = new(0, 0.48f + (rope * 0.4f), 0);
            using ShapePen.Finished _ = pen.With(rope == 1 ? second : Palette.Cream, gloss: 0.4f);
            for (int i = 0; i < corners.Length - 1; i++)
            {
                pen.Tube(Sagging(corners[i] + up, corners[i + 1] + up, 0.07f), _ => 0.042f, 7);
            }
        }
    }

    private void AddHoop()
    {
        // An odd count gives both ends of the hoop the same colour.
        const int stripes = 19;
        const float top = 2.55f;
        using ShapePen.Moved _ = pen.At(0, 0, -3.5f);
        for (int stripe = 0; stripe < stripes; stripe++)
        {
            using ShapePen.Finished finish = pen.With(stripe % 2 == 0 ? second : Palette.Cream, gloss: 0.5f);
            // Four points per stripe, the last equal to the first of the next: stripe 0 runs from
            // share 0 to 1/19, where stripe 1 begins.
            pen.Tube([.. Enumerable.Range(0, 4).Select(i => OnHoop((stripe + (i / 3f)) / stripes))], _ => 0.17f, 12);
        }

        using (pen.At(0, top + 0.05f, 0.2f, turnX: 90))
        using (pen.With(Palette.Brass, gloss: 0.8f))
        {
            pen.Turned([new(0.56f, -0.08f), new(0.6f, 0.04f), new(0.52f, 0.11f), new(0.46f, 0.06f)], 28);
            pen.Turned([new(0.46f, 0.06f), new(0, 0.08f)], 28, _ => main);
            using (pen.At(0, 0.08f, 0))
            {
                pen.SeaStar(0.4f, Palette.Gold);
            }
        }

        pen.Light(new Vector3(0, top, 0.9f), Palette.WarmLight, 1.5f, 0);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Share 0.5 is the crown, so the lights hang from 0.4 and 0.6 and the pennants from
            // 0.3 and 0.7, each running outwards on its own side.
            Vector3 hook = OnHoop(0.5f + (side * 0.1f));
            pen.LightString(hook, new Vector3(side * 4.6f, 3.3f, 1.2f), 0.5f, 9, [Palette.WarmLight, Palette.TealLight, Palette.PinkLight]);
            pen.Pennants(
                OnHoop(0.5f + (side * 0.2f)), new Vector3(side * 4.8f, 1.9f, 0.4f), 0.35f, 8, [second, Palette.Cream, Palette.Gold, Palette.Teal], 0.3f);
        }

        static Vector3 OnHoop(float share)
        {
            (float sin, float cos) = MathF.SinCos(float.Lerp(-0.55f, MathF.PI + 0.55f, share));
            // An ellipse around height -1.15, with its crown at 2.55. The angle goes 0.55 beyond a
            // half circle at either end, so the legs bend inwards again, from 2.75 at the widest
            // to about 2.34 at the bottom.
            return new Vector3(-cos * 2.75f, top - 3.7f + (sin * 3.7f), 0);
        }
    }

    /// <summary>What lies about: weights, tyres, barrels.</summary>
    private void AddGear()
    {
        Vector3 metal = isGolden ? Palette.Brass : Palette.Stone;
        using (pen.At(-1.55f, Mat, -1.5f, turnY: 25, size: 1.1f))
        {
            TrainingRing.Weight(pen, metal);
        }

        for (int i = 0; i < 3; i++)
        {
            using ShapePen.Moved _ = pen.At(1.7f + (0.04f * (i % 2)), Mat + 0.11f + (i * 0.2f), -1.6f, turnX: 90 - (i * 3));
            using ShapePen.Finished finish = pen.With(i == 1 ? Palette.Cream : Tone.Hex("3a3550"), gloss: 0.35f);
            TrainingRing.Ring(pen, 0.27f, 0.115f);
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using ShapePen.Moved _ = pen.At(side * 3.9f, SharkStageSet.Floor, -1.6f);
            pen.Barrel(0.5f, 1.3f);
        }
    }

    private void AddPlants()
    {
        PlantNursery nursery = new();
        // One sequence serves the listed plants and then the grass, so adding or reordering plants
        // can change those that follow.
        Random chance = new(7);
        foreach ((PlantKind kind, int color, float x, float z, float size) in ((PlantKind, int, float, float, float)[])
        [
            (PlantKind.Antlers, 0, -2.15f, 1.5f, 0.95f), (PlantKind.Plates, 1, 2.3f, 1.4f, 0.9f), (PlantKind.Anemone, 1, -1.45f, 2.1f, 0.55f),
            (PlantKind.Cushion, 4, 1.5f, 2.1f, 0.5f), (PlantKind.Pipes, 3, -3.1f, 0.7f, 1.5f), (PlantKind.Fan, 4, 3.25f, 0.5f, 2),
            (PlantKind.Fan, 1, -3.5f, -3, 2.8f), (PlantKind.Antlers, 3, 3.5f, -3, 2.3f), (PlantKind.Ruffles, 1, 2.9f, 1.7f, 0.7f),
        ])
        {
            using ShapePen.Moved _ = pen.At(x, SharkStageSet.Floor, z, size: size);
            pen.Add(nursery.Take(kind, color, chance));
        }

        for (int i = 0; i < 12; i++)
        {
            // Sides alternate, and the distance of at least 1.7 keeps the middle free of grass.
            float x = (i % 2 == 0 ? 1 : -1) * pen.Between(1.7f, 3.3f);
            using ShapePen.Moved _ = pen.At(x, SharkStageSet.Floor, pen.Between(1.4f, 2.2f), turnY: pen.Between(0, 360), size: pen.Between(0.5f, 0.9f));
            pen.Add(nursery.Take(PlantKind.Grass, i, chance));
        }
    }

    /// <summary>
    /// Nine points on the straight line, lowered by a sine: nothing at the ends, the full sag at i
    /// = 4, so the rope still meets both posts.
    /// </summary>
    private static Vector3[] Sagging(Vector3 from, Vector3 to, float sag) =>
        [.. Enumerable.Range(0, 9).Select(i => Vector3.Lerp(from, to, i / 8f) - new Vector3(0, sag * MathF.Sin(MathF.PI * i / 8), 0))];
}
