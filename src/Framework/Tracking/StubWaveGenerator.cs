/*
 * Accepts the same calls as a real generator and builder but keeps nothing, so code that reports
 * waves needs no check for whether its category is registered. TesselClient falls back on it for
 * unknown categories.
 */
namespace Dorvane.BaseGame.Tessel;

/// <summary>Drops every wave.</summary>
public sealed class StubWaveBuilder : IWaveBuilder
{
    public void Build()
    {
    }

    public IWaveBuilder AddName(string name) => this;

    public IWaveBuilder AddNumber(string parameterKey, string? parameterValue) => this;

    public IWaveBuilder AddNumber(string parameterKey, int parameterValue) => this;

    public IWaveBuilder AddNumber(string parameterKey, long parameterValue) => this;

    public IWaveBuilder AddString(string parameterKey, string? parameterValue) => this;

    public IWaveBuilder AddFloat(string parameterKey, float parameterValue) => this;
}

/// <summary>The generator of categories that nobody listens to.</summary>
public sealed class StubWaveGenerator : IWaveGenerator
{
    /// <summary>
    /// One builder serves all three kinds of wave, which works because it has no state to mix up.
    /// </summary>
    public StubWaveBuilder StubBuilder { get; } = new();

    public IWaveBuilder SimpleBuilder() => StubBuilder;

    public IWaveBuilder ComplexBuilder() => StubBuilder;

    public IWaveBuilder CommonBuilder() => StubBuilder;

    public void Purge()
    {
    }

    public void Conjure()
    {
    }
}
