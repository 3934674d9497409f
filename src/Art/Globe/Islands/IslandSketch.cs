/*
 * Turns an island's plan and look into three separate pens: the main ground with its huts and
 * plants, the things out on the water, and a strip of sand. Mainland and Offshore let the mesas
 * draw themselves and then set props on or beside them. Both share one random source and one
 * nursery, so the order in which they are called changes what they yield; Beach uses neither.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>Draws the ground of an island and all that lives on it, on flat water with y upwards.</summary>
internal sealed class IslandSketch(IslandPlan plan, IslandLook look, int seed)
{
    /// <summary>
    /// Indexed by the remainder of the seed, which therefore must not be negative. Seed 6 gives the
    /// huts Gold and Rose and the boat Gold.
    /// </summary>
    private static readonly Vector3[] Roofs = [Palette.Red, Palette.Teal, Palette.Gold, Palette.Rose];

    private readonly PlantNursery nursery = new();
    private readonly Random chance = new(seed);
    private readonly Vector3 turf = Tone.Hex(look.Turf) * 0.9f;
    private readonly Vector3 rock = Tone.Hex(look.Rock);

    public ShapePen Mainland()
    {
        ShapePen pen = new(seed);
        foreach (Mesa mesa in plan.Mainland)
        {
            mesa.Draw(pen, turf, rock);
        }

        foreach (Mesa hill in plan.Hills)
        {
            Grove(pen, hill, hill.Radius > 0.7f ? 3 : 2);
        }

        Hamlet(pen);
        Grove(pen, plan.Meadows[1], 2);
        for (int i = 0; i < 12; i++)
        {
            // One plant for each twelfth of the round, shifted at random within its own slot: i =
            // 3 lands between 0.25 and 0.33. The index also picks the kind, which makes four
            // bushes, four grasses, two anemones and two cushions.
            Undergrowth(pen, plan.Table.At((i + chance.NextSingle()) / 12, 0.88f), i);
        }

        return pen;
    }

    /// <summary>Islets, stones in the surf, and the jetty with its boat.</summary>
    public ShapePen Offshore()
    {
        ShapePen pen = new(seed);
        foreach (Mesa islet in plan.Islets)
        {
            islet.Draw(pen, turf, rock);
            Undergrowth(pen, islet.Middle, chance.Next(6));
            Vector2 stone = islet.At(chance.NextSingle(), 1.7f);
            using ShapePen.Moved _ = pen.At(stone.X, 0.02f, stone.Y);
            pen.Boulder(0.13f, rock * 1.2f, islet.Seed);
        }

        Mesa front = plan.Meadows[^1];
        Vector2 start = front.At(0, 0.9f);
        using (pen.At(start.X, 0, start.Y))
        {
            pen.Jetty();
            using ShapePen.Moved _ = pen.At(-0.75f * MathF.Sign(front.Middle.X), 0.02f, 0.75f, turnY: 14);
            // The boat lies on the side opposite to the sign of the meadow's x. For a meadow at x
            // = 0, Sign gives 0 and the boat is not moved sideways at all.
            pen.Boat(Roofs[seed % Roofs.Length]);
        }

        return pen;
    }

    public ShapePen Beach()
    {
        ShapePen pen = new();
        foreach (Mesa mesa in plan.Mainland)
        {
            mesa.DrawBeach(pen, Tone.Hex(look.Sand) * new Vector3(0.8f, 0.74f, 0.64f));
        }

        return pen;
    }

    /// <summary>The place of a mesa that lies farthest from the table, turned aside by some share of a round.</summary>
    private static Vector2 Outer(Mesa mesa, float aside, float share) => mesa.At((MathF.Atan2(mesa.Middle.X, mesa.Middle.Y) / MathF.Tau) + aside, share);

    private void Hamlet(ShapePen pen)
    {
        for (int i = 0; i < 2; i++)
        {
            using ShapePen.Moved _ =
                pen.At(plan.Ground(Outer(plan.Meadows[0], (i - 0.5f) * 0.3f, 0.6f)), turnY: pen.Between(-25, 25), size: 1.05f - (0.2f * i));
            pen.Hut(Roofs[(seed + i) % Roofs.Length]);
        }
    }

    private void Grove(ShapePen pen, Mesa mesa, int trees)
    {
        // Centres the trees on the mesa's outermost point: three stand at -0.3, 0 and 0.3 of a
        // round, two at -0.15 and 0.15.
        for (int i = 0; i < trees; i++)
        {
            using ShapePen.Moved _ = pen.At(plan.Ground(Outer(mesa, (i - ((trees - 1) / 2f)) * 0.3f, 0.55f)), turnY: pen.Between(0, 360));
            Tree(pen, pen.Between(0.8f, 1.25f), i);
        }

        Undergrowth(pen, mesa.At(0, 0.65f), 0);
    }

    private void Tree(ShapePen pen, float height, int number)
    {
        switch (look.Growth)
        {
            case IslandGrowth.Palms:
                pen.Palm(height);
                break;
            case IslandGrowth.Pines:
                pen.Pine(height * 1.1f);
                break;
            case IslandGrowth.Kelp:
                using (pen.At(Vector3.Zero, size: 0.7f))
                {
                    pen.TallWeed(Tone.Hex("12605f"), Tone.Hex("8fe08a"), height * 2.2f);
                }

                break;
            default:
                using (pen.At(Vector3.Zero, size: height * 0.85f))
                {
                    // The number alternates kind and colours together, so a grove of three has
                    // Antlers at both ends and the other kind between them.
                    PlantKind kind = number % 2 == 0 ? PlantKind.Antlers : look.Growth == IslandGrowth.Corals ? PlantKind.Plates : PlantKind.Pipes;
                    pen.Add(nursery.Take(kind, number % 2 == 0 ? look.First : look.Second, chance));
                }

                break;
        }
    }

    private void Undergrowth(ShapePen pen, Vector2 place, int number)
    {
        using ShapePen.Moved _ = pen.At(plan.Ground(place), turnY: pen.Between(-40, 40));
        // Bushes return before the second scaling below, so their size of 0.14 to 0.2 is not
        // shrunk again.
        if (number % 3 == 0)
        {
            pen.Bush(pen.Between(0.14f, 0.2f), turf * new Vector3(0.6f, 0.8f, 0.85f));
            return;
        }

        using ShapePen.Moved small = pen.At(Vector3.Zero, size: pen.Between(0.3f, 0.45f));
        PlantKind kind = number % 3 == 1 ? PlantKind.Grass : number % 2 == 0 ? PlantKind.Anemone : PlantKind.Cushion;
        pen.Add(nursery.Take(kind, number % 2 == 0 ? look.First : look.Second, chance));
    }
}
