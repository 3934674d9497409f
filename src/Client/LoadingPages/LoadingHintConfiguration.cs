namespace ZOLT;

/// <summary>The hints that the loading page can show.</summary>
public sealed class LoadingHintConfiguration : DataAsset
{
    public List<HintData> Hints { get; } = [];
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
}
