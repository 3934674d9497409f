namespace Vantor;

/// <summary>The mix that is heard now, on its way from one snapshot to another.</summary>
internal sealed class MixState(MixingDesk desk)
{
    private readonly Dictionary<string, GroupMix> now = desk.Groups.ToDictionary(
        static g => g, g => Find(desk.Snapshots.Values.FirstOrDefault(), g));

    private Dictionary<string, GroupMix> from = [];
    private Dictionary<string, GroupMix> to = [];
    private float seconds;
    private float passed;

    public GroupMix this[string group] => now.GetValueOrDefault(group) ?? new GroupMix();

    /// <summary>The file's present copy: it may have been unloaded and loaded again.</summary>
    public MixingDesk Desk { get; set; } = desk;

    /// <summary>Leaves from what is heard now, also in the middle of another way.</summary>
    public void Blend(IReadOnlyList<(string Snapshot, float Weight)> parts, float time)
    {
        float sum = parts.Sum(static p => p.Weight);
        from = new(now);
        to = Desk.Groups.ToDictionary(static g => g, g => new GroupMix
        {
            Volume = parts.Sum(p => Find(Desk.Snapshots[p.Snapshot], g).Volume * p.Weight) / sum,
            Muffle = parts.Sum(p => Find(Desk.Snapshots[p.Snapshot], g).Muffle * p.Weight) / sum,
        });
        (seconds, passed) = (time, 0);
        Advance(0);
    }

    public void Advance(float step)
    {
        if (to.Count == 0)
        {
            return;
        }

        passed += step;
        float part = seconds <= 0 ? 1 : MathF.Min(passed / seconds, 1);
        foreach ((string group, GroupMix goal) in to)
        {
            now[group] = new GroupMix
            {
                Volume = Vantor.Blend.Lerp(Find(from, group).Volume, goal.Volume, part),
                Muffle = Vantor.Blend.Lerp(Find(from, group).Muffle, goal.Muffle, part),
            };
        }

        if (part >= 1)
        {
            to = [];
        }
    }

    private static GroupMix Find(Dictionary<string, GroupMix>? snapshot, string group) =>
        snapshot?.GetValueOrDefault(group) ?? new GroupMix();
}
