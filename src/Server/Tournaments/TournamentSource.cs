namespace ZOLT.Server;

/// <summary>The weekly tournament as it is authored.</summary>
internal sealed record TournamentSource
{
    public List<string> Stories { get; init; } = [];

    /// <summary>From the first place down.</summary>
    public List<RankRewardSource> Rewards { get; init; } = [];
}

/// <summary>What players get down to a place.</summary>
internal sealed record RankRewardSource
{
    public int UpTo { get; init; }

    public Dictionary<int, long> Gives { get; init; } = [];
}
