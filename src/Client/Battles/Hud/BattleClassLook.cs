using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The pictures by which battles name sharks and their classes.</summary>
public static class BattleClassLook
{
    private const string Master = "_Master";

    public static string Icon(BattleSharkData.eSharkClass sharkClass) => sharkClass switch
    {
        BattleSharkData.eSharkClass.Tank => "shield",
        BattleSharkData.eSharkClass.Fighter => "bite",
        BattleSharkData.eSharkClass.Assassin => "speed",
        _ => "crown",
    };

    public static Skin Ground(BattleSharkData.eSharkClass sharkClass) => sharkClass switch
    {
        BattleSharkData.eSharkClass.Tank => Skin.Lagoon,
        BattleSharkData.eSharkClass.Fighter => Skin.Coral,
        BattleSharkData.eSharkClass.Assassin => Skin.Violet,
        _ => Skin.Sun,
    };

    public static string Name(BattleSharkData.eSharkClass sharkClass) =>
        LumentaLocalization.TryGet("SHARK_CLASS_" + sharkClass.ToString().ToUpperInvariant());

    /// <summary>A colour of the battle's data, which knows nothing of the canvas.</summary>
    public static Rgba ColorOf(Vector4 color) => new(color.X, color.Y, color.Z, color.W);

    /// <summary>A shark's head, as it fills a card.</summary>
    public static string Face(IUnitFightable shark) => Look(shark) + "-face";

    /// <summary>A shark's head in a circle, for where no card frames it.</summary>
    public static string Head(IUnitFightable shark) => Look(shark) + "-round";

    /// <summary>A fighter as cards take it.</summary>
    public static FishData RecordOf(IUnitFightable shark) => new(
        shark.Id, shark.Name, DataManager.Breeds.Get<Breed>(shark.BreedId), shark.Level, [.. shark.GetSkillLevel()], isNew: false, shark.Skin);

    /// <summary>The player's sharks bear the names of their cards; all others go by their species.</summary>
    public static string NameOf(IUnitFightable shark) =>
        DataManager.Fishes?.Get(shark.Id) is { } own ? SharkNames.Of(own) : Species(shark);

    /// <summary>The name of its species in the player's language.</summary>
    public static string Species(IUnitFightable shark) =>
        SharkNames.Of(DataManager.Breeds.GetBreedIdentifiable(shark.BreedId));

    private static string Look(IUnitFightable shark) => $"shark-{shark.VisualId}{(shark.Skin > 0 ? Master : "")}";
}
