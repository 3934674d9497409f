/*
 * Makes the icons for skills and buffs out of a small set of drawn motifs. Skills and Buffs are
 * tables that name a picture for each entry, and Skills may add a badge; Of turns such a pair into
 * a recipe, either a motif's paint method, a mix of two named icons, or an icon found in
 * IconLibrary. Recipes joins the motifs themselves, both tables and two plain names into one list.
 * The paint methods below share no changing state and draw from back to front on a square of about
 * 100 units.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>
/// Pictures of skills ("skill-BASH"), of what strengthens or ails a shark ("buff-Frozen"), and of what bubbles bring. Skills
/// that are alike share a picture and differ in its corner.
/// </summary>
public sealed class SkillIcons : IIconSet
{
    /// <summary>
    /// Names of whole icons, used as corner badges. "bite" also stands as a plain literal in the
    /// table for skills tied to attacks, so a new value for Fighter would change the fighter skills
    /// and leave those as they are.
    /// </summary>
    private const string Tank = "shield";
    private const string Fighter = "bite";
    private const string Assassin = "speed";

    /// <summary>
    /// Keys are written without a prefix. Recipes publishes them as "motif-" plus the key, and that
    /// longer form is what a badge in the table below must use.
    /// </summary>
    private static readonly Dictionary<string, Action<IconPainter>> Motifs = new()
    {
        ["ram"] = Ram, ["saw"] = Saw, ["dash"] = Dash, ["aim"] = Aim, ["wound"] = Wound, ["skull"] = Skull, ["lonely"] = Lonely,
        ["poison"] = Poison, ["fire"] = Fire, ["stars"] = Stars, ["frost"] = Frost, ["shock"] = Shock, ["blind"] = Blind, ["charm"] = Charm,
        ["mirror"] = Mirror, ["charge"] = Charge, ["clean"] = Clean, ["attack"] = Attack, ["silent"] = Silent, ["swap"] = Swap,
        ["shell"] = Shell, ["arm"] = Arm, ["ink"] = InkCloud,
    };

    /// <summary>Skill, picture, and what its corner adds.</summary>
    private static readonly (string Skill, string Picture, string? Badge)[] Skills =
    [
        ("BASH", "ram", null), ("BUZZSAW", "saw", null), ("CHARGE", "dash", null),
        ("TANK_HUNTER", "aim", Tank), ("FIGHTER_HUNTER", "aim", Fighter), ("ASSASSIN_HUNTER", "aim", Assassin),
        ("LIFE_BASED_DAMAGE_SELFLOW", "wound", "badge-up"), ("LIFE_BASED_DAMAGE_OPPONENTLOW", "skull", null), ("LIFE_BASED_DAMAGE_LASTALLY", "lonely", null),
        ("SACRIFICE", "wound", "bite"), ("SACRIFICE_STUN", "wound", "motif-stars"), ("SACRIFICE_LAVA", "wound", "motif-fire"),
        ("SACRIFICEALL", "wound", "friends"), ("SACRIFICEALL_CDCHARGE", "wound", "motif-charge"),
        ("DAMAGE_ROUNDWIN_HEAL", "trophy", "heart"), ("DAMAGE_ROUNDWIN_HEAL_ASSA", "trophy", Assassin), ("DAMAGE_ROUNDWIN_HEAL_ALLLIFE", "trophy", "friends"),
        ("DAMAGE_ROUNDWIN_CDCHARGE", "trophy", "motif-charge"), ("DAMAGE_ROUNDWIN_ATKSPD_UP", "trophy", "motif-dash"),
        ("DAMAGE_ROUNDWIN_CDCHARGE_FREEZE", "frost", "trophy"),
        ("POISON", "poison", "friends"), ("POISON_SINGLE", "poison", null), ("POISON_TANK", "poison", Tank), ("POISON_ALLTIME", "poison", "hourglass"),
        ("POISONATTACK", "poison", "bite"),
        ("SEAR", "fire", null), ("SEARATTACK", "fire", "bite"),
        ("STUN", "stars", null), ("ASSASSIN_STUN", "stars", Assassin), ("FROZEN_ATTACK", "frost", null), ("FREEZE_ALL", "frost", "motif-silent"),
        ("ELECTRIC_SHOCK", "shock", null),
        ("BLIND", "blind", null), ("BLIND_ATTACK", "blind", "bite"), ("CHARM", "charm", null), ("CHARM_FIGHTER", "charm", Fighter),
        ("REFLECTION", "mirror", null), ("CD_RECOVERY", "charge", null), ("CD_RECOVERY_LIFELOW", "charge", "heart"), ("DEBUFF_RETURN", "clean", "bite"),
        ("PASSIVE_ATKUP", "attack", "badge-up"), ("PASSIVE_ATKUP_ASSASSIN", "attack", Assassin), ("PASSIVE_ATKUP_FIGHTER", "attack", Fighter),
        ("PASSIVE_ATKUP_TANK", "attack", Tank),
        ("PASSIVE_CRITUP", "aim", "badge-up"), ("PASSIVE_CRITUP_ASSASSIN", "aim", Assassin), ("PASSIVE_CRITUP_FIGHTER", "aim", Fighter),
        ("PASSIVE_CRITUP_TANK", "aim", Tank),
        ("PASSIVE_CDUP", "charge", "badge-up"),
        ("PASSIVE_SWITCH_HEAL", "swap", "heart"), ("PASSIVE_SWITCH_CDRECOVERY", "swap", "motif-charge"), ("PASSIVE_SWITCH_PURGE", "swap", "motif-clean"),
        ("PASSIVE_WINNER_HEAL", "trophy", "heart"), ("PASSIVE_WINNER_CDRECOVERY", "trophy", "motif-charge"),
        ("PASSIVE_ALLYDEATH_ATKUP", "lonely", "motif-attack"), ("PASSIVE_ALLYDEATH_CRITUP", "lonely", "motif-aim"),
        ("PASSIVE_ALLYDEATH_HEAL", "lonely", "heart"), ("PASSIVE_ALLYDEATH_CHARGE", "lonely", "motif-charge"),
        ("PASSIVE_BOSSFIGHT_ATKUP_20PERCENT", "arm", "badge-up"), ("PASSIVE_BOSSFIGHT_ATKUP_50PERCENT", "arm", "motif-attack"),
        ("BOSS_SQUEEZE", "arm", null), ("BOSS_INK", "ink", null), ("BOSS_STORM", "shock", "friends"),
    ];

    /// <summary>
    /// Buffs carry no badge. "trophy" is not a motif, so AfterWin is the entry that makes Of ask
    /// IconLibrary.
    /// </summary>
    private static readonly (string Buff, string Picture)[] Buffs =
    [
        ("Harmless", "stars"), ("Frozen", "frost"), ("Silent", "silent"), ("Blind", "blind"), ("Poisoned", "poison"), ("Burning", "fire"),
        ("Attack", "attack"), ("CriticalRate", "aim"), ("BlockRate", "shell"), ("Faster", "dash"), ("Haste", "charge"), ("Reflecting", "mirror"),
        ("AfterWin", "trophy"),
    ];

    /// <summary>
    /// The list is built in full at each read, so the library lookup in Of happens then and not
    /// when an icon is painted. Attack and Aim are published again under plain names beside their
    /// "motif-" ones.
    /// </summary>
    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes =>
    [
        .. Motifs.Select(static motif => KeyValuePair.Create("motif-" + motif.Key, new IconRecipe(motif.Value))),
        .. Skills.Select(static skill => KeyValuePair.Create("skill-" + skill.Skill, Of(skill.Picture, skill.Badge))),
        .. Buffs.Select(static buff => KeyValuePair.Create("buff-" + buff.Buff, Of(buff.Picture, null))),
        KeyValuePair.Create("attack", new IconRecipe(Attack)),
        KeyValuePair.Create("critical", new IconRecipe(Aim)),
    ];

    /// <summary>
    /// A badge leads to a mix of two icons by name: "poison" with "hourglass" becomes
    /// "motif-poison" with "hourglass", because the picture gets its prefix here and the badge is
    /// passed as written. Without a badge a motif is painted directly, and another name is looked
    /// up. The mark after Find is just a promise to the compiler, so such a name must be one the
    /// library knows.
    /// </summary>
    private static IconRecipe Of(string picture, string? badge) =>
        badge is not null ? IconMix.Of(Motifs.ContainsKey(picture) ? "motif-" + picture : picture, badge, 0.5f, 0.92f)
        : Motifs.TryGetValue(picture, out Action<IconPainter>? paint) ? new IconRecipe(paint)
        : IconLibrary.Find(picture)!;

    /// <summary>A head hits: a jagged burst round a fin.</summary>
    private static void Ram(IconPainter p)
    {
        // The angle of -90 turns the first of the nine points straight up. The paler star inside
        // uses the same count and angle, so its points line up with these.
        Shape burst = Star(50, 50, 47, 29, 9, -90, 1.5f);
        Shape fin = Emblems.Fin.Scale(.52f);
        // Body is called a second time for the fin, after the burst is coloured, so that the fin
        // stands out with an edge of its own.
        p.Body(burst)
            .Enamel(burst, 0xFFF08A, 0xFF7A1F, 4, 96, .7f, .25f, 4)
            .Fill(Star(50, 50, 36, 23, 9, -90, 1), 0xFFFBE0, .9f)
            .Body(fin.Move(0, -1))
            .Enamel(fin.Move(0, -1), 0x7FC2F0, 0x24579C, 26, 74, .6f, .25f, 3);
    }

    private static void Saw(IconPainter p)
    {
        // Ten teeth at steps of 36 degrees close the circle; another count needs 360 divided by
        // it. Their inner corners lie about 24 and 34 from the centre, inside the disc of 36, so
        // the union leaves no gaps at the roots.
        Shape blade = Union(Enumerable.Range(0, 10).Select(static i => Path("M44 16 L70 5 L64 30 Z", 1).Turn(i * 36))) | Circle(50, 50, 36);
        p.Body(blade)
            .Enamel(blade, 0xFFFFFF, 0x8FA9C4, 4, 96, .8f, .3f, 3.5f)
            .Fill(Circle(50, 50, 24), 0x3D5B80)
            .Enamel(Circle(50, 50, 21), 0xFF8A6A, 0xD92F3E, 28, 72, .5f, .2f, 3)
            .Fill(Circle(50, 50, 7), 0x0A1C3B);
    }

    private static void Dash(IconPainter p)
    {
        Shape arrow = Path("M44 10 L94 50 L44 90 L44 68 L22 68 L22 32 L44 32 Z", 3);
        // The speed lines end at x 14 and the arrow starts at 22, so they stay separate shapes
        // though one Body call takes them both.
        Shape tails = Line(4, 40, 14, 40, 7) | Line(2, 58, 14, 58, 7);
        p.Body(arrow | tails)
            .Enamel(tails, 0xBFF6FF, 0x4FC3E8, 34, 64, .5f, .1f, 2)
            .Enamel(arrow, 0x9CF5EE, 0x1488B8, 10, 90, .7f, .28f, 4)
            .Fill(Path("M54 32 L76 50 L54 68 Z", 2), 0xFFFFFF, .85f);
    }

    private static void Aim(IconPainter p)
    {
        // A disc of 37 less one of 25 leaves a ring 12 wide. The four marks run from 5 to 26 units
        // off the edges and so cross it completely; they are coloured after the ring to lie on
        // top.
        Shape ring = Circle(50, 50, 37) - Circle(50, 50, 25);
        Shape marks = Line(50, 5, 50, 26, 10) | Line(50, 74, 50, 95, 10) | Line(5, 50, 26, 50, 10) | Line(74, 50, 95, 50, 10);
        // The centre gets its own Body call because it stands free in the hole and is no part of
        // the first outline.
        p.Body(ring | marks)
            .Enamel(ring, 0xFF9C7C, 0xE02B3C, 12, 88, .7f, .28f, 3.5f)
            .Enamel(marks, 0xFFFFFF, 0xC4D4E4, 4, 96, .5f, .25f, 2.5f)
            .Body(Circle(50, 50, 9), 3)
            .Enamel(Circle(50, 50, 9), 0xFFF07A, 0xFF9D12, 40, 60, .6f, .2f, 2);
    }

    private static void Wound(IconPainter p)
    {
        Shape crack = Path("M58 14 L42 36 L58 48 L40 62 L52 96 L56 66 L72 50 L56 38 L70 20 Z");
        // The crack is clipped to the heart, so its ends may run past the edge and still meet it
        // cleanly. The shine comes last, turned about its own centre.
        p.Body(Emblems.Heart)
            .Enamel(Emblems.Heart, 0xFF8A9A, 0xC8153F, 10, 90, .6f, .3f, 4.5f)
            .Fill(crack, 0x5A0A24, 1, Emblems.Heart)
            .Fill(Ellipse(28, 32, 9, 6).Turn(-35, 28, 32), 0xFFFFFF, .85f);
    }

    private static void Skull(IconPainter p)
    {
        Shape skull = Path("M50 6 C78 6 94 24 92 48 C91 60 84 66 76 70 L76 90 L24 90 L24 70 C16 66 9 60 8 48 C6 24 22 6 50 6 Z", 3);
        // The glints sit 3 to the right of and 3 above the middle of both sockets, so the skull
        // looks one way; mirroring them would make it squint. The gaps between the teeth run to y
        // 92, past the jaw at 90, and the clip trims them.
        p.Body(skull)
            .Enamel(skull, 0xFFFFFF, 0xB9CBDD, 6, 90, .8f, .3f, 4)
            .Fill(Circle(32, 46, 12) | Circle(68, 46, 12), 0x17294A)
            .Fill(Circle(35, 43, 4) | Circle(71, 43, 4), 0xFF5A4A)
            .Fill(Path("M50 56 L57 68 L43 68 Z", 1), 0x17294A)
            .Fill(Line(38, 76, 38, 92, 4) | Line(50, 76, 50, 92, 4) | Line(62, 76, 62, 92, 4), 0x17294A, .85f, skull);
    }

    /// <summary>One fin before a low sun.</summary>
    private static void Lonely(IconPainter p)
    {
        Shape disc = Circle(50, 50, 43);
        // Scaled first and moved after, so the shift of 4 is in units of the sheet and not shrunk
        // by .62.
        Shape fin = Emblems.Fin.Scale(.62f).Move(0, 4);
        // The sea starts at y 68 and hides the lower part of the sun, so it must follow it. The
        // fin is cut off at y 74 by the box taken from its clip, and the wave stroke, swinging
        // about y 72, hides that cut.
        p.Body(disc)
            .Enamel(disc, 0xFF9A5A, 0x5A2A8C, 8, 92, .5f, .25f, 4)
            .Fill(Circle(50, 58, 22), 0xFFE27A, 1, disc)
            .Fill(Box(50, 88, 50, 20), IconPainter.Down(Rgba.Hex(0x2E66B8), Rgba.Hex(0x12305E), 68, 94), 1, disc)
            .Fill(fin, 0x0F2346, 1, disc - Box(50, 92, 50, 18))
            .Fill(Stroke("M20 72 Q35 67 50 72 Q65 77 80 72", 3.5f), 0xBFEAFF, .9f, disc);
    }

    private static void Poison(IconPainter p)
    {
        // The skull is a circle with a small box for a jaw: the circle ends at y 79 and the box at
        // 83. The eyes repeat the drop's light green, so they look like holes through it.
        p.Body(Emblems.Drop)
            .Enamel(Emblems.Drop, 0xD4FF7A, 0x2E8F3C, 6, 94, .6f, .3f, 4)
            .Fill(Circle(50, 62, 17) | Box(50, 76, 9, 7, 2), 0x123F2A)
            .Fill(Circle(43, 61, 5) | Circle(57, 61, 5), 0xD4FF7A)
            .Fill(Ellipse(38, 40, 4, 8).Turn(25, 38, 40), 0xFFFFFF, .8f);
    }

    private static void Fire(IconPainter p)
    {
        Shape flame = Path("M54 3 C58 24 90 40 86 68 C83 86 68 97 50 97 C30 97 14 84 15 63 C16 48 29 42 32 26 C41 32 44 42 45 48 C54 36 56 18 54 3 Z", 1);
        Shape core = Path("M52 46 C56 58 70 64 68 78 C67 88 60 93 50 93 C40 93 32 87 33 77 C34 68 42 66 44 56 C49 60 50 62 51 66 Z", 1);
        // The pale core goes over the flame without a clip, so its path has to stay inside; it
        // ends at y 93, the flame at 97.
        p.Body(flame)
            .Enamel(flame, 0xFFB03A, 0xE0241F, 8, 96, .5f, .25f, 4)
            .Fill(core, IconPainter.Down(Rgba.Hex(0xFFFBD0), Rgba.Hex(0xFFC42E), 48, 92));
    }

    private static void Stars(IconPainter p)
    {
        // The small stars mirror each other about x 50, at 23 and 77, and their angles lean 20
        // degrees to either side of -90. The big one is coloured last and covers them where they
        // overlap.
        Shape big = Star(50, 36, 30, 14, 5, -90, 2.5f);
        Shape left = Star(23, 71, 20, 9, 5, -110, 2);
        Shape right = Star(77, 71, 20, 9, 5, -70, 2);
        p.Body(big | left | right)
            .Enamel(left, 0xFFEE7A, 0xFF9417, 50, 92, .6f, .25f, 2.6f)
            .Enamel(right, 0xFFEE7A, 0xFF9417, 50, 92, .6f, .25f, 2.6f)
            .Enamel(big, 0xFFF7A8, 0xFFA417, 6, 66, .7f, .25f, 3.4f);
    }

    /// <summary>
    /// A single shape from Emblems, so a change to that snowflake changes the frost skills and the
    /// Frozen buff as well.
    /// </summary>
    private static void Frost(IconPainter p) =>
        p.Body(Emblems.Snow).Enamel(Emblems.Snow, 0xF2FDFF, 0x49A8EC, 6, 94, .8f, .25f, 3);

    private static void Shock(IconPainter p)
    {
        Shape ball = Circle(50, 50, 42);
        Shape bolt = Path("M58 14 L28 54 L47 54 L40 88 L74 44 L54 44 Z", 2);
        // The glow is held inside the ball by its clip and lies under the bolt. The bolt grown by
        // 2.5 then puts a dark edge between the two, without which yellow would run into yellow.
        p.Body(ball)
            .Enamel(ball, 0x7C6BFF, 0x2A1C8C, 8, 92, .5f, .28f, 4)
            .Soft(bolt, 0xFFF3A0, 9, .9f, ball)
            .Fill(bolt.Grow(2.5f), 0x1B1260, .7f)
            .Enamel(bolt, 0xFFFBC0, 0xFFC02A, 14, 88, .5f, .1f, 2.4f);
    }

    private static void Blind(IconPainter p)
    {
        Shape eye = Path("M3 50 C22 18 78 18 97 50 C78 82 22 82 3 50 Z", 1);
        Shape bar = Line(18, 86, 82, 14, 12);
        // The bar is in the first Body so that its ends share the outer outline, and gets another
        // after the eye is painted, since the eye would have covered its edge.
        p.Body(eye | bar)
            .Enamel(eye, 0xFFFFFF, 0xC5D6E6, 24, 76, .7f, .25f, 3)
            .Enamel(Circle(50, 50, 20), 0x6FB8FF, 0x2050A8, 30, 70, .4f, .2f, 3)
            .Fill(Circle(50, 50, 9), 0x0A1C3B)
            .Body(bar, 3)
            .Enamel(bar, 0xFF8A6A, 0xC9203A, 14, 86, .5f, .2f, 3);
    }

    private static void Charm(IconPainter p)
    {
        Shape small = Emblems.Heart.Scale(.44f).Move(28, -26);
        // Drawn after the small heart, with a second Body call, so a clean edge parts the two
        // where they overlap. Both are scaled about the middle before they are moved.
        Shape big = Emblems.Heart.Scale(.84f).Move(-6, 8);
        p.Body(big | small)
            .Enamel(small, 0xFFD0F0, 0xF05CB8, 4, 46, .6f, .2f, 2.5f)
            .Body(big, 3)
            .Enamel(big, 0xFF9AD8, 0xD92A8C, 24, 92, .6f, .28f, 4)
            .Fill(Ellipse(28, 42, 8, 5).Turn(-35, 28, 42), 0xFFFFFF, .9f);
    }

    private static void Mirror(IconPainter p)
    {
        Shape shield = Path("M50 5 C62 14 78 17 92 17 C95 54 82 80 50 96 C18 80 5 54 8 17 C22 17 38 14 50 5 Z", 1.5f);
        // Shrinking the shield by 11 gives a pane that follows the frame, so a new outline brings
        // its glass along. The two streaks of light are clipped to it.
        Shape glass = shield.Grow(-11);
        p.Body(shield)
            .Enamel(shield, 0xE3CCFF, 0x6E3DE6, 6, 94, .7f, .3f, 3.5f)
            .Fill(glass, IconPainter.Down(Rgba.Hex(0xF4FCFF), Rgba.Hex(0x8CC8F5), 18, 84))
            .Fill(Line(28, 66, 68, 26, 9) | Line(44, 74, 74, 44, 5), 0xFFFFFF, .95f, glass);
    }

    private static void Charge(IconPainter p)
    {
        // The ring opens at -60 degrees, near x 67.5, y 21.7, and the arrow head is placed over
        // that end. Change the angle and the head must move too.
        Shape ring = Arc(50, 52, 35, -60, 230, 13);
        Shape head = Path("M54 4 L54 34 L84 18 Z", 2);
        Shape bolt = Path("M57 30 L34 58 L47 58 L42 80 L68 50 L54 50 Z", 1.5f);
        // Ring and head are coloured as one shape, so light and shade run across the joint without
        // a seam.
        p.Body(ring | head | bolt)
            .Enamel(ring | head, 0xB6F58A, 0x2FA046, 10, 92, .6f, .28f, 3.4f)
            .Enamel(bolt, 0xFFF7A8, 0xFFB02A, 28, 82, .6f, .15f, 2.4f);
    }

    private static void Clean(IconPainter p)
    {
        Shape bubble = Circle(46, 56, 36);
        Shape small = Circle(80, 24, 15);
        // The pair of numbers after the colours follows a shape's top and bottom with a little to
        // spare: the big bubble reaches from y 20 to 92 and gets 18 and 94, the small one from 9
        // to 39 and gets 8 and 40. Keep them in step when a circle changes, or the shading no
        // longer fits it.
        p.Body(bubble | small)
            .Enamel(small, 0xE8FCFF, 0x59BDEB, 8, 40, .7f, .2f, 2.5f)
            .Enamel(bubble, 0xC8F6FF, 0x2F9FDC, 18, 94, .7f, .28f, 4)
            .Fill(Ellipse(30, 40, 11, 7).Turn(-40, 30, 40), 0xFFFFFF, .95f)
            .Fill(Star(54, 62, 20, 5, 4, 0), 0xFFFFFF);
    }

    /// <summary>A tooth, for everything that makes bites stronger.</summary>
    private static void Attack(IconPainter p)
    {
        Shape tooth = Path("M8 16 C34 4 66 4 92 16 C88 52 70 80 52 97 C34 80 14 52 8 16 Z", 2);
        // Wider than the tooth on both sides, from x 4 to 96. The clip to the tooth gives the gum
        // its outer edge, so just its lower curve is seen as drawn.
        Shape gum = Path("M4 10 C34 -2 66 -2 96 10 L92 32 C66 22 34 22 8 32 Z", 1);
        p.Body(tooth)
            .Enamel(tooth, 0xFFFFFF, 0xBDD0E2, 10, 96, .8f, .3f, 5)
            .Fill(gum, IconPainter.Down(Rgba.Hex(0xFF8A7A), Rgba.Hex(0xC9203A), 4, 30), 1, tooth)
            .Fill(Path("M26 36 C30 56 38 70 46 82 C36 70 24 54 22 37 Z"), 0xFFFFFF, .9f);
    }

    private static void Silent(IconPainter p)
    {
        // The tail starts at y 66, above the bubble's lower edge at 75, so the union has no seam
        // and gets one outline.
        Shape bubble = Box(50, 42, 44, 33, 22) | Path("M26 66 L24 94 L52 70 Z", 2);
        p.Body(bubble)
            .Enamel(bubble, 0xFFFFFF, 0xC5D6E6, 8, 92, .7f, .25f, 4)
            .Fill(Line(34, 26, 66, 58, 11) | Line(66, 26, 34, 58, 11), 0xD92F3E);
    }

    private static void Swap(IconPainter p)
    {
        // Shrinks the arrow towards 60, 20 instead of the middle, which keeps it in the upper
        // part: its tip at 94, 35 goes to about 88.6, 32.6.
        Shape upper = Path("M8 26 L56 26 L56 8 L94 35 L56 62 L56 44 L8 44 Z", 2.5f).Scale(.84f, 60, 20);
        // Half a turn about the middle gives the second arrow, with its tip near 11.4, 67.4. Edit
        // the upper one and this follows, but the shading numbers below are written out for each.
        Shape lower = upper.Turn(180);
        p.Body(upper | lower)
            .Enamel(lower, 0xFFB08A, 0xE8433A, 48, 94, .6f, .28f, 3.5f)
            .Enamel(upper, 0x9CF5EE, 0x1488B8, 6, 54, .6f, .28f, 3.5f);
    }

    /// <summary>What no jaws can crack.</summary>
    private static void Shell(IconPainter p)
    {
        Shape shell = Path("M50 8 L86 28 L86 70 L50 92 L14 70 L14 28 Z", 6);
        Shape plate = Path("M50 30 L68 40 L68 60 L50 71 L32 60 L32 40 Z", 2);
        // The seams start at the plate's six corners and run beyond the shell, where the clip ends
        // them. Their starting points repeat the plate's coordinates, so a moved corner must be
        // changed in both. The plate is painted last and covers the inner ends.
        p.Body(shell)
            .Enamel(shell, 0xE8C57A, 0x9A5A22, 6, 94, .6f, .3f, 4)
            .Fill(Stroke("M50 30 L50 6 M68 40 L90 27 M68 60 L90 73 M50 71 L50 96 M32 60 L10 73 M32 40 L10 27", 5), 0x5A2E10, .8f, shell)
            .Fill(plate.Grow(3), 0x5A2E10, .8f)
            .Enamel(plate, 0xC6E88A, 0x4E8F3C, 28, 72, .6f, .25f, 3);
    }

    /// <summary>An arm of the deep.</summary>
    private static void Arm(IconPainter p)
    {
        // The stroke narrows from 30 at the root to 10 at the curled tip. The suckers below are
        // placed by hand along it and shrink from 5 to 4; they do not follow the path when it
        // changes.
        Shape arm = Taper("M24 80 C14 50 34 18 64 18 C88 18 90 50 70 54 C56 56 52 42 62 38", 30, 10);
        p.Body(arm)
            .Enamel(arm, 0xFF9AA8, 0x9E2560, 8, 96, .6f, .3f, 4.5f)
            .Fill(Circle(27, 66, 5) | Circle(32, 50, 5) | Circle(43, 38, 4.5f) | Circle(58, 29, 4), 0xFFE0DC, .95f, arm);
    }

    private static void InkCloud(IconPainter p)
    {
        // Joining the circles before Body gives the cloud one outline and one run of colour;
        // painted singly, they would show as overlapping discs.
        Shape cloud = Circle(34, 52, 24) | Circle(62, 42, 28) | Circle(58, 68, 20) | Circle(84, 66, 9) | Circle(18, 80, 8) | Circle(30, 20, 8);
        p.Body(cloud)
            .Enamel(cloud, 0x6A58B8, 0x1C1646, 12, 90, .5f, .28f, 4)
            .Fill(Ellipse(50, 30, 10, 5).Turn(-30, 50, 30), 0xFFFFFF, .7f);
    }
}
