namespace Dorvane.BaseGame.Tessel;

/// <summary>Collects what handlers tell about a run and emits it afterwards, one generator for each category.</summary>
public sealed class TesselClient
{
    public const string CategorySigma = "sigma";

    private readonly OrderedDictionary<string, IWaveGenerator> generatorStore = [];

    public IReadOnlyDictionary<string, IWaveGenerator> GeneratorStore => generatorStore;

    /// <summary>Takes the waves of categories that nobody registered, and drops them.</summary>
    public IWaveGenerator DefaultWaveGenerator { get; } = new StubWaveGenerator();

    public void RegisterWaveGenerator(string category, IWaveGenerator generator) => generatorStore[category] = generator;

    public IWaveGenerator GetWaveGenerator(string category) =>
        generatorStore.TryGetValue(category, out IWaveGenerator? generator) ? generator : DefaultWaveGenerator;

    public IWaveBuilder NewSingleWaveBuilder(string category) => GetWaveGenerator(category).SimpleBuilder();

    public IWaveBuilder NewGroupWaveBuilder(string category) => GetWaveGenerator(category).ComplexBuilder();

    public IWaveBuilder NewCommonWaveBuilder(string category) => GetWaveGenerator(category).CommonBuilder();

    public IWaveBuilder NewSigmaGroupWaveBuilder() => NewGroupWaveBuilder(CategorySigma);

    /// <summary>Forgets what was collected.</summary>
    public void Purge()
    {
        foreach (IWaveGenerator generator in generatorStore.Values)
        {
            generator.Purge();
        }
    }

    /// <summary>Emits what was collected and forgets it.</summary>
    public void Conjure()
    {
        foreach (IWaveGenerator generator in generatorStore.Values)
        {
            generator.Conjure();
        }

        Purge();
    }
}
