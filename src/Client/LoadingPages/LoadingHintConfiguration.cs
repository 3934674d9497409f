using Vantor;

namespace ZOLT;

/// <summary>The hints that the loading page can show.</summary>
public sealed class LoadingHintConfiguration : DataAsset
{
    public List<HintData> Hints { get; } = [];

    /// <returns>Null when there is none.</returns>
    public HintData? RandomHint(SceneRandom random) => Hints.Count == 0 ? null : random.Pick(Hints);

    /// <summary>One after the other, for whoever proofreads them: first those that open, then the others from the last on.</summary>
    public HintData? OrderedHint(int turn) => Hints.Count == 0 ? null
        : Hints.Where(static h => h.content.Length > 0).Concat(Hints.Where(static h => h.content.Length == 0).Reverse()).ElementAt(turn % Hints.Count);
}

/// <summary>One hint. All texts are keys of the game's texts.</summary>
[Authored]
public sealed record HintData
{
    public string message { get; init; } = "";

    public string icon { get; init; } = "";

    public string title { get; init; } = "";

    /// <summary>What a tap opens; empty for hints that have said it all.</summary>
    public string content { get; init; } = "";

    /// <summary>Where the picture of an opened hint lies; {0} is the language's code. Without one it shows its icon.</summary>
    public string contentURLFormat { get; init; } = "";

    [NotAuthored]
    public RemoteImage remoteImage { get; } = new();
}
