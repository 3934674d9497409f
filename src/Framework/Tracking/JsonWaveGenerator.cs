/*
 * Keeps three lists of finished waves, each filled by its own builder, for a derived class to read
 * when it overrides Conjure.
 */
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.Tessel;

/// <summary>Collects waves as JSON objects; a derived generator emits them.</summary>
public class JsonWaveGenerator : IWaveGenerator
{
    protected readonly List<JsonWaveItem> singleJsonWaveItems = [];
    protected readonly List<JsonWaveItem> complexJsonWaveItems = [];
    protected readonly List<JsonWaveItem> commonJsonWaveItems = [];
    private readonly JsonWaveBuilder singleWaveBuilder;
    private readonly JsonWaveBuilder complexWaveBuilder;
    private readonly JsonWaveBuilder commonWaveBuilder;

    public JsonWaveGenerator()
    {
        singleWaveBuilder = new(singleJsonWaveItems);
        complexWaveBuilder = new(complexJsonWaveItems);
        commonWaveBuilder = new(commonJsonWaveItems);
    }

    public IWaveBuilder SimpleBuilder() => singleWaveBuilder;

    public IWaveBuilder ComplexBuilder() => complexWaveBuilder;

    public IWaveBuilder CommonBuilder() => commonWaveBuilder;

    /// <summary>
    /// The lists are emptied in place because the builders hold the same ones. Parameters added but
    /// not yet built stay in their builder.
    /// </summary>
    public virtual void Purge()
    {
        singleJsonWaveItems.Clear();
        complexJsonWaveItems.Clear();
        commonJsonWaveItems.Clear();
    }

    /// <summary>
    /// Emits nothing here and leaves the lists alone; TesselClient calls Purge after every
    /// generator has had its turn.
    /// </summary>
    public virtual void Conjure()
    {
    }

    /// <summary>One built wave.</summary>
    public sealed record JsonWaveItem(string Name, JObject Content);
}
