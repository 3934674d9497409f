namespace Dorvane.BaseGame.Core.Config;

/// <summary>An object computed once from the tables after each load, such as a repository or a factory.</summary>
public abstract class GameConfigDerivative
{
    public GameConfigCollection GameConfigCollection { get; set; } = null!;

    public abstract void ResolveFromGameConfig();
}

/// <summary>Names the key under which a derivative is held.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class GameConfigDerivativeAttribute(string derivativeKey) : Attribute
{
    public string DerivativeKey { get; } = derivativeKey;
}
