using Vantor;
using ZOLT.Art.Sharks;

[assembly: AuthoredWith(typeof(HouseTexts))]

namespace ZOLT.Art.Icons;

/// <summary>The one place where the game's icons become known. A new set gets a line here.</summary>
public static class GameIcons
{
    private static readonly Lazy<bool> Drawn = new(static () =>
    {
        Array.ForEach(DrawnSets(), IconLibrary.Add);
        return true;
    });

    /// <summary>Adds the icons that need no content, so that even the loading page has them.</summary>
    public static void AddDrawn() => _ = Drawn.Value;

    /// <summary>Adds all icons, also those that show what the content's recipes describe.</summary>
    public static void AddAll(GameEngine engine, SharkModels sharks)
    {
        AddDrawn();

        // Each of these gives second names to icons of the sets before it.
        IconLibrary.Add(new SharkIconSet(sharks.Recipes));
        IconLibrary.Add(new TableIcons(engine, sharks.Species.Select(static species => species.Name)));
        IconLibrary.Add(new SkillIcons());
    }

    internal static IIconSet[] DrawnSets() =>
    [
        new CurrencyIcons(), new MenuIcons(), new SeaIcons(), new FeatureIcons(), new SharkIcons(), new WheelIcons(), new IslandIcons(),
        new PartyIcons(), new BuildingIconSet(), new ChestIconSet(), new SandPrints(),
    ];
}
