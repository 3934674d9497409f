using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>A chest as one sees it from the front: the same box and the same lid, shut and open.</summary>
/// <remarks>On a sheet of 100 x 100. Box and lid meet at <see cref="Seam"/>; the open lid stands behind the box.</remarks>
internal class ChestLook
{
    public const float Seam = 56;

    private const float Ground = 93;

    public Shape Box { get; init; } = Path("M8 56 L92 56 L88.5 93 L11.5 93 Z", 2.2f);

    public Shape Lid { get; init; } = Path("M6 57 L6 42 C6 21 22 12 50 12 C78 12 94 21 94 42 L94 57 Z", 1.6f);

    /// <summary>The lid from below, with the edge that lies on the box.</summary>
    public Shape Open { get; init; } = Path("M7 62 L6 36 C4 13 20 2 50 2 C80 2 96 13 94 36 L93 62 Z", 1.6f);

    public ChestMetal Metal { get; init; } = ChestMetal.Gold;

    public uint Board { get; init; } = 0xCE7F40;

    public uint Lining { get; init; } = 0x7A1E3A;

    /// <summary>Boards below each other, of the box and of the lid.</summary>
    public int Boards { get; init; } = 3;

    /// <summary>Where bands go round box and lid.</summary>
    public float[] Bands { get; init; } = [22, 78];

    public float BandWidth { get; init; } = 5.2f;

    /// <summary>How much of its breadth the box keeps at the ground.</summary>
    public float Foot { get; init; } = .92f;

    /// <summary>How much of its breadth the lid keeps at its top.</summary>
    public float Crown { get; init; } = .86f;

    /// <summary>On the plate in front, drawn on a sheet of its own.</summary>
    public Shape? Emblem { get; init; } = Emblems.Fin;

    public float PlateSize { get; init; } = 1;

    /// <summary>How far the treasure rises over the edge.</summary>
    public float Heap { get; init; } = 1.5f;

    /// <summary>What stands on top of the lid, from back to front.</summary>
    public ChestOrnament[] Crest { get; init; } = [];

    /// <summary>How much lower the crest stands when the lid is open: most of it hides behind.</summary>
    public float CrestSinks { get; init; } = 5;

    public Action<IconPainter>? OnLid { get; init; }

    public void PaintShut(IconPainter p)
    {
        PaintBox(p);
        PaintLid(p);
    }

    public void PaintOpen(IconPainter p)
    {
        PaintBack(p);
        PaintBox(p);
    }

    /// <summary>The open lid with all that lies before it: everything behind the box's front.</summary>
    public virtual void PaintBack(IconPainter p)
    {
        Shape hollow = Open.Grow(-8.5f);
        Shape deep = hollow.Grow(-4.5f).Move(0, 2.5f);
        p.Body(WithCrest(Open, CrestSinks));
        PaintCrest(p, CrestSinks);
        Metal.Paint(p, Open, 2, 60, seam: 0);
        p.Fill(hollow.Grow(2.4f), Lit(.6f))
            .Fill(hollow.Grow(2.4f) - hollow.Grow(2.4f).Move(0, -1.6f), Lit(1.5f))
            .Fill(hollow.Grow(1), Metal.Seam)
            .Fill(hollow, IconPainter.Down(Rgba.Hex(Lining).Darker(.35f), Rgba.Hex(Lining).Lighter(.2f), 10, 56))
            .Soft(deep, 0x12041A, 2.6f, .6f, hollow);
        for (int i = 1; i < 5; i++)
        {
            float x = 50 + ((i - 2.5f) * 17);
            p.Fill(Stroke($"M{50 + ((x - 50) * .8f)} 8 C{x} 22 {x} 34 {x} 60", .9f), 0x0C0210, .5f, hollow);
        }

        // The gold shines up into the lid.
        p.Soft(Ellipse(50, 58, 44, 32), 0xFF7A14, 20, .8f, hollow)
            .Soft(Ellipse(50, 54, 34, 19), 0xFFC23A, 14, .85f, hollow)
            .Soft(Ellipse(50, 48, 25, 11), 0xFFF6B8, 11, .95f, hollow);
        foreach (float angle in (float[])[-180, -155, -127, -90, -53, -25, 0])
        {
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(angle));
            float reach = 20;
            while (Open.Distance(50 + (cos * reach), 38 + (sin * reach)) < -4.4f)
            {
                reach += .25f;
            }

            Metal.Rivet(p, 50 + (cos * reach), 38 + (sin * reach));
        }

        Treasure.Paint(p, Box, Heap);
    }

    /// <summary>The box from the front, with its upper edge.</summary>
    public virtual void PaintBox(IconPainter p)
    {
        p.Body(Box);
        Boarding(p, Box, Seam, Ground, 0);
        p.Soft(Box.Move(0, -34), 0x1A0618, 4, .45f, Box);
        foreach (float x in Bands)
        {
            Shape band = Beam(x, Seam - 2, 50 + ((x - 50) * Foot), Ground + 2);
            p.Soft(band.Move(1.6f, 1.2f), 0x1A0618, 1.6f, .4f, Box);
            Metal.Paint(p, band, Seam, Ground, Box);
            Array.ForEach([70f, 84], y => Metal.Rivet(p, 50 + ((x - 50) * float.Lerp(1, Foot, (y - Seam) / (Ground - Seam))), y));
        }

        Metal.Paint(p, (Box - Box.Grow(-2.8f)) & Shape.Box(50, 90, 60, 22), 70, Ground, Box, .8f);
        Shape rim = Shape.Box(50, Seam + 2.6f, 46, 3.4f, 1.6f) & Box.Grow(1.2f);
        p.Soft(rim.Move(0, 3), 0x1A0618, 2, .5f, Box);
        Metal.Paint(p, rim, Seam - 1, Seam + 6);
        if (Emblem is not null)
        {
            Shape plate = Path("M37.5 58 L62.5 58 L62.5 74 C62.5 82 55.5 85 50 88 C44.5 85 37.5 82 37.5 74 Z", 2).Scale(PlateSize, 50, 76);
            p.Soft(plate.Grow(1).Move(1.4f, 2), 0x1A0618, 2, .5f, Box);
            Metal.Paint(p, plate, 56, 88, seam: 1.6f);
            Shape sign = Emblem.Scale(.16f * PlateSize, 50, 50).Move(0, 23.5f);
            p.Fill(sign.Move(0, .8f), Metal.Glint, .9f, plate).Fill(sign, Metal.Seam, .92f);
        }
    }

    /// <summary>The lid as it lies on the box.</summary>
    public virtual void PaintLid(IconPainter p)
    {
        p.Fill(WithCrest(Lid, 0).Grow(4.5f * p.Line), 0x0A1C3B);
        PaintCrest(p, 0);
        Boarding(p, Lid, 12, Seam - 5, 1);
        p.Soft(Ellipse(40, 23, 26, 4.5f), 0xFFFFFF, 5, .4f, Lid);
        foreach (float x in Bands)
        {
            Shape band = Beam(50 + ((x - 50) * Crown), 8, x, Seam);
            p.Soft(band.Move(1.6f, 1), 0x1A0618, 1.6f, .35f, Lid);
            Metal.Paint(p, band, 12, Seam + 4, Lid);
            Metal.Rivet(p, x + ((50 - x) * .06f), 41);
        }

        OnLid?.Invoke(p);
        Shape rim = Shape.Box(50, Seam - 3.2f, 47, 4, 1.6f) & Lid.Grow(2.4f);
        p.Soft(rim.Move(0, -2.4f), 0x1A0618, 2, .3f, Lid);
        Metal.Paint(p, rim, Seam - 7, Seam + 1);
        if (Emblem is not null)
        {
            Metal.Paint(p, Path("M43.5 48 L56.5 48 L56.5 56 C56.5 60 53 61.5 50 61.5 C47 61.5 43.5 60 43.5 56 Z", 1.4f), 47, 62, seam: 1.3f);
            p.Fill(Circle(50, 53.6f, 1.9f) | Shape.Box(50, 56.3f, .9f, 2.2f, .4f), Metal.Seam);
        }
    }

    private Shape WithCrest(Shape lid, float down) => Union([lid, .. Crest.Select(one => one.Part.Move(0, down))]);

    private void PaintCrest(IconPainter p, float down)
    {
        foreach (ChestOrnament one in Crest)
        {
            Shape part = one.Part.Move(0, down);
            p.Fill(part.Grow(1.1f), 0x0A1C3B).Enamel(part, one.Top, one.Bottom, one.From + down, one.To + down, .7f, .3f, 1.8f);
        }
    }

    private Shape Beam(float x0, float y0, float x1, float y1) =>
        Polygon(0, new(x0 - BandWidth, y0), new(x0 + BandWidth, y0), new(x1 + BandWidth, y1), new(x1 - BandWidth, y1));

    /// <summary>Painted boards: rounded by their light, darker towards both sides, with a little grain.</summary>
    private void Boarding(IconPainter p, Shape part, float top, float bottom, float arch)
    {
        Rgba light = Lit(1.3f);
        Rgba deep = Lit(.62f);
        float height = (bottom - top) / Boards;
        p.Fill(part, (x, y) =>
        {
            float aside = (x - 50) / 44;
            float bent = y + (arch * 7 * aside * aside * (1 - ((y - top) / (bottom - top))) * -1);
            float row = (bent - top) / height;
            float within = row - MathF.Floor(row);
            Rgba tone = Rgba.Mix(light, deep, Math.Clamp((((y - top) / (bottom - top)) * .62f) + (within * .26f), 0, 1));
            return Rgba.Mix(tone, Lit(.26f), .62f * MathF.Pow(MathF.Abs(aside), 3));
        });
        for (int i = 1; i < Boards; i++)
        {
            float y = top + (i * height);
            string seam = $"M2 {y + (arch * 5)} C26 {y - (arch * 1.5f)} 74 {y - (arch * 1.5f)} 98 {y + (arch * 5)}";
            p.Fill(Stroke(seam, 1.3f), Lit(.2f), .85f, part).Fill(Stroke(seam, .7f).Move(0, 1.1f), Lit(1.7f), .7f, part);
        }

        if (p.Line < 1)
        {
            for (int i = 0; i < Boards * 3; i++)
            {
                float y = top + ((i + .6f) * height / 3);
                float x = 14 + (i * 37 % 58);
                p.Fill(Taper($"M{x} {y} C{x + 6} {y - 1.1f} {x + 12} {y + 1.1f} {x + 20} {y}", .7f, .2f), Lit(.3f), .4f, part);
            }
        }
    }

    /// <summary>The boards in more or less light.</summary>
    private Rgba Lit(float light)
    {
        Rgba board = Rgba.Hex(Board);
        return new Rgba(
            Math.Clamp(board.R * light, .05f, 1), Math.Clamp((board.G * light) + ((light - 1) * .05f), .02f, 1), Math.Clamp(board.B * light, .06f, 1));
    }
}

/// <summary>A painted part of what stands on a lid; its colours run from one height to another.</summary>
internal sealed record ChestOrnament(Shape Part, uint Top, uint Bottom, float From, float To);
