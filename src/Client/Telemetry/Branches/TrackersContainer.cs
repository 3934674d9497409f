namespace ZOLT;

/// <summary>How the game learns by which way a player came to something: messages that begin and end each way.</summary>
public sealed class TrackersContainer : DataAsset, IAuthoredCheck
{
    /// <summary>What is asked for, and the ways that lead there.</summary>
    public Dictionary<string, List<TrackerBranchData>> Trackers { get; set; } = [];

    void IAuthoredCheck.Check(Action<string> report)
    {
        foreach (TrackerBranchData way in Trackers.SelectMany(static t => t.Value).Where(static w => w.Start.Count * w.Finish.Count * w.Close.Count == 0))
        {
            // Without an end it would stand as the reason of everything that follows.
            report($"\"{way.Name}\" needs a start, a finish and a close");
        }
    }
}

/// <summary>One way to something, in the names of messages.</summary>
[Authored]
public sealed class TrackerBranchData
{
    public string Name { get; set; } = "";

    public List<string> Start { get; set; } = [];

    /// <summary>The player got there; only after a start.</summary>
    public List<string> Finish { get; set; } = [];

    public List<string> Cancel { get; set; } = [];

    public List<string> Close { get; set; } = [];

    /// <summary>Messages whose content says what it is about: a species, a building, a part of the reef.</summary>
    public List<string> Detail { get; set; } = [];

    /// <summary>Whether what it is about outlasts the close.</summary>
    public bool KeepsDetail { get; set; }
}
