namespace Dorvane.BaseGame.Core.Config;

/// <summary>A table that is a plain list of rows.</summary>
public abstract class GameConfigWithElement<TElement> : GameConfigBase
{
    [GameConfigItem("elements")]
    protected List<TElement> elements = [];

    public List<TElement> Elements => elements;
}
