using System.Collections.Concurrent;
using Vantor;

namespace ZOLT.Art.Sounds;

/// <summary>
/// Computes the game's sounds, which no file holds: "sounds/Splash", "sounds/Splash-2" for a variation, "music/Village".
/// Worker threads do it, and nobody waits for them.
/// </summary>
public sealed class SoundMaker : IAssetMaker
{
    public const string Effects = "sounds/";
    public const string Music = "music/";

    /// <summary>Computed samples are the same for every game of this process. Music is large and goes when nobody plays it.</summary>
    private static readonly ConcurrentDictionary<string, Lazy<Task<SoundData>>> MadeEffects = new();

    private static readonly SoundData Silence = new(new float[Sound.Rate / 2], Sound.Rate);

    /// <summary>All effects, by name.</summary>
    public static IReadOnlyDictionary<string, Func<int, Sound>> Recipes { get; } = typeof(SoundMaker).Assembly.GetTypes()
        .Where(static t => t.IsSubclassOf(typeof(SoundBook)))
        .SelectMany(static t => ((SoundBook)Activator.CreateInstance(t)!).Recipes)
        .ToDictionary();

    /// <summary>Computes an effect on this thread.</summary>
    /// <param name="variation">From 1.</param>
    public static SoundData Render(string name, int variation = 1)
    {
        float[] samples = [.. Recipes[name](variation).WithoutSilence().Samples];
        Loudness.Match(samples, Loudness.Measure(samples));
        return new SoundData(samples, Sound.Rate);
    }

    public object? Make(string path, Type type, AssetLibrary assets)
    {
        if (type != typeof(SoundClip))
        {
            return null;
        }

        if (path.StartsWith(Music, StringComparison.Ordinal))
        {
            return Scores.All.TryGetValue(path[Music.Length..], out Func<Score>? write)
                ? Clip(() => PatientThreads.Usual.StartNew(() => write().Render()))
                : null;
        }

        string[] parts = path.Split(Effects) is ["", var name] ? name.Split('-') : [];
        if (parts.Length == 0 || !Recipes.ContainsKey(parts[0]))
        {
            return null;
        }

        int variation = parts.Length > 1 ? int.Parse(parts[1]) : 1;
        return Clip(() => MadeEffects.GetOrAdd(path, _ => new(() => PatientThreads.Awaited.StartNew(() => Render(parts[0], variation)))).Value);
    }

    private static SoundClip Clip(Func<Task<SoundData>> make) => Audience.IsAbsent ? new(Silence) : new(make());
}
