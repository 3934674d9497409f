/*
 * Draws nine species of shark from one set of paths. SharkIcons keeps a SharkBuild of colours and
 * proportions for each and makes two recipes of it, the whole animal and a round portrait, besides
 * a menu head taken from the reef shark. Running a recipe creates a FlatShark, whose constructor
 * bends the paths to the build, and then calls Paint, which lays outline, far fins, tail, body,
 * face and near fin from back to front. Portrait and head paint the whole shark first and crop it
 * afterwards.
 */
using System.Numerics;
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>
/// Flat sharks: "sharks" is the head on the menu; "shark-reef" and its like are whole animals for places that cannot wait for a
/// model, with "-round" portraits.
/// </summary>
internal sealed class SharkIcons : IIconSet
{
    /// <summary>
    /// A key becomes part of the icon names: "mako" gives "shark-mako" and "shark-mako-round". Head
    /// looks up "reef", so that entry must stay. What an entry leaves out takes the default in
    /// SharkBuild.
    /// </summary>
    private static readonly Dictionary<string, SharkBuild> Builds = new()
    {
        ["reef"] = new(0x5FA9D6, 0x2F74B0, 0xF3FAFF, 0x2A5F98) { Marks = SharkMarks.Tips },
        ["tiger"] = new(0x6FC0B4, 0x2F7F86, 0xFBF6E2, 0x2A6C78) { Marks = SharkMarks.Stripes, Girth = 1.1f, Tail = .95f, Nose = -3 },
        ["lemon"] = new(0xFFD667, 0xDB9A26, 0xFFF8DC, 0xB87618) { Dorsal = .85f, Girth = .94f, Tail = .9f },
        ["mako"] = new(0x5C7BFF, 0x2A3CB8, 0xF2F6FF, 0x25308F) { Dorsal = 1.12f, Girth = .8f, Tail = 1.12f, Nose = 7 },
        ["bull"] = new(0xA7A3B8, 0x655F7E, 0xF6F0F2, 0x4E4867) { Marks = SharkMarks.Scar, Dorsal = .8f, Girth = 1.2f, Tail = .85f, Nose = -5 },
        ["whale"] = new(0x4E86B8, 0x24507F, 0xEAF6FF, 0x1E4169) { Marks = SharkMarks.Spots, Dorsal = .62f, Girth = 1.24f, Tail = 1.05f, Nose = -4 },
        ["goblin"] = new(0xFFA9B8, 0xD4607E, 0xFFF0F0, 0xB14867) { Dorsal = .6f, Girth = .82f, Tail = 1.15f, Nose = 10 },
        ["ember"] = new(0xFF8B5E, 0xC93A3F, 0xFFF0DC, 0x8E2340) { Marks = SharkMarks.Stripes, Dorsal = 1.18f, Tail = 1.1f, Eye = 0x8CF5FF },
        ["night"] = new(
            0x7A62D8, 0x3A2A8C, 0xE6DEFF, 0x2C1F6E)
        { Marks = SharkMarks.Spots, Dorsal = .9f, Girth = .88f, Tail = 1.45f, Nose = 3, Eye = 0x8CFFD8 },
    };

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes
    {
        get
        {
            yield return KeyValuePair.Create("sharks", new IconRecipe(Head, 96, 96, 12, 94, 22));
            foreach ((string species, SharkBuild build) in Builds)
            {
                string name = "shark-" + species;
                // The FlatShark is made inside the lambda, so its shapes are built when the icon
                // is painted and not while the names are listed.
                yield return KeyValuePair.Create(name, Whole(p => new FlatShark(build).Paint(p)));
                yield return KeyValuePair.Create(name + "-round", Portrait(build));
            }
        }
    }

    /// <summary>
    /// 200 by 132 is the sheet the paths are laid out on. Long builds come close to its edge: the
    /// goblin's snout ends at x 198.
    /// </summary>
    private static IconRecipe Whole(Action<IconPainter> paint) => new(paint, 200, 132, 22);

    /// <summary>
    /// The circle runs from 112.5 to 195.5 across and from 20.5 to 103.5 down, which just fits a
    /// frame of 84 by 84 that starts at 112 and 20. Change circle and frame together, and keep Crop
    /// after Paint, since it trims what has been drawn.
    /// </summary>
    private static IconRecipe Portrait(SharkBuild build) => new(
        p =>
        {
            new FlatShark(build).Paint(p);
            p.Crop(Circle(154, 62, 41.5f));
        },
        84, 84, 0, 112, 20);

    private static void Head(IconPainter p)
    {
        // Without HasDorsal the fin is missing from the outline as well as the colours; otherwise
        // the edge of the neck would slice through it.
        var shark = new FlatShark(Builds["reef"]) { HasDorsal = false };
        Shape neck = Ellipse(156, 66, 52, 62);
        shark.Paint(p);
        // The crop alone would leave the cut without an outline. This first inks a band 2.6 wide
        // along the inside of the ellipse, limited to the shark's own shape.
        p.Fill((shark.Silhouette.Grow(1.5f) & neck) - neck.Grow(-2.6f), 0x0A1C3B).Crop(neck);
    }
}

/// <summary>
/// Tips are painted on the fins by Paint, the other marks on the trunk by PaintBody. A new value
/// paints nothing until one of them has a branch for it.
/// </summary>
internal enum SharkMarks
{
    None,
    Tips,
    Stripes,
    Spots,
    Scar,
}

/// <summary>Colours and build of a species; 1 is the reef shark's measure.</summary>
internal sealed record SharkBuild(uint Back, uint Flank, uint Belly, uint Fins)
{
    /// <summary>
    /// Stays None when not set, because None is the enum's first value; lemon, mako and goblin rely
    /// on this.
    /// </summary>
    public SharkMarks Marks { get; init; }

    public float Dorsal { get; init; } = 1;

    public float Girth { get; init; } = 1;

    public float Tail { get; init; } = 1;

    /// <summary>How far the snout reaches beyond the usual.</summary>
    public float Nose { get; init; }

    public uint Eye { get; init; } = 0xFFE27A;
}

/// <summary>One shark from the side, on a sheet of 200 x 132.</summary>
internal sealed class FlatShark
{
    private const uint Ink = 0x0A1C3B;

    private readonly SharkBuild build;
    private readonly Shape body;
    private readonly Shape tail;
    private readonly Shape dorsal;
    private readonly Shape smallDorsal;
    /// <summary>
    /// The two side fins take nothing from the build and can be set here. The other shapes need it
    /// and wait for the constructor.
    /// </summary>
    private readonly Shape nearFin = Path("M132 84 C126 100 110 116 88 124 C90 108 94 94 104 80 C112 76 126 76 132 84 Z", 1);
    private readonly Shape farFin = Path("M150 90 C148 102 142 112 130 120 C128 110 128 100 130 88 Z", 1);
    private readonly Shape pelvicFin;

    public FlatShark(SharkBuild build)
    {
        // Must come first: BendBody reads this field, and the path below is given that method.
        this.build = build;
        // How far the back rises with girth: 7.2 for the whale at 1.24, -6 for the mako at .8. The
        // fins below move by a share of it to stay seated on the trunk, the upper ones up and the
        // pelvic fin down.
        float rise = (build.Girth - 1) * 30;
        body = Path(
            "M188 63 C184 46 158 31 124 30 C92 29 62 42 40 56 Q30 62 40 68 C56 80 80 97 114 99 C142 100 160 95 174 86 C184 80 189 72 188 63 Z",
            .5f,
            BendBody);
        // Stretches just the upper lobe, above y 58, and leans it back as it grows. With the night
        // shark's 1.45 the tip at 8, 12 goes to about .8, -8.7. At y 58 both changes are zero, so
        // the lobes still join.
        tail = Path(
            "M50 54 C38 44 26 26 8 12 C9 32 14 47 22 59 C17 71 13 84 13 98 C26 90 40 78 50 70 Z",
            1,
            v => v.Y < 58 ? new(v.X - ((build.Tail - 1) * (58 - v.Y) * .35f), 58 - ((58 - v.Y) * build.Tail)) : v);
        // Scales the height above y 34 and leaves the base alone: the ember shark's 1.18 lifts the
        // tip from y 0 to about -6.1.
        dorsal = Path(
            "M88 40 C88 24 82 10 70 0 C98 2 118 16 128 38 Z",
            1,
            v => v.Y < 34 ? new(v.X, 34 - ((34 - v.Y) * build.Dorsal)) : v).Move(0, -rise * .8f);
        smallDorsal = Path("M54 52 C53 44 49 39 44 36 C55 36 63 41 68 48 Z", 1).Move(0, -rise * .3f);
        pelvicFin = Path("M76 86 C72 97 62 104 51 107 C52 98 55 90 60 81 Z", 1).Move(0, rise * .5f);
    }

    /// <summary>
    /// An object initializer sets this after the constructor has run, so the dorsal fin is built in
    /// either case and the flag is read later, by Silhouette and Paint.
    /// </summary>
    public bool HasDorsal { get; init; } = true;

    public Shape Silhouette
    {
        get
        {
            Shape all = body | tail | smallDorsal | nearFin | farFin | pelvicFin;
            return HasDorsal ? all | dorsal : all;
        }
    }

    public void Paint(IconPainter p)
    {
        Rgba back = Rgba.Hex(build.Back);
        Rgba flank = Rgba.Hex(build.Flank);
        Rgba fins = Rgba.Hex(build.Fins);
        // One grown silhouette under everything serves as the outline, so no ink line runs between
        // parts that touch.
        p.Fill(Silhouette.Grow(2.4f * p.Line), Ink)
            .Enamel(farFin, fins.Darker(.15f), fins.Darker(.4f), 86, 120, 0, .2f, 2)
            .Enamel(pelvicFin, flank, fins, 80, 108, .3f, .25f, 1.8f)
            .Enamel(tail, back, fins, 10, 98, .5f, .28f, 2.2f)
            .Enamel(smallDorsal, back, flank, 36, 52, .45f, 0, 1.6f);
        if (HasDorsal)
        {
            p.Enamel(dorsal, back, flank, 0, 40, .5f, .25f, 2.4f);
        }

        if (build.Marks == SharkMarks.Tips)
        {
            // Comes before the body, which then covers the fins' roots. Without a dorsal fin the
            // opacity is 0, so that fill adds nothing and the chain can go on.
            p.Fill(Path("M60 -6 L104 -2 L96 12 L72 16 Z"), Ink, HasDorsal ? .75f : 0, dorsal)
                .Fill(Path("M0 0 L30 10 L16 34 L0 30 Z"), Ink, .7f, tail)
                .Fill(Path("M0 100 L0 84 L26 84 L30 110 Z"), Ink, .7f, tail);
        }

        PaintBody(p, back, flank, fins);
        PaintFace(p);
        // The near fin lies on the body, where the outline beneath is already covered, so it gets
        // its own ink edge there. Outside the body the silhouette's outline serves.
        p.Fill(nearFin.Grow(2) & body.Grow(-1), Ink, .9f)
            .Enamel(nearFin, Rgba.Mix(back, flank, .3f), fins, 78, 124, .5f, .28f, 2.2f);
        // Cannot join the other tips above, because the fin's enamel would paint over it.
        if (build.Marks == SharkMarks.Tips)
        {
            p.Fill(Path("M80 130 L84 108 L104 118 Z"), Ink, .7f, nearFin);
        }
    }

    private void PaintBody(IconPainter p, Rgba back, Rgba flank, Rgba fins)
    {
        Rgba light = Rgba.Hex(build.Belly);
        Shape belly = Path("M196 66 C182 70 168 69 152 70 C128 72 110 78 90 77 C70 75 50 69 30 64 L30 130 L200 130 Z");
        p.Fill(body, IconPainter.Down(back, flank, 30, 84));
        // Marks have fixed places that do not follow the girth; the clip to the body keeps them
        // off the background. The belly is laid later and covers what reaches below its edge.
        switch (build.Marks)
        {
            case SharkMarks.Stripes:
                p.Fill(
                    Path("M58 40 L66 38 L62 66 Z M74 32 L84 30 L78 68 Z M92 26 L103 24 L96 72 Z M111 24 L121 24 L114 66 Z M46 48 L52 46 L50 64 Z", 1.2f),
                    fins.Darker(.25f), .8f, body);
                break;
            case SharkMarks.Spots:
                (float X, float Y, float Radius)[] spots =
                [
                    (58, 52, 2.4f), (70, 46, 3), (72, 60, 2.2f), (84, 40, 2.6f), (86, 54, 3.2f), (98, 46, 2.6f), (100, 62, 2.8f),
                    (110, 38, 3), (113, 53, 2.6f), (124, 44, 2.6f), (84, 68, 2), (60, 62, 1.8f), (138, 40, 2.4f), (50, 58, 1.6f),
                ];
                p.Fill(Union(spots.Select(s => Circle(s.X, s.Y, s.Radius * 1.05f))), back.Lighter(.65f), .85f, body);
                break;
        }

        // The body less a copy moved up by 3.6 leaves a sliver along the underside for shade. Less
        // a copy moved down by 2.3 it leaves one along the back for light, which fades in between
        // x 42 and 80.
        p.Soft(Ellipse(118, 36, 54, 9), 0xFFFFFF, 9, .38f, body)
            .Fill(belly, IconPainter.Down(light, Rgba.Mix(light, flank, .35f), 68, 100), 1, body)
            .Fill(body - body.Move(0, -3.6f), Ink, .2f, body)
            .Fill(body - body.Move(0, 2.3f), IconPainter.Across(Rgba.Clear, new Rgba(1, 1, 1, .62f), 42, 80), 1, body);
        if (build.Marks == SharkMarks.Scar)
        {
            p.Fill(Stroke("M100 42 L116 56 M112 40 L100 54", 2.2f), 0xFFE9E9, .8f, body);
        }

        p.Fill(
            Taper("M136 58 C132 64 132 72 136 79", 2.6f, 1.4f) | Taper("M129 59 C125 65 125 73 129 80", 2.4f, 1.3f)
                | Taper("M122 60 C118 66 118 73 122 80", 2.2f, 1.2f),
            Ink,
            .75f);
    }

    private void PaintFace(IconPainter p)
    {
        Shape mouth = Path("M184 74 C174 79 160 79 146 73 C149 86 160 92 171 88 C179 85 184 80 184 74 Z", .6f);
        Shape lid = Path("M140 30 L176 30 L176 55.2 L150.5 47 L140 44 Z");
        // The eye and its ring span about x 151 to 169, where BendBody changes next to nothing, so
        // fixed coordinates suit each build. The brow stroke follows the lid's slanted edge; move
        // them together.
        Shape eye = Ellipse(160, 55, 7.2f, 7.6f) - lid;
        p.Fill(mouth.Grow(1.8f), Ink)
            .Fill(mouth, IconPainter.Down(Rgba.Hex(0x8E1537), Rgba.Hex(0x5A0C2C), 74, 90))
            .Fill(Ellipse(166, 90, 11, 6), 0xFF7A86, 1, mouth)
            .Fill(Path("M148 73 L157 76 L153.5 83 Z M157 76 L165.5 77.6 L162 85 Z M166 77.6 L174.5 77 L171 84.5 Z M175 77 L182.5 74.5 L180 81 Z", .4f),
                0xFFFFFF, 1, mouth.Grow(.6f))
            .Fill(Path("M156 91 L160 83.5 L164 91 Z M165 92 L169 85 L173 90 Z", .4f), 0xE6F1F8, 1, mouth.Grow(.3f))
            .Fill(Taper("M149 74 C145 72 143 69 143.5 66", 2.6f, 1.2f), Ink)
            .Fill(Ellipse(160, 55, 8.9f, 9.3f) - lid, Ink)
            .Fill(eye, IconPainter.Down(Rgba.White, Rgba.Hex(build.Eye), 48, 62))
            .Fill(Ellipse(162.3f, 56, 3.5f, 4.6f), Ink, 1, eye)
            .Fill(Circle(160.6f, 54.2f, 1.5f), 0xFFFFFF, 1, eye)
            .Fill(Taper("M150.5 47 L170.5 53.2", 2.2f, 3.2f), Ink)
            .Fill(Ellipse(180, 61, 1.7f, 1.2f), Ink);
    }

    private Vector2 BendBody(Vector2 v)
    {
        // Grows from x 168 to the tip at 188 and fades to zero 22 units above or below y 63, so
        // Nose pulls out a point and not the whole front.
        float snout = Blend.Step(168, 188, v.X) * (1 - MathF.Min(1, MathF.Abs(v.Y - 63) / 22));
        // Full between x 60 and 105, and gone by 30 and 150, so the tail's root and the face keep
        // their size.
        float girth = (build.Girth - 1) * Blend.Step(150, 105, v.X) * Blend.Step(30, 60, v.X);
        // Depth scales about y 64: for the whale, a point at x 92, y 29 moves to 20.6.
        return new(v.X + (build.Nose * snout), 64 + ((v.Y - 64) * (1 + girth)));
    }
}
