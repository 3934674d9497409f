/*
 * Draws rewards as icons whose look follows from a table row or a number. Recipes walks the chest
 * table and the ranges of tiers, gifts and frames, and Make pairs each name with a painter that
 * runs later. Chests are left to ChestLook, while Medal, Sack and Frame work out colours and
 * counts by arithmetic and then paint a body and its layers from back to front. The ranges in
 * Recipes must fit the colour tables, as Medal and Frame index them directly.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>Chests by kind and colour, sacks, medals of the arena and frames around portraits.</summary>
internal sealed class RewardIcons : IIconSet
{
    /// <summary>
    /// Stands in for gold on the ornaments of frames 3 and 12, whose own tones are golden already.
    /// </summary>
    private const uint Silver = 0xB8CCE0;

    /// <summary>What adventures bring opens as a sailor's chest, and so is announced as one.</summary>
    private const uint SeaBlue = 0x2A86E4;

    /// <summary>
    /// The name follows "item-" in the icon's key, so its spelling, spaces included, is part of
    /// that key.
    /// </summary>
    private static readonly (string Name, uint Color, Shape Emblem)[] Chests =
    [
        ("Polar", 0x9FD4F2, Emblems.Snow), ("Sandy", 0xE2B25A, Emblems.Sun), ("Coastal", 0x2FA3C9, Emblems.Wave),
        ("Tropical", 0x3FB35A, Emblems.Leaf), ("Electro", 0x6A55E0, Emblems.Bolt), ("Temperate", 0x58A88C, Emblems.Drop),
        ("Nocturnal", 0x3A3F86, Emblems.Moon), ("Cloned", 0x8FA6BC, Emblems.Twins), ("Prehistoric", 0x9A6B3C, Emblems.Tooth),
        ("Deep", 0x1F4A7A, Emblems.Lantern), ("Reef", 0xF0705E, Emblems.Coral), ("Pelagic", 0x2E6FD0, Emblems.Fin),
        ("Monster", 0x7A2F5A, Emblems.Jaws), ("Mutated", 0x7BB32E, Emblems.Eye), ("Fire", 0xE2472F, Emblems.Flame),
        ("Ice", 0x62C4E8, Emblems.Crystal), ("None", 0x6C7A92, Emblems.Question),
        ("DQ Chest", 0x2FA866, Emblems.Sheet), ("DailyEventChest", SeaBlue, Emblems.Sun),
        ("SubFreeMapChest", SeaBlue, Emblems.Compass), ("StoryLineChest", SeaBlue, Emblems.Flag),
        ("TutorialChest", 0xD98A3A, Emblems.Hand), ("DiverChest", 0x4A5A78, Emblems.Anchor),
        ("LevelupChest", 0x3FA84F, Emblems.Up), ("IdleChest", SeaBlue, Emblems.Hourglass), ("EndlessChest", SeaBlue, Emblems.Infinity),
        ("ObjectiveChest", 0xC24A3F, Emblems.Star), ("ReefInteractionChest", 0x2FB3A0, Emblems.Hand), ("PartyChest", 0xE255A0, Emblems.Note),
        ("PartyHCChest", 0x9A4FE0, Emblems.Note), ("WinGachaReward", 0xF0A030, Emblems.Ball),
        ("BossFightChest", SeaBlue, Emblems.Jaws), ("FFBulidReward", 0x3C9AC0, Emblems.Up), ("ArenaOccupyReward", 0xC8382F, Emblems.Flag),
        ("BubblesReward", 0x4FB8E8, Emblems.Ball),
    ];

    /// <summary>Metals of the arena's tiers, three tiers each after the first one.</summary>
    private static readonly (uint Top, uint Bottom, uint Field)[] Metals =
    [
        (0xC7B79A, 0x7F6A4C, 0x5C7C8F), (0xF0B07A, 0xA55A2A, 0x2F7F8F), (0xF2F8FF, 0x8FA6C2, 0x2E6FC0),
        (0xFFEB8C, 0xF59A1B, 0x2F9A5A), (0xB8FFF4, 0x24A8B8, 0x1F4A9A), (0xF0B8FF, 0x9A3FD8, 0x7A1F4A),
    ];

    /// <summary>
    /// Donation gifts go in groups of five: the group picks the cloth and the place within it the
    /// pearls. Gift 13 gives 12 / 5 = 2, the third colour, and 12 % 5 + 1 = 3 pearls. Each frame is
    /// entered twice, frame 1 as "item-Frame01" and as "frame-1001".
    /// </summary>
    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes =>
    [
        .. Chests.Select(static chest => Make("item-" + chest.Name, LookOf(chest.Color, chest.Emblem).PaintShut)),
        .. Enumerable.Range(0, 16).Select(static tier => Make($"item-ArenaTier{tier}", p => Medal(p, tier))),
        .. Enumerable.Range(1, 60).Select(static gift => Make($"item-DonateReward{gift}", p => Sack(p, Hue((gift - 1) / 5), ((gift - 1) % 5) + 1, 0xE8B04A))),
        .. Enumerable.Range(1, 5).Select(static gift => Make($"item-DonateRewardS{gift:00}", p => Sack(p, 0xF0B02C, gift, 0xC8304A))),
        .. Enumerable.Range(1, 12).SelectMany(static frame => (IEnumerable<KeyValuePair<string, IconRecipe>>)
            [Make($"item-Frame{frame:00}", p => Frame(p, frame)), Make($"frame-{1000 + frame}", p => Frame(p, frame))]),
        Make("item-StarterPack", static p => Sack(p, 0x2FA0D8, 1, 0xF5A623)),
        Make("item-GiftPack", static p => Sack(p, 0xE2556C, 1, 0xFFD65A)),
    ];

    private static KeyValuePair<string, IconRecipe> Make(string name, Action<IconPainter> paint) => new(name, new IconRecipe(paint));

    /// <summary>
    /// The colour also decides the metal: whatever is painted in SeaBlue gets silver fittings, all
    /// else gold.
    /// </summary>
    private static ChestLook LookOf(uint color, Shape emblem) =>
        new() { Board = color, Emblem = emblem, PlateSize = 1.35f, Metal = color == SeaBlue ? ChestMetal.Silver : ChestMetal.Gold };

    /// <summary>Twelve colours round the wheel that stand well beside each other.</summary>
    private static uint Hue(int number)
    {
        // The remainder keeps any number from 0 up within the table; the sixty gifts use 0 to 11,
        // each colour once for five gifts.
        ReadOnlySpan<uint> colors = [0xB98B5A, 0x5FA86A, 0x3FA0B8, 0x4A78D0, 0x7A5FD0, 0xB04FB8, 0xD8507A, 0xE0703A, 0xD8A02C, 0x2F8F7A, 0x34508F, 0x5A2F7A];
        return colors[number % colors.Length];
    }

    /// <summary>A shield with a fin; each tier of a metal has one more star, and the high ones wear wings of coral.</summary>
    private static void Medal(IconPainter p, int tier)
    {
        // Tier 0 has the first metal to itself; after it every three tiers share one. Tier 8 gives
        // 10 / 3 = 3 and, below, 7 % 3 + 1 = 2 stars. Tier 15 reaches the last metal, 5, so a
        // higher tier needs a new entry in Metals.
        int metal = (tier + 2) / 3;
        int stars = tier == 0 ? 0 : ((tier - 1) % 3) + 1;
        (uint top, uint bottom, uint field) = Metals[metal];
        Shape shield = Path("M50 6 C62 14 76 16 86 16 C88 46 80 68 50 84 C20 68 12 46 14 16 C24 16 38 14 50 6 Z", 2);
        Shape inner = shield.Scale(.76f, 50, 42);
        // Low metals have no wings, but the union for the body needs some shape: a dot in the
        // middle, which the shield hides. The row of stars does the same for tier 0.
        Shape wings = metal < 3
            ? Circle(50, 50, 1)
            : Path("M16 24 L2 18 L8 38 L1 46 L12 54 L8 66 L26 66 Z M84 24 L98 18 L92 38 L99 46 L88 54 L92 66 L74 66 Z", 1.5f);
        // Stars stand 24 apart around the middle: two at 38 and 62, three at 26, 50 and 74.
        Shape row = stars == 0
            ? Circle(50, 50, 1)
            : Union(Enumerable.Range(0, stars).Select(i => Star(50 + ((i - ((stars - 1) / 2f)) * 24), 84, 12.5f, 6.3f, 5, -90, 1.6f)));
        p.Body(shield | wings | row);
        // Wings are painted before the shield, which then covers their inner parts.
        if (metal >= 3)
        {
            p.Enamel(wings, top, bottom, 16, 70, .5f, .25f, 2.4f);
        }

        p.Enamel(shield, top, bottom, 6, 84, .7f, .28f, 3.4f)
            .Enamel(inner, Rgba.Hex(field).Lighter(.25f), Rgba.Hex(field).Darker(.2f), 12, 74, .1f, .25f, 2.6f)
            .Fill(Emblems.Fin.Scale(.44f).Move(0, -8), IconPainter.Down(Rgba.White, Rgba.Hex(top), 20, 64), 1, inner);
        if (stars > 0)
        {
            p.Fill(row.Grow(2.6f), 0x0A1C3B).Enamel(row, 0xFFF0A0, 0xF5A01C, 72, 96, .6f, .2f, 1.8f);
        }
    }

    /// <summary>A sack tied with a ribbon; pearls on it tell how much is inside.</summary>
    private static void Sack(IconPainter p, uint color, int pearls, uint ribbon)
    {
        Rgba cloth = Rgba.Hex(color);
        Shape belly = Path("M38 32 C14 44 6 64 10 80 C14 94 34 94 50 94 C66 94 86 94 90 80 C94 64 86 44 62 32 Z", 2);
        Shape neck = Path("M38 32 L26 10 C36 16 42 6 50 12 C58 6 64 16 74 10 L62 32 Z", 2);
        Shape band = Box(50, 32, 17, 5.5f, 5) | Path("M62 32 L84 24 L80 36 L88 44 L64 37 Z", 1.5f);
        // Up to three pearls form one centred row. Beyond that three lie above, at 30, 50 and 70,
        // and the rest below: a fifth pearl makes a pair at 40 and 60, while a lone fourth is
        // moved by 10 to 50. Only counts up to five come out centred.
        Shape row = Union(Enumerable.Range(0, pearls).Select(i => pearls <= 3
            ? Circle(50 + ((i - ((pearls - 1) / 2f)) * 20), 66, 8)
            : Circle(i < 3 ? 30 + (i * 20) : 40 + ((i - 3) * 20) - (pearls == 4 ? -10 : 0), i < 3 ? 58 : 76, 7.5f)));
        // The neck goes first so that the belly covers its lower edge, and the ribbon then hides
        // where they meet. The shadows of ribbon and pearls are cut to the belly.
        p.Body(belly | neck | band)
            .Enamel(neck, cloth.Lighter(.28f), cloth.Darker(.1f), 8, 34, .4f, .25f, 2.8f)
            .Enamel(belly, cloth.Lighter(.25f), cloth.Darker(.22f), 30, 94, .5f, .28f, 3.6f)
            .Fill(band.Move(0, 3), 0x0A1C3B, .3f, belly)
            .Enamel(band, Rgba.Hex(ribbon).Lighter(.3f), Rgba.Hex(ribbon), 24, 44, .5f, .2f, 2)
            .Fill(row.Move(0, 2.5f), 0x0A1C3B, .35f, belly)
            .Enamel(row, 0xFFFFFF, 0xBFD4E8, 48, 84, .6f, .3f, 2.2f);
    }

    private static void Frame(IconPainter p, int number)
    {
        ReadOnlySpan<uint> tones = [0xB98455, 0x9FB4C8, 0xF5B02C, 0x2FA3C9, 0xF0705E, 0x6A55E0, 0x3FB35A, 0x62C4E8, 0xE2472F, 0xE255A0, 0x2E4A9A, 0xFFC83C];
        // Numbers start at 1, and one outside 1 to 12 fails here.
        Rgba tone = Rgba.Hex(tones[number - 1]);
        Shape ring = Circle(50, 50, 42) - Circle(50, 50, 34);
        // The count repeats every four frames and the shape every three, so no two of the twelve
        // share both. Frame 7 has 3 + 3 = 6 jewels, and 7 % 3 = 1 makes them round.
        int jewels = 3 + (number % 4);
        Shape one = (number % 3) switch
        {
            0 => Star(50, 12.5f, 10, 5, 5, -90, 1.5f),
            1 => Circle(50, 12, 6.5f),
            _ => Emblems.Fin.Scale(.18f).Move(0, -39),
        };
        // The ornament is drawn at the top, on the ring, and turned about the middle in equal
        // steps: six jewels stand 60 degrees apart.
        Shape ornaments = Union(Enumerable.Range(0, jewels).Select(i => one.Turn(i * 360f / jewels)));
        p.Body(ring | ornaments)
            .Enamel(ring, tone.Lighter(.35f), tone.Darker(.18f), 12, 88, .6f, .3f, 3)
            .Fill(Circle(50, 50, 38.6f) - Circle(50, 50, 37.4f), tone.Darker(.35f), .7f)
            .Fill(ornaments.Grow(1.6f), 0x0A1C3B)
            .Enamel(ornaments, 0xFFF0A0, number is 3 or 12 ? Silver : 0xF5A01Cu, 4, 96, .6f, .25f, 2);
    }
}
