/*
 * Gives each island sight its drawing, scale, colours and plants, so that one piece of building
 * code makes them all and only a row of a table differs. IslandModel asks Of for the row when it
 * is made, hands it to the sketch that draws the ground, then runs Draw on a separate pen set just
 * under the top of the island's table and scaled by Size. That can happen on worker threads, so
 * the table is filled once and afterwards only read, and a drawing should touch nothing but its
 * pen.
 */
namespace ZOLT.Art;

/// <summary>What grows tall on an island.</summary>
internal enum IslandGrowth
{
    Palms,
    Pines,
    Kelp,
    Corals,
    Thorns,
}

/// <summary>What makes an island its own.</summary>
/// <param name="Draw">Draws its sight on the pen's place, without any ground.</param>
/// <param name="Size">Of that sight on the island.</param>
/// <param name="First">Number of the colour of half of its small plants.</param>
/// <param name="Second">Number of the other half's.</param>
internal sealed record IslandLook(Action<ShapePen> Draw, float Size, string Turf, string Rock, string Sand, IslandGrowth Growth, int First, int Second)
{
    /// <summary>
    /// Keyed by sight, so the order of these rows has no effect; the order of the enum does,
    /// because IslandModel takes its seed from it. Landmark drawings have a size of 0.9, those of
    /// IslandSights 1.35 to 1.5: a sight two units high at 1.4 stands 2.8 high. KelpArch,
    /// LostGalleon and VolcanoRim each serve two sights, told apart by their colours and plant
    /// numbers. Equal plant numbers, like the 4 and 4 of GreatTrench, give both halves of the small
    /// plants one colour.
    /// </summary>
    private static readonly Dictionary<IslandSight, IslandLook> All = new()
    {
        [IslandSight.LampPost] = new(IslandSights.LampPost, 1.35f, "7cc24e", "9a7a9c", "ffe3a0", IslandGrowth.Palms, 1, 0),
        [IslandSight.CoralGarden] = new(IslandSights.Corals, 1.5f, "f08aa4", "8a52a8", "ffe0c0", IslandGrowth.Corals, 0, 2),
        [IslandSight.KelpForest] = new(ShoreLandmarks.KelpArch, 0.9f, "3fa060", "4c5a98", "e8e6a0", IslandGrowth.Kelp, 3, 2),
        [IslandSight.Wreck] = new(DeepLandmarks.LostGalleon, 0.9f, "a8c250", "a8704e", "ffe3a4", IslandGrowth.Palms, 1, 3),
        [IslandSight.GiantPearl] = new(IslandSights.Pearl, 1.4f, "a890e0", "6a56a4", "fff0e0", IslandGrowth.Corals, 3, 0),
        [IslandSight.Volcano] = new(FarLandmarks.VolcanoRim, 0.9f, "7a6a52", "46305a", "b98a8a", IslandGrowth.Thorns, 5, 1),
        [IslandSight.SeaStars] = new(IslandSights.Stars, 1.5f, "5cc49a", "c2744e", "ffe9b4", IslandGrowth.Palms, 0, 1),
        [IslandSight.Crystals] = new(
            static pen => IslandSights.Spikes(pen, Tone.Hex("6a3fe0"), Tone.Hex("e0b8ff"), 5, 0.35f),
            1.4f, "7a68d0", "463a90", "d8d0ff", IslandGrowth.Corals, 4, 3),
        [IslandSight.Ice] = new(
            static pen => IslandSights.Spikes(pen, Tone.Hex("58b8ec"), Tone.Hex("f4feff"), 6, 0.12f),
            1.4f, "d8ecfa", "5a94d0", "e8faff", IslandGrowth.Pines, 3, 4),
        [IslandSight.Temple] = new(IslandSights.Temple, 1.35f, "8cb85a", "b08a6a", "f4e2b8", IslandGrowth.Palms, 2, 3),
        [IslandSight.Jellyfish] = new(IslandSights.Jellyfish, 1.4f, "4a5ac0", "3a3488", "c8b8f8", IslandGrowth.Corals, 4, 0),
        [IslandSight.Bones] = new(IslandSights.Bones, 1.35f, "c09a62", "8a5a56", "efe2cc", IslandGrowth.Thorns, 2, 5),
        [IslandSight.Market] = new(IslandSights.Market, 1.45f, "62bc78", "8a6aa8", "ffe6b0", IslandGrowth.Palms, 0, 2),
        [IslandSight.Spires] = new(IslandSights.Spires, 1.45f, "5a9a98", "4a5890", "c8d4e8", IslandGrowth.Pines, 4, 3),
        [IslandSight.Maw] = new(IslandSights.Maw, 1.45f, "8a3f5c", "46284e", "c89aa0", IslandGrowth.Thorns, 5, 4),
        [IslandSight.HomeReef] = new(ShoreLandmarks.HomeReef, 0.9f, "7cc24e", "8a6aa8", "ffe3a0", IslandGrowth.Palms, 0, 1),
        [IslandSight.PebbleCove] = new(ShoreLandmarks.PebbleCove, 0.9f, "62bc78", "7a66b0", "ffe3a4", IslandGrowth.Palms, 2, 3),
        [IslandSight.KelpArch] = new(ShoreLandmarks.KelpArch, 0.9f, "5aa850", "4c4a98", "e8e6a0", IslandGrowth.Kelp, 3, 1),
        [IslandSight.SunkenLighthouse] = new(ShoreLandmarks.SunkenLighthouse, 0.9f, "9cc058", "5a6aa8", "ffe0a8", IslandGrowth.Palms, 1, 3),
        [IslandSight.CoralTheatre] = new(ShoreLandmarks.CoralTheatre, 0.9f, "e8908a", "7a4a98", "ffe0c0", IslandGrowth.Corals, 0, 2),
        [IslandSight.WhaleboneHall] = new(DeepLandmarks.WhaleboneHall, 0.9f, "8cb070", "5a5288", "efe2cc", IslandGrowth.Thorns, 4, 5),
        [IslandSight.SmokingChimneys] = new(DeepLandmarks.SmokingChimneys, 0.9f, "7a6280", "3a3260", "b99aa0", IslandGrowth.Thorns, 1, 5),
        [IslandSight.LostGalleon] = new(DeepLandmarks.LostGalleon, 0.9f, "6cb868", "4a5898", "ffe3a4", IslandGrowth.Palms, 2, 0),
        [IslandSight.CrystalGrotto] = new(DeepLandmarks.CrystalGrotto, 0.9f, "8072c8", "463a90", "d8d0ff", IslandGrowth.Corals, 4, 0),
        [IslandSight.FrozenGate] = new(FarLandmarks.FrozenGate, 0.9f, "d8ecfa", "6a9cd0", "e8faff", IslandGrowth.Pines, 3, 4),
        [IslandSight.VolcanoRim] = new(FarLandmarks.VolcanoRim, 0.9f, "5e4a62", "35284e", "a8808a", IslandGrowth.Thorns, 1, 5),
        [IslandSight.TempleOfTides] = new(FarLandmarks.TempleOfTides, 0.9f, "8cb85a", "5a78b0", "f4e2b8", IslandGrowth.Palms, 2, 3),
        [IslandSight.GreatTrench] = new(FarLandmarks.GreatTrench, 0.9f, "423a78", "241f4a", "8a82b8", IslandGrowth.Corals, 4, 4),
    };

    /// <summary>
    /// Throws KeyNotFoundException for a sight without a row, so a new member of IslandSight needs
    /// one above. The Lazy in IslandModel would keep that exception and throw it again at each
    /// later request for the same island.
    /// </summary>
    public static IslandLook Of(IslandSight sight) => All[sight];
}
