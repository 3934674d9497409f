namespace Vantor;

/// <summary>Groups of sounds, and snapshots that say how loud each is. Groups that a snapshot leaves out sound in full.</summary>
public sealed class MixingDesk : DataAsset, IAuthoredCheck
{
    public List<string> Groups { get; } = [];

    /// <summary>By exact name, blanks included. The first one holds at the beginning.</summary>
    public Dictionary<string, Dictionary<string, GroupMix>> Snapshots { get; set; } = [];

    public bool Has(string snapshot) => Snapshots.ContainsKey(snapshot);

    void IAuthoredCheck.Check(Action<string> report)
    {
        foreach ((string snapshot, Dictionary<string, GroupMix> groups) in Snapshots)
        {
            foreach (string group in groups.Keys.Except(Groups))
            {
                report($"snapshot \"{snapshot}\" mixes a group \"{group}\" that is not listed");
            }
        }
    }
}
