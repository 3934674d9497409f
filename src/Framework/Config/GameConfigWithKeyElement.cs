namespace Dorvane.BaseGame.Core.Config;

/// <summary>A list of rows that are looked up by key.</summary>
public abstract class GameConfigWithKeyElement<TElement> : GameConfigWithElement<TElement>
    where TElement : class, IGameConfigItemWithKey
{
    [GameConfigCache(nameof(elements))]
    protected Dictionary<string, TElement> elementDict = [];

    public TElement? GetElement(string key) => elementDict.GetValueOrDefault(key);
}
