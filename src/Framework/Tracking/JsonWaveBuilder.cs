/*
 * Gathers the parameters of one wave at a time and appends the finished wave to a list that its
 * creator supplies and shares. The Add calls can be chained and come before Build, which closes
 * the wave.
 */
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.Tessel;

/// <summary>Builds waves into a list. The name stays for the next wave; its parameters start anew.</summary>
public sealed class JsonWaveBuilder(List<JsonWaveGenerator.JsonWaveItem> waveItemList) : IWaveBuilder
{
    public string WaveName { get; private set; } = "";

    public JObject WaveContent { get; private set; } = [];

    public void Build()
    {
        waveItemList.Add(new(WaveName, WaveContent));
        // The item just added keeps the old object, so a new one is needed; clearing it would
        // empty the finished wave. A second Build straight away adds a wave with the same name and
        // no parameters.
        WaveContent = [];
    }

    public IWaveBuilder AddName(string name)
    {
        WaveName = name;
        return this;
    }

    public IWaveBuilder AddNumber(string parameterKey, string? parameterValue) =>
        Add(parameterKey, TrackingParameters.StringToInt(parameterValue));

    public IWaveBuilder AddNumber(string parameterKey, int parameterValue) => Add(parameterKey, parameterValue);

    public IWaveBuilder AddNumber(string parameterKey, long parameterValue) => Add(parameterKey, parameterValue);

    public IWaveBuilder AddString(string parameterKey, string? parameterValue) => Add(parameterKey, parameterValue);

    public IWaveBuilder AddFloat(string parameterKey, float parameterValue) => Add(parameterKey, parameterValue);

    public bool HasKey(string key) => WaveContent.ContainsKey(key);

    private JsonWaveBuilder Add(string key, JToken? value)
    {
        WaveContent.TryAdd(key, value);
        return this;
    }
}
