/*
 * Maps the ids in building tables to looks, which say how wide a building is and how to draw it.
 * The table is filled once, when the class is first used, from the entries in All; Levels, Farms
 * and Decoration expand short entries into full ones. Nothing is drawn at that point: a look only
 * carries a delegate, which BuildingModel calls with a sketch and the look's level when the model
 * is first needed. Scaffold, Celebration and Lock make looks on request that stay outside the
 * table.
 */
namespace ZOLT.Art;

/// <summary>All looks of buildings, by the ids that building tables name.</summary>
public static class BuildingCatalog
{
    /// <summary>What a turtle of the gold mine carries.</summary>
    public const string GoldLoad = "GoldLoad";

    /// <summary>
    /// The three breeding rooms share one drawing type and differ only in these values. Their
    /// entries in All reach them through lambdas, so the fields are read when a room is drawn.
    /// </summary>
    private static readonly BreedingGrotto Nest = new(Tone.Hex("7a2a7a"), Tone.Hex("e2558c"), Tone.Hex("ffb3bd"), Tone.Hex("8a2f96"), 1);
    private static readonly BreedingGrotto SharedNest = new(Tone.Hex("0f5a72"), Tone.Hex("27a8a4"), Tone.Hex("b8f5d0"), Tone.Hex("14597a"), 2);
    private static readonly BreedingGrotto Palace = new(Tone.Hex("c8602a"), Tone.Hex("f2a440"), Tone.Hex("ffe8a8"), Tone.Hex("a1452a"), 3);

    /// <summary>
    /// Ids are compared by exact case. Two entries with the same id make ToDictionary throw, and
    /// since this runs in the static initializer, the whole catalog then becomes unusable.
    /// </summary>
    private static readonly Dictionary<string, BuildingLook> Looks = All().ToDictionary(look => look.VisualId, StringComparer.Ordinal);

    /// <summary>
    /// Holds only what All lists, so the icons that BuildingIconSet makes from it include no
    /// scaffold, celebration or lock. Those three carry the width in their id because BuildingModel
    /// caches by id: without it, a scaffold for width 4 would be reused for width 7. Even the lock,
    /// drawn alike for each width, is shifted by half a cell for even ones.
    /// </summary>
    public static IReadOnlyCollection<BuildingLook> Every => Looks.Values;

    /// <summary>Null when no building looks like that.</summary>
    public static BuildingLook? Find(string visualId) => Looks.GetValueOrDefault(visualId);

    /// <summary>What stands around a building of that width while it is built or upgraded.</summary>
    internal static BuildingLook Scaffold(int width) =>
        new($"Scaffold {width}", 1, width) { Draw = (sketch, _) => BuildingSite.Scaffold(sketch, width) };

    /// <summary>What shows that a building is finished and waits for the player.</summary>
    internal static BuildingLook Celebration(int width) =>
        new($"Celebration {width}", 1, width) { Draw = (sketch, _) => BuildingSite.Celebration(sketch, width) };

    /// <summary>What stands in the place of a building of that width while it is locked.</summary>
    internal static BuildingLook Lock(int width) => new($"Lock {width}", 1, width) { Draw = static (sketch, _) => BuildingSite.Lock(sketch) };

    /// <summary>
    /// Numbers after a name are its levels and its width in cells. Entries with one level ignore
    /// the level they are handed; those with several pass a method that takes it. A new level
    /// therefore needs only a higher count, provided the drawing method copes with it.
    /// </summary>
    private static IEnumerable<BuildingLook> All() =>
    [
        new("Portal", 1, 1) { IsDecoration = true, Draw = static (sketch, _) => BattlePortal.Draw(sketch) },
        .. Levels("BreedingRoom", 1, 4, (sketch, _) => Nest.Draw(sketch)),
        .. Levels("SocialBreedingRoom", 1, 4, (sketch, _) => SharedNest.Draw(sketch)),
        .. Levels("DeluxeBreedingRoom", 1, 4, (sketch, _) => Palace.Draw(sketch)),
        .. Levels("ClanBuilding", 1, 4, (sketch, _) => TurtleHall.Draw(sketch)),
        .. Levels("IAPshop", 1, 3, (sketch, _) => PearlShop.Draw(sketch)),
        .. Levels("Arena", 1, 5, (sketch, _) => JawArena.Draw(sketch)),
        .. Levels("Library", 1, 4, (sketch, _) => ShellLibrary.Draw(sketch)),
        .. Levels("Partyship", 1, 7, (sketch, _) => PartyShip.Draw(sketch)),
        .. Farms("FoodClownfish", new FishFarm(Tone.Hex("f08a3c"), Palette.Cream, FoodShapes.ClownFish, FarmPens.Anemone)),
        .. Farms("FoodLobster", new FishFarm(Tone.Hex("b8443a"), Tone.Hex("f2c27a"), FoodShapes.Lobster, FarmPens.Trap)),
        .. Farms("FoodCowfish", new FishFarm(Tone.Hex("e8b83a"), Tone.Hex("4ab4e8"), FoodShapes.CowFish, FarmPens.Tank)),
        .. Farms("FoodOctopus", new FishFarm(Tone.Hex("7a56b8"), Tone.Hex("f2a8e8"), FoodShapes.Octopus, FarmPens.Jar)),
        .. Farms("FoodTuna", new FishFarm(Tone.Hex("3f6fb8"), Tone.Hex("c8e4f4"), FoodShapes.Tuna, FarmPens.Net)),
        .. Levels("SocialTrainingRoom", 1, 4, (sketch, _) => TrainingRing.Draw(sketch, Tone.Hex("3a6fd0"), Tone.Hex("8fb8e8"), isGolden: false)),
        .. Levels("DeluxeTrainingRoom", 1, 4, (sketch, _) => TrainingRing.Draw(sketch, Tone.Hex("8e2f9a"), Tone.Hex("f0b84a"), isGolden: true)),
        .. Levels("FeedingBuilding", 1, 4, (sketch, _) => FeedingBell.Draw(sketch)),
        .. Levels("Storage", 10, 4, StorageBarrel.Draw),
        .. Levels("GiantStorage", 5, 4, GiantClamVault.Draw),
        .. Levels("GoldMine", 3, 4, GoldMine.Draw),
        .. Levels("MaterialRoom", 3, 4, DivingBell.Draw),
        Decoration(GoldLoad, static pen => GoldMine.Nuggets(pen, 0.3f)),
        Decoration("DecoCoral_Lv01", Decorations.FireCoral),
        Decoration("DecoAnemone_Lv01", Decorations.Anemones),
        Decoration("DecoWeed_Lv01", Decorations.SeaWeed),
        Decoration("DecoClam_Lv01", Decorations.PearlClam),
        Decoration("DecoJugs_Lv01", Decorations.OldJugs),
        Decoration("DecoLantern_Lv01", Decorations.SeaLantern),
        Decoration("DecoAnchor_Lv01", Decorations.Anchor),
        Decoration("DecoHelmet_Lv01", Decorations.DiverHelmet),
        Decoration("DecoWheel_Lv01", Decorations.ShipWheel),
        Decoration("DecoShark_Lv01", Decorations.SharkStatue),
        .. Levels("QuestBuilding", 1, 4, (sketch, _) => QuestLighthouse.Draw(sketch)),
        .. Levels("FishMarket", 1, 4, (sketch, _) => Markets.FishMarket(sketch)),
        .. Levels("Clanshop", 1, 4, (sketch, _) => Markets.ClanTent(sketch)),
        .. Levels("SharkShop", 1, 4, (sketch, _) => SharkStall.Draw(sketch)),
    ];

    /// <summary>A farm and its deluxe sister, which wears gold from the first level on.</summary>
    private static IEnumerable<BuildingLook> Farms(string name, FishFarm farm) =>
    [
        .. Levels(name, 5, 4, farm.Draw),
        .. Levels($"{name}Deluxe", 5, 4, (farm with { Wall = Tone.Mix(farm.Wall, Palette.Gold, 0.45f), Trim = Palette.Brass }).Draw),
    ];

    /// <summary>
    /// The id is used as given, so a level suffix has to be written into it. The delegate receives
    /// only the body's pen, which leaves no way to add moving parts; Portal needs the whole sketch
    /// and is therefore listed by hand.
    /// </summary>
    private static BuildingLook Decoration(string visualId, Action<ShapePen> draw) =>
        new(visualId, 1, 1) { IsDecoration = true, Draw = (sketch, _) => draw(sketch.Body) };

    /// <summary>
    /// Levels count from 1 and are padded to two digits: "Storage" with 10 levels gives
    /// Storage_Lv01 to Storage_Lv10. The same delegate serves each level and learns from its second
    /// argument which one to draw.
    /// </summary>
    private static IEnumerable<BuildingLook> Levels(string name, int levels, int width, Action<BuildingSketch, int> draw) =>
        Enumerable.Range(1, levels).Select(level => new BuildingLook($"{name}_Lv{level:00}", level, width) { Draw = draw });
}
