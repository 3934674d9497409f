/*
 * Combines rules about one player's records into a single rule. The builder gives its own config
 * and player data to each rule factory and wraps the result around the one chain it holds. Create
 * comes first, because Add, Or and Not build on what is there; GetSpecification hands the chain
 * over. Steps apply in call order, without precedence: Create(a).Or(b).Add(c) means (a or b) and
 * c.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>A rule about a player's records.</summary>
public abstract class GameDataSpecification<T>(GameConfigCollection gameConfigCollection, PlayerData playerData)
    : ISpecification<T>
{
    public GameConfigCollection GameConfigCollection => gameConfigCollection;

    public PlayerData PlayerData => playerData;

    public abstract bool IsSatisfiedBy(T candidate);
}

/// <summary>Chains rules about one player's records.</summary>
public sealed class GameDataSpecificationBuilder<T>(GameConfigCollection gameConfigCollection, PlayerData playerData)
{
    private ISpecification<T>? current;

    /// <summary>
    /// Read before the new rule's factory is called, so Add or Or without Create throws and the
    /// factory does not run.
    /// </summary>
    private ISpecification<T> Current =>
        current ?? throw new InvalidOperationException("A chain of rules begins with Create");

    /// <summary>
    /// A second call drops the chain built so far and starts again.
    /// </summary>
    public GameDataSpecificationBuilder<T> Create(Func<GameConfigCollection, PlayerData, ISpecification<T>> rule) =>
        With(rule(gameConfigCollection, playerData));

    /// <summary>The rule must hold as well.</summary>
    public GameDataSpecificationBuilder<T> Add(Func<GameConfigCollection, PlayerData, ISpecification<T>> rule) =>
        With(new AddSpecification<T>(Current, rule(gameConfigCollection, playerData)));

    /// <summary>Or else the rule must hold.</summary>
    public GameDataSpecificationBuilder<T> Or(Func<GameConfigCollection, PlayerData, ISpecification<T>> rule) =>
        With(new OrSpecification<T>(Current, rule(gameConfigCollection, playerData)));

    /// <summary>Turns the whole chain around.</summary>
    public GameDataSpecificationBuilder<T> Not() => With(new NotSpecification<T>(Current));

    /// <summary>Null before <see cref="Create"/>.</summary>
    public ISpecification<T>? GetSpecification() => current;

    private GameDataSpecificationBuilder<T> With(ISpecification<T> specification)
    {
        // The builder changes in place, but a specification fetched earlier keeps its meaning,
        // since each step wraps it in a new object.
        current = specification;
        return this;
    }
}
