namespace Vantor;

/// <summary>From which to which value particles are given theirs by chance; files write one number or two.</summary>
public sealed record Spread(float From, float To)
{
    public static implicit operator Spread(float value) => new(value, value);

    public float Pick(SceneRandom random) => random.Range(From, To);
}
