/*
 * Loads the list of names from the settings asset and picks one with the engine's random source.
 */
using Vantor;

namespace ZOLT;

/// <summary>The names that newborn sharks get.</summary>
public sealed class SharkDefaultName : DataAsset
{
    private const string Path = "settings/SharkNames";

    public List<string> Names { get; } = [];

    public static string GenerateRandomName(GameEngine engine) => engine.Random.Pick(engine.Assets.Load<SharkDefaultName>(Path)!.Names);
}
