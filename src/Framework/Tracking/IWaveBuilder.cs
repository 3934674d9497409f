namespace Dorvane.BaseGame.Tessel;

/// <summary>Builds one wave: a name and its parameters. The first value of a key stays.</summary>
public interface IWaveBuilder
{
    void Build();

    IWaveBuilder AddName(string name);

    /// <summary>Adds the number that the text spells, or 0.</summary>
    IWaveBuilder AddNumber(string parameterKey, string? parameterValue);

    IWaveBuilder AddNumber(string parameterKey, int parameterValue);

    IWaveBuilder AddNumber(string parameterKey, long parameterValue);

    IWaveBuilder AddString(string parameterKey, string? parameterValue);

    IWaveBuilder AddFloat(string parameterKey, float parameterValue);
}

/// <summary>Holds the builders of one category and emits their waves.</summary>
public interface IWaveGenerator
{
    /// <summary>Waves that are emitted as they are.</summary>
    IWaveBuilder SimpleBuilder();

    /// <summary>Waves that also carry the parameters of the common ones.</summary>
    IWaveBuilder ComplexBuilder();

    /// <summary>Waves whose parameters every group wave of the same run carries.</summary>
    IWaveBuilder CommonBuilder();

    void Purge();

    void Conjure();
}
