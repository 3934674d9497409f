using Vantor;

namespace ZOLT.Art.Icons;

/// <summary>Pictures of the islands of the arena's globe: "island-Volcano".</summary>
public sealed class IslandIcons : IIconSet
{
    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => Enum.GetValues<IslandSight>().Select(static sight =>
        KeyValuePair.Create($"island-{sight}", ModelPicture.Recipe(() => IslandModel.Of(sight).AsSeen(), turn: 20, above: 38, distance: 14)));
}
