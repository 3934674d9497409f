using System.Numerics;

namespace ZOLT.Art;

/// <summary>All looks of buildings, by the ids that building tables name.</summary>
public static class BuildingCatalog
{
    private static readonly BreedingGrotto Nest = new(Tone.Hex("7a2a7a"), Tone.Hex("e2558c"), Tone.Hex("ffb3bd"), Tone.Hex("8a2f96"), 1);
    private static readonly BreedingGrotto SharedNest = new(Tone.Hex("0f5a72"), Tone.Hex("27a8a4"), Tone.Hex("b8f5d0"), Tone.Hex("14597a"), 2);
    private static readonly BreedingGrotto Palace = new(Tone.Hex("8a3a12"), Tone.Hex("f0a02c"), Tone.Hex("ffe9a0"), Tone.Hex("a1452a"), 3);

    private static readonly Dictionary<string, BuildingLook> Looks = All().ToDictionary(look => look.VisualId, StringComparer.Ordinal);

    public static IReadOnlyCollection<BuildingLook> Every => Looks.Values;

    /// <summary>Null when no building looks like that.</summary>
    public static BuildingLook? Find(string visualId) => Looks.GetValueOrDefault(visualId);

    /// <summary>What stands around a building of that width while it is built or upgraded.</summary>
    internal static BuildingLook Scaffold(int width) =>
        new($"Scaffold {width}", 1, width) { Draw = (sketch, _) => BuildingState.Scaffold(sketch, width) };

    /// <summary>What shows that a building is finished and waits for the player.</summary>
    internal static BuildingLook Celebration(int width) =>
        new($"Celebration {width}", 1, width) { Draw = (sketch, _) => BuildingState.Celebration(sketch, width) };

    private static IEnumerable<BuildingLook> All() =>
    [
        .. Levels("BreedingRoom", 1, 4, (sketch, _) => Nest.Draw(sketch)),
        .. Levels("SocialBreedingRoom", 1, 4, (sketch, _) => SharedNest.Draw(sketch)),
        .. Levels("DeluxeBreedingRoom", 1, 4, (sketch, _) => Palace.Draw(sketch)),
        .. Levels("ClanBuilding", 1, 4, (sketch, _) => TurtleHall.Draw(sketch)),
        .. Levels("IAPshop", 1, 4, (sketch, _) => PearlShop.Draw(sketch)),
        .. Levels("Arena", 1, 6, (sketch, _) => JawArena.Draw(sketch)),
        .. Levels("Library", 1, 4, (sketch, _) => ShellLibrary.Draw(sketch)),
        .. Levels("Partyship", 1, 8, (sketch, _) => PartyShip.Draw(sketch)),
    ];

    private static IEnumerable<BuildingLook> Levels(string name, int levels, int width, Action<BuildingSketch, int> draw) =>
        Enumerable.Range(1, levels).Select(level => new BuildingLook($"{name}_Lv{level:00}", level, width) { Draw = draw });
}
