/*
 * Builds what encloses the ring of a battle ground: stands with a crowd, an arcade along the wall
 * and a gate of jaws. Each part is a record whose settings are read when Draw is called with the
 * shared GroundSketch. Draw places its shapes with sketch.At, which turns them towards the fight,
 * and the using blocks undo each move or finish before the next shape. Negative degrees lie on the
 * left, and that sign picks the left or right light throughout. Lights given to the pen are later
 * baked into the scenery, while glowing shapes are drawn as mesh.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A round wall with rows of seats between lamps, full of fish that cheer: half of them for each side of the fight.</summary>
public sealed record Stands : GroundPart
{
    public Color32 Wall { get; init; } = new(0x4c, 0x43, 0x8a);

    public Color32 Rim { get; init; } = new(0xe6, 0xbf, 0x78);

    public Color32 Seats { get; init; } = new(0x5d, 0x4f, 0x9e);

    public int Rows { get; init; } = 6;

    /// <summary>Share of the seats that are taken.</summary>
    public float Crowd { get; init; } = 0.9f;

    /// <summary>Linear light over the left half and over the right one.</summary>
    public Vector3 LeftLight { get; init; } = new(0.12f, 0.95f, 1.35f);

    public Vector3 RightLight { get; init; } = new(1.6f, 0.62f, 0.16f);

    internal override void Draw(GroundSketch sketch)
    {
        // The wall is 3.9 high at radius 9.2; each row then rises by 1.1 and goes back by 0.85.
        // Spread is in degrees to both sides, far beyond the 87 or so that the crowd fills.
        const float edge = GroundSketch.Edge, spread = 130, wall = 3.9f, step = 1.1f, depth = 0.85f;
        ShapePen pen = sketch.Pen;
        Vector3 stone = Wall.ToVector3();
        Vector3 rim = Rim.ToVector3();
        Vector3 seats = Seats.ToVector3();
        Ring(edge, 0, edge, wall, stone * 0.75f, stone * 1.2f, 4);
        using (pen.With(gloss: 0.4f))
        {
            Ring(edge - 0.3f, wall, edge - 0.3f, wall + 0.4f, rim * 0.85f, rim);
            Ring(edge - 0.3f, wall + 0.4f, edge + 0.6f, wall + 0.42f, stone * 1.6f, stone * 1.3f);
        }

        for (int row = 0; row < Rows; row++)
        {
            // Starts where the cap of the wall ends, at radius 9.8 and height 4.32. With six rows
            // the last one begins at radius 14.05 and height 9.82.
            float radius = edge + 0.6f + (row * depth);
            float height = wall + 0.42f + (row * step);
            // First the upright front of the step, then the tread, which starts at the same radius
            // and height so that no gap opens between them.
            Ring(radius, height, radius, height + step, seats * 0.45f, seats, 1);
            Ring(radius, height + step, radius + depth, height + step + 0.02f, seats * 1.45f, seats * 0.7f);
            Seat(row, radius + (depth * 0.45f), height + step + 0.26f);
            if (row % 2 == 0)
            {
                Lamps(radius - 0.05f, height + step + 0.05f);
            }
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (float degrees in (ReadOnlySpan<float>)[14, 34, 54])
            {
                using ShapePen.Moved _ = sketch.At(side * degrees, edge + 1.6f, wall + 4.2f);
                // Six broad lights without halos colour the stands, three on each side. The many
                // small lamps of the rows are glowing balls and get no light of their own here.
                pen.Light(Vector3.Zero, (side < 0 ? LeftLight : RightLight) * 0.85f, 4.6f, halo: 0);
            }
        }

        // Draws a band from radius r0 and height y0 to r1 and y1. Equal radii give an upright
        // wall, nearly equal heights a floor. The colour goes from low at the first edge to high
        // at the second.
        void Ring(float r0, float y0, float r1, float y1, Vector3 low, Vector3 high, int rows = 1) => pen.Sheet(
            58, rows,
            (u, v) => GroundSketch.Around(((u * 2) - 1) * spread, float.Lerp(r0, r1, v), float.Lerp(y0, y1, v)),
            (_, v) => Tone.Mix(low, high, v));

        // A string of lights along the edge of a row, in the colour of its side.
        void Lamps(float radius, float height)
        {
            const int count = 48;
            for (int i = 0; i < count; i++)
            {
                // Places lie at half steps, so none falls on 0 degrees: the two nearest are at
                // about -1.7 and 1.7, one in each colour.
                float degrees = (((i + 0.5f) / count * 2) - 1) * 82;
                // The lights may exceed 1, but here they serve as a surface colour. The left
                // default plus 0.25 gives (0.37, 1.2, 1.6), clamped to (0.37, 1, 1).
                Vector3 light = Vector3.Clamp((degrees < 0 ? LeftLight : RightLight) + new Vector3(0.25f), Vector3.Zero, Vector3.One);
                using (sketch.At(degrees, radius, height, size: 0.09f))
                using (pen.With(light, glow: 1.9f))
                {
                    pen.Ball(1, 4, 2);
                }
            }
        }

        void Seat(int row, float radius, float height)
        {
            const int places = 42;
            for (int i = 0; i < places; i++)
            {
                // A Crowd of 1 fills every seat. By default about 227 of the 252 places in six
                // rows are taken.
                if (pen.Between(0, 1) > Crowd)
                {
                    continue;
                }

                // A place is about 4.1 degrees wide. Odd rows are shifted by half of that, so that
                // fish look between the heads before them, and the random share breaks up the
                // columns.
                float degrees = (((i + pen.Between(0.3f, 0.7f) + (row % 2 * 0.5f)) / places * 2) - 1) * 87;
                using (sketch.At(degrees, radius, height, size: pen.Between(0.27f, 0.4f)))
                {
                    Spectator(pen);
                    if (pen.Choose(5) == 0)
                    {
                        Pennant(pen, degrees < 0 ? LeftLight : RightLight);
                    }
                }
            }
        }
    }

    /// <summary>
    /// Drawn around the origin at a radius of about 1; the caller's move sets size and direction.
    /// The eyes sit at positive z, the side that faces the fight.
    /// </summary>
    private static void Spectator(ShapePen pen)
    {
        Vector3 color = Tone.Hex(pen.Choose(6) switch { 0 => "ff8a5a", 1 => "5ad0c8", 2 => "ffcf5a", 3 => "c07ae8", 4 => "ff7aa8", _ => "7ab8ff" });
        float joy = pen.Between(0.1f, 0.24f);
        using ShapePen.Finished _ = pen.With(sway: joy);
        using (pen.With(color * 0.85f, gloss: 0.4f))
        using (pen.Stretched(1, 1.1f, 1))
        {
            pen.Ball(1, 7, 4);
        }

        using (pen.With(Tone.Hex("fff3c4"), glow: 1.2f))
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                using (pen.At(side * 0.42f, 0.25f, 0.86f))
                {
                    pen.Ball(0.21f, 4, 2);
                }
            }
        }
    }

    /// <summary>Waved over the head.</summary>
    private static void Pennant(ShapePen pen, Vector3 light)
    {
        using ShapePen.Finished _ = pen.With(Vector3.Clamp(light, new Vector3(0.1f), Vector3.One), glow: 0.3f, sway: 0.3f);
        // The triangles below count on from this index, so the five points must follow each other
        // with no other point between them. The first three make the pole, the last two the free
        // corners of the cloth, which shares the pole's top.
        int pole = pen.Point(new Vector3(0.7f, 0.6f, 0.5f), Vector3.UnitZ);
        pen.Point(new Vector3(0.82f, 0.6f, 0.5f), Vector3.UnitZ);
        pen.Point(new Vector3(0.76f, 3.1f, 0.5f), Vector3.UnitZ);
        pen.Point(new Vector3(0.76f, 1.9f, 0.5f), Vector3.UnitZ);
        // Set just before the tip of the cloth, so that it swings further than the pole and the
        // cloth flaps.
        pen.Sway = 0.5f;
        pen.Point(new Vector3(2.3f, 2.5f, 0.5f), Vector3.UnitZ);
        pen.Triangle(pole, pole + 1, pole + 2);
        pen.Triangle(pole + 3, pole + 4, pole + 2);
    }
}

/// <summary>Arches with light behind them along the wall, and lanterns between.</summary>
public sealed record Arcade : GroundPart
{
    public Color32 Stone { get; init; } = new(0x9c, 0x8c, 0xc8);

    /// <summary>Linear light of the lanterns on the left and on the right.</summary>
    public Vector3 LeftLight { get; init; } = Palette.TealLight;

    public Vector3 RightLight { get; init; } = Palette.RedLight;

    internal override void Draw(GroundSketch sketch)
    {
        const float step = 15;
        ShapePen pen = sketch.Pen;
        for (int i = -7; i <= 7; i++)
        {
            // Leaves out the arches at -15, 0 and 15 degrees, which keeps the middle open; twelve
            // remain, from 30 to 105 degrees on each side.
            if (Math.Abs(i) < 2)
            {
                continue;
            }

            Vector3 light = i > 0 ? RightLight : LeftLight;
            using (sketch.At(i * step, GroundSketch.Edge - 0.15f))
            {
                pen.LitArch(1.35f, 2.75f, Tone.Hex("16123c"), Vector3.Clamp(light * 0.5f, Vector3.Zero, Vector3.One), 0.6f);
                pen.StoneArch(1.4f, 2.8f, 0.3f, 0.42f, Stone.ToVector3());
            }

            // Half a step further out than its arch, so the arch at 30 degrees has its pillar at
            // 37.5 and the one at -30 at -37.5.
            using (sketch.At((i + (i > 0 ? 0.5f : -0.5f)) * step, GroundSketch.Edge - 0.3f))
            {
                pen.Turned([new(0.42f, 0), new(0.42f, 0.3f), new(0.27f, 0.42f), new(0.24f, 3.1f), new(0.4f, 3.3f), new(0.42f, 3.8f)], 9,
                    _ => Stone.ToVector3() * 1.15f);
                using (pen.At(0, 2.1f, 0.42f))
                {
                    pen.Lantern(0.62f, light, 2.6f);
                }
            }
        }
    }
}

/// <summary>The jawbone gate through which champions come.</summary>
public sealed record JawGate : GroundPart
{
    public float Size { get; init; } = 1.9f;

    internal override void Draw(GroundSketch sketch)
    {
        // The gate is drawn into a sketch of its own, then copied over under the move below, which
        // scales its mesh, lamps and parts together.
        BuildingSketch gate = new();
        JawArena.Draw(gate);
        using ShapePen.Moved _ = sketch.At(0, GroundSketch.Edge - 2.3f, size: Size);
        sketch.Pen.Add(gate.Body.Mesh);
        // Adding the mesh takes just the shapes, so the lamps are handed over one by one, a little
        // brighter.
        foreach (ModelLamp lamp in gate.Body.Lamps)
        {
            sketch.Pen.Light(lamp.Position, lamp.Color * 1.15f, lamp.Reach, lamp.Halo);
        }

        // What shines through the gate lies on the sand before it.
        sketch.Pen.Light(new Vector3(0, 1.1f, 1.5f), Palette.WarmLight * 1.3f, 2.6f, halo: 0.9f);

        // Sway grows with the height in the part's own space, so it must be set before the part is
        // added: a point at 0.5 gets 0.08, while those at or below 0 stand still.
        foreach (BuildingPart part in gate.Parts)
        {
            for (int i = 0; i < part.Pen.Mesh.Finishes.Count; i++)
            {
                // Nobody moves the fires here: the current lets their tips dance.
                part.Pen.Mesh.Finishes[i] = part.Pen.Mesh.Finishes[i] with { Sway = 0.16f * MathF.Max(0, part.Pen.Mesh.Positions[i].Y) };
            }

            using (sketch.Pen.At(part.Place))
            {
                sketch.Pen.Add(part.Pen.Mesh);
            }
        }
    }
}
