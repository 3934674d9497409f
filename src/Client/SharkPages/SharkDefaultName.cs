using Vantor;

namespace ZOLT;

/// <summary>The names that newborn sharks get.</summary>
public sealed class SharkDefaultName : DataAsset
{
    private const string Path = "settings/SharkNames";

    public List<string> Names { get; } = [];

    /// <param name="taken">Names that others of the same home bear. They come again only when no other is left.</param>
    public static string GenerateRandomName(GameEngine engine, params IEnumerable<string> taken)
    {
        List<string> names = engine.Assets.Load<SharkDefaultName>(Path)!.Names;
        List<string> free = [.. names.Except(taken)];
        return engine.Random.Pick(free.Count > 0 ? free : names);
    }
}
