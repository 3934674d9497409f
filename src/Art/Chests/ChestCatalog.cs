using System.Numerics;

namespace ZOLT.Art;

/// <summary>The game's chests by name, each with a body and materials of its own.</summary>
internal static class ChestCatalog
{
    private static readonly Vector3 Silver = Tone.Hex("c9d8e8");
    private static readonly Vector3 Iron = Tone.Hex("7c8798");
    private static readonly Vector3 Copper = Tone.Hex("e09050");

    public static IReadOnlyDictionary<string, Func<ChestSketch>> Designs { get; } = new Dictionary<string, Func<ChestSketch>>
    {
        ["Freechest"] = Parcel,
        ["MapEventChest"] = SeaChest,
        ["ArenaChest"] = Jaws,
        ["ArenaDeluxeChest"] = Crowned,
        ["DQChest"] = House,
        ["DoubleQuestChest"] = Present,
        ["BookChest"] = Clam,
        ["ExplorationChest0"] = Cask,
        ["ExplorationChest1"] = CoralShrine,
        ["ExplorationChest2"] = CrystalCase,
    };

    /// <summary>Plain boards tied up with rope.</summary>
    private static ChestSketch Parcel()
    {
        ChestSketch chest = new(1.9f, 0.66f, 0.95f) { Heap = 0.1f };
        Vector3 board = Tone.Hex("d69a5e");
        Vector2[] walls = chest.Case(board, board * 0.72f, boards: 4);
        Vector2[] slab = [new(0.72f, 0), new(0.72f, 0.2f), new(-0.72f, 0.2f), new(-0.72f, 0)];
        chest.Cover(slab, board * 1.08f, board * 0.72f, _ => 2.02f);
        chest.Box.Bands(walls, Palette.Rope, 0.1f, -0.5f, 0.5f);
        chest.Lid.Bands(slab, Palette.Rope, 0.1f, -0.5f, 0.5f);
        using ShapePen.Finished rope = chest.Lid.With(Palette.Rope);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            chest.Lid.Tube(
                [new(0, 0.28f, 0.1f), new(side * 0.28f, 0.52f, 0.14f), new(side * 0.5f, 0.42f, 0.14f), new(side * 0.34f, 0.28f, 0.12f), new(0, 0.28f, 0.1f)],
                _ => 0.055f, 8);
            chest.Lid.Tube([new(side * 0.5f, 0.23f, 0), new(side * 0.2f, 0.25f, 0.04f), new(0, 0.27f, 0.1f)], _ => 0.05f, 8);
        }

        using (chest.Lid.At(0, 0.3f, 0.12f))
        {
            chest.Lid.Ball(0.1f);
        }

        return chest;
    }

    /// <summary>What sailors take along: a blue vault with silver bands, and a compass on its front.</summary>
    private static ChestSketch SeaChest()
    {
        ChestSketch chest = new(2, 0.66f, 0.82f);
        Vector3 board = Tone.Hex("2f8ee0");
        Vector2[] walls = chest.Case(board, Silver);
        Vector2[] vault = ChestPen.Vault(0.66f, 0.72f);
        chest.Cover(vault, board, Silver);
        chest.Box.Bands(walls, Silver, 0.16f, -0.72f, 0.72f);
        chest.Lid.Bands(vault, Silver, 0.16f, -0.72f, 0.72f);
        using ShapePen.Moved front = chest.Lid.At(0, -0.04f, 0.7f);
        chest.Lid.Plate(0.29f, Palette.Gold, 0.08f);
        using ShapePen.Moved face = chest.Lid.At(0, 0, 0.075f);
        chest.Lid.Plate(0.22f, Palette.Cream, 0.02f);
        for (int i = 0; i < 4; i++)
        {
            using ShapePen.Moved needle = chest.Lid.At(0, 0, 0.03f, turnZ: i * 90);
            using ShapePen.Finished paint = chest.Lid.With(i == 0 ? Palette.Red : board * 0.6f);
            chest.Lid.Tube([Vector3.Zero, new(0, 0.1f, 0), new(0, 0.2f, 0)], share => 0.045f * (1 - share), 4, flat: 0.5f);
        }

        return chest;
    }

    /// <summary>For fighters: red iron that widens upwards, with teeth in its seam and along its back.</summary>
    private static ChestSketch Jaws()
    {
        ChestSketch chest = new(2.1f, 0.68f, 0.85f);
        Vector3 board = Tone.Hex("dc3f34");
        Vector2[] walls = chest.Case(board, Iron, foot: 0.76f);
        Vector2[] roof = [new(0.68f, 0), new(0.6f, 0.3f), new(0.34f, 0.5f), new(-0.34f, 0.5f), new(-0.6f, 0.3f), new(-0.68f, 0)];
        chest.Cover(roof, board, Iron, y => 2.1f - (y * 0.7f));
        chest.Box.Bands(walls, Iron, 0.14f, -0.5f, 0.5f);
        chest.Lid.Bands(roof, Iron, 0.14f, -0.5f, 0.5f);
        using ShapePen.Finished bone = chest.Lid.With(Palette.Bone, gloss: 0.7f);
        for (int i = -3; i <= 3; i++)
        {
            if (i != 0)
            {
                using ShapePen.Moved tooth = chest.Lid.At(i * 0.27f, 0.02f, 0.72f, turnX: 180);
                chest.Lid.Turned([new(0.11f, 0), new(0.07f, 0.12f), new(0, 0.27f)], 8);
            }
        }

        for (int i = -2; i <= 2; i++)
        {
            using ShapePen.Moved horn = chest.Lid.At(i * 0.32f, 0.5f, 0);
            float height = 0.42f - (0.06f * Math.Abs(i));
            chest.Lid.Tube([Vector3.Zero, new(0, height * 0.5f, -0.02f), new(0, height, -0.14f)], share => 0.11f * (1 - (share * 0.95f)), 9);
        }

        chest.Lock(Palette.Brass, 0.19f);
        return chest;
    }

    /// <summary>Violet lacquer on golden balls, under a crown.</summary>
    private static ChestSketch Crowned()
    {
        ChestSketch chest = new(2, 0.68f, 0.86f);
        Vector3 board = Tone.Hex("9146ea");
        Vector2[] walls = chest.Case(board, Palette.Gold, boards: 1);
        Vector2[] vault = ChestPen.Vault(0.68f, 0.5f);
        chest.Cover(vault, board, Palette.Gold);
        chest.Box.Bands(walls, Palette.Gold, 0.2f, -0.86f, 0.86f);
        chest.Lid.Bands(vault, Palette.Gold, 0.2f, -0.86f, 0.86f);
        chest.Feet(Palette.Gold);
        using (chest.Lid.At(0, 0.45f, 0))
        {
            using ShapePen.Finished gold = chest.Lid.With(Palette.Gold, gloss: 1);
            chest.Lid.Turned([new(0.42f, 0), new(0.44f, 0.06f), new(0.4f, 0.08f), new(0.42f, 0.2f), new(0.37f, 0.2f), new(0.35f, 0)], 24, edges: true);
            for (int i = 0; i < 7; i++)
            {
                using ShapePen.Moved around = chest.Lid.At(0, 0.18f, 0, turnY: i * 360 / 7f);
                using ShapePen.Moved ray = chest.Lid.At(0, 0, 0.4f, turnX: 12);
                chest.Lid.Turned([new(0.12f, 0), new(0.07f, 0.14f), new(0.02f, 0.26f)], 4);
                using ShapePen.Moved tip = chest.Lid.At(0, 0.28f, 0);
                using ShapePen.Finished stone = chest.Lid.With(i % 2 == 0 ? Palette.Rose : Tone.Hex("4fd8ff"), glow: 0.35f);
                chest.Lid.Ball(0.055f, 8, 6);
            }
        }

        chest.Lock(Palette.Gold, 0.23f);
        return chest;
    }

    /// <summary>A quest board's chest: a green gable, and a list pinned to its front.</summary>
    private static ChestSketch House()
    {
        ChestSketch chest = new(1.9f, 0.64f, 0.82f);
        Vector3 board = Tone.Hex("39b470");
        Vector2[] walls = chest.Case(board, Palette.Gold);
        Vector2[] gable = [new(0.8f, -0.02f), new(0.4f, 0.42f), new(0, 0.86f), new(-0.4f, 0.42f), new(-0.8f, -0.02f)];
        chest.Cover(gable, board, Palette.Gold, _ => 2.08f);
        chest.Lid.Bands(gable, Palette.Gold, 0.12f, -1, 1);
        chest.Box.Bands(walls, Palette.Gold, 0.12f, -0.82f, 0.82f);
        using (chest.Lid.With(Palette.Gold, gloss: 0.9f))
        {
            chest.Lid.Tube([new(-1.1f, 0.88f, 0), new(0, 0.9f, 0), new(1.1f, 0.88f, 0)], _ => 0.07f, 10);
        }

        using ShapePen.Moved front = chest.Box.At(0, 0.4f, 0.68f);
        using (chest.Box.With(Palette.Cream))
        {
            chest.Box.Box(0.56f, 0.62f, 0.05f, 0.02f);
        }

        using ShapePen.Finished ink = chest.Box.With(board * 0.55f);
        for (int i = 0; i < 3; i++)
        {
            using ShapePen.Moved line = chest.Box.At(0.03f, 0.17f - (i * 0.16f), 0.03f);
            chest.Box.Box(0.36f, 0.05f, 0.02f, 0);
        }

        return chest;
    }

    /// <summary>A yellow box with a red ribbon and a large bow.</summary>
    private static ChestSketch Present()
    {
        ChestSketch chest = new(1.75f, 0.7f, 0.92f) { Heap = 0.1f };
        Vector3 paper = Tone.Hex("ffc233");
        Vector2[] walls = chest.Case(paper, paper * 0.85f, boards: 1);
        Vector2[] slab = [new(0.8f, -0.06f), new(0.8f, 0.26f), new(-0.8f, 0.26f), new(-0.8f, -0.06f)];
        chest.Cover(slab, paper, paper * 0.85f, _ => 1.95f);
        chest.Box.Bands(walls, Palette.Red, 0.3f, 0);
        chest.Lid.Bands(slab, Palette.Red, 0.3f, 0);
        using ShapePen.Finished silk = chest.Lid.With(Palette.Red, gloss: 0.8f);
        using (chest.Lid.At(0, 0.13f, 0, turnY: 90))
        {
            Vector2[] across = [new(0.99f, -0.17f), new(0.99f, 0.14f), new(-0.99f, 0.14f), new(-0.99f, -0.17f)];
            chest.Lid.Extrude(ChestPen.Grown(across, 0.02f), _ => 0.3f);
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            chest.Lid.Tube(
                [new(0, 0.36f, 0.05f), new(side * 0.3f, 0.72f, 0.08f), new(side * 0.62f, 0.78f, 0.08f), new(side * 0.68f, 0.52f, 0.08f),
                    new(side * 0.34f, 0.36f, 0.08f), new(0, 0.36f, 0.05f)],
                _ => 0.11f, 8, flat: 1.5f);
            chest.Lid.Tube([new(0, 0.34f, 0.1f), new(side * 0.22f, 0.3f, 0.42f), new(side * 0.34f, 0.3f, 0.74f)], _ => 0.09f, 8, flat: 0.4f);
        }

        using (chest.Lid.At(0, 0.4f, 0.08f))
        {
            chest.Lid.Ball(0.17f);
        }

        return chest;
    }

    /// <summary>Two rosy shells around a pearl.</summary>
    private static ChestSketch Clam()
    {
        ChestSketch chest = new(2, 0.7f, 0.5f) { Line = 0 };
        Vector3 root = Tone.Hex("d84f98");
        Vector3 rim = Tone.Hex("ffc2dc");

        // Leaning towards each other, their rims meet.
        using (chest.Box.At(0, 0.5f, -0.78f, turnX: 68))
        {
            chest.Box.Scallop(1.5f, 0.85f, root, rim, detail: 2);
        }

        using (chest.Lid.At(0, 0, -0.78f, turnX: 112))
        using (chest.Lid.Stretched(1, 1, -1))
        {
            chest.Lid.Scallop(1.5f, 0.9f, root, rim, detail: 2);
        }

        chest.Lid.Light(new Vector3(0, -0.2f, 0), new Vector3(1.7f, 1.1f, 1.3f), 2.2f, halo: 0);

        using (chest.Box.At(0, 0.5f, 0))
        {
            using (chest.Box.Stretched(1, 0.2f, 0.7f))
            using (chest.Box.With(Tone.Hex("ff8fb4"), gloss: 0.8f))
            {
                chest.Box.Ball(0.85f, 24, 12);
            }

            using (chest.Box.At(0, 0.22f, 0.05f))
            {
                chest.Box.Pearl(0.24f, 0.6f);
            }
        }

        return chest;
    }

    /// <summary>A keg that lies in a cradle.</summary>
    private static ChestSketch Cask()
    {
        ChestSketch chest = new(1.9f, 0.66f, 0.78f);
        Vector3 oak = Tone.Hex("b0723c");
        Half(chest.Lid, up: 1);
        using (chest.Box.At(0, 0.78f, 0))
        {
            Half(chest.Box, up: -1);
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using ShapePen.Moved leg = chest.Box.At(side * 0.6f, 0.13f, 0);
            using ShapePen.Finished wood = chest.Box.With(Palette.DarkWood);
            chest.Box.Box(0.2f, 0.3f, 1.4f, 0.04f);
        }

        chest.Lining(ChestPen.Vault(0.58f, 0.58f), _ => 1.8f);
        chest.Fill(1.5f, 0.46f);
        chest.Lock(Iron);
        return chest;

        void Half(ShapePen pen, int up)
        {
            using ShapePen.Finished wood = pen.With(gloss: 0.3f);
            pen.Sheet(14, 18, (u, v) => Stave((u * 2) - 1, v, 0), (_, v) => oak * ((int)(v * 9) % 2 == 0 ? 1.08f : 0.82f), back: up < 0);
            pen.Color = oak * 0.8f;
            foreach (int end in (ReadOnlySpan<int>)[-1, 1])
            {
                int hub = pen.Point(new Vector3(end * 0.88f, 0, 0), Vector3.UnitX * end);
                for (int i = 0; i <= 18; i++)
                {
                    pen.Point(Stave(end, i / 18f, 0) with { X = end * 0.88f }, Vector3.UnitX * end);
                }

                for (int i = 1; i <= 18; i++)
                {
                    pen.Triangle(hub, hub + i, hub + i + 1);
                }
            }

            using ShapePen.Finished hoop = pen.With(Iron, gloss: 0.9f);
            foreach (float x in (ReadOnlySpan<float>)[-0.88f, -0.42f, 0.42f, 0.88f])
            {
                pen.Sheet(2, 18, (u, v) => Stave(x + ((u - 0.5f) * 0.14f), v, 0.035f), back: up < 0);
            }

            Vector3 Stave(float along, float v, float raised)
            {
                (float sin, float cos) = MathF.SinCos(v * MathF.PI);
                float radius = raised + 0.68f - (0.16f * along * along);
                return new Vector3(along * 0.95f, up * sin * radius, cos * radius);
            }
        }
    }

    /// <summary>Sea-green boards below a roof that swings upwards, overgrown with coral.</summary>
    private static ChestSketch CoralShrine()
    {
        ChestSketch chest = new(1.8f, 0.62f, 0.84f);
        Vector3 board = Tone.Hex("27b8aa");
        Vector2[] walls = chest.Case(board, Copper);
        Vector2[] roof =
        [
            new(0.92f, 0.1f), new(0.7f, 0.08f), new(0.5f, 0.16f), new(0.36f, 0.32f), new(0.28f, 0.54f), new(-0.28f, 0.54f), new(-0.36f, 0.32f),
            new(-0.5f, 0.16f), new(-0.7f, 0.08f), new(-0.92f, 0.1f),
        ];
        chest.Cover(roof, board, Copper, static y => 1.34f + (1.1f * MathF.Pow(1 - Math.Clamp(y / 0.54f, 0, 1), 2)));
        chest.Box.Bands(walls, Copper, 0.13f, -0.62f, 0.62f);
        chest.Feet(Copper, 0.15f);
        using (chest.Lid.With(Tone.Hex("ff6f5c"), gloss: 0.4f))
        {
            Branch(-0.3f, 0.5f, -14);
            Branch(0.02f, 0.62f, 4);
            Branch(0.36f, 0.42f, 20);
        }

        chest.Lock(Copper, 0.2f);
        return chest;

        void Branch(float x, float height, float lean)
        {
            using ShapePen.Moved _ = chest.Lid.At(x, 0.55f, 0, turnZ: -lean);
            chest.Lid.Tube([Vector3.Zero, new(0.02f, height * 0.5f, 0), new(-0.02f, height, 0)], share => 0.085f - (0.025f * share), 9);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                float fork = height * (side < 0 ? 0.38f : 0.55f);
                chest.Lid.Tube(
                    [new(0, fork, 0), new(side * 0.14f, fork + 0.08f, 0.02f), new(side * 0.17f, fork + 0.24f, 0.03f)], share => 0.062f - (0.015f * share), 8);
            }
        }
    }

    /// <summary>Cut like a stone, with crystals that break out of its lid.</summary>
    private static ChestSketch CrystalCase()
    {
        ChestSketch chest = new(2, 0.68f, 0.8f);
        Vector3 board = Tone.Hex("4a4fc4");
        Vector3 ice = Tone.Hex("8fe8ff");
        chest.Case(board, ice, foot: 0.62f, boards: 2);
        Vector2[] facets = [new(0.68f, 0), new(0.58f, 0.26f), new(0.24f, 0.42f), new(-0.24f, 0.42f), new(-0.58f, 0.26f), new(-0.68f, 0)];
        chest.Cover(facets, board * 1.1f, ice, static y => 2 - (y * 2.1f));
        ReadOnlySpan<(float X, float Z, float Lean, float Height)> stones =
            [(0, 0, 0, 0.86f), (-0.27f, 0.04f, 20, 0.62f), (0.28f, 0, -24, 0.66f), (-0.46f, -0.02f, 42, 0.42f),
                (0.5f, 0.04f, -46, 0.4f), (0.08f, 0.24f, -8, 0.4f)];
        foreach ((float x, float z, float lean, float height) in stones)
        {
            using ShapePen.Moved _ = chest.Lid.At(x, 0.41f, z, turnX: z * 70, turnZ: lean);
            chest.Lid.Gem(0.15f + (height * 0.06f), height, ice);
        }

        using (chest.Lid.At(0, 0, 0.72f, turnX: 90))
        {
            chest.Lid.Gem(0.2f, 0.16f, Tone.Hex("ff6fd0"));
        }

        return chest;
    }
}
