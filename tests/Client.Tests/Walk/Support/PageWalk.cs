namespace ZOLT.Client.Tests.Walk;

/// <summary>The rows of one feature.</summary>
public abstract class PageWalk
{
    public abstract IEnumerable<PageRow> Rows { get; }

    /// <summary>Faults that wait to be mended, as the walk names them before the dash. One that is no longer found must leave the list.</summary>
    public virtual IEnumerable<string> Known => [];
}

/// <summary>Makes a test of each row. Features are classes of their own, so that they run side by side and a filter finds them.</summary>
[Long]
public abstract class PageWalk<TFeature> : PageWalk
    where TFeature : PageWalk<TFeature>, new()
{
#pragma warning disable CA1000 // the test runner wants its cases static
    public static TheoryData<string> Names => [.. new TFeature().Rows.Select(static row => row.Name)];
#pragma warning restore CA1000

    [Theory]
    [MemberData(nameof(Names))]
    public async Task Page(string name)
    {
        PageRow row = Rows.Single(row => row.Name == name);
        PlayerVisit[] visits = [new(IsExtreme: false), new(IsExtreme: true)];
        await Task.WhenAll(visits.Select(visit => new PageVisit(row, visit.IsExtreme, visit.Faults.Add, visit.Pressed).RunAsync()));
        Dictionary<string, string> found = [];
        foreach (PlayerVisit visit in visits)
        {
            visit.Faults.ForEach(fault => found.TryAdd($"{name}: {fault.What}", $"{(visit.IsExtreme ? "extreme" : "usual")}: {fault.Detail}"));
        }

        string[] known = [.. Known.Where(fault => fault.StartsWith($"{name}: ", StringComparison.Ordinal))];
        string[] lines =
        [
            .. found.Where(fault => !known.Contains(fault.Key)).Select(static fault => $"{fault.Key} — {fault.Value}"),
            .. known.Except(found.Keys).Select(static fault => $"Mended, so take it off the list of known faults: {fault}"),
        ];
        string presses = $"Pressed on {name}: {string.Join("; ", visits.SelectMany(static visit => visit.Pressed))}";
        Console.WriteLine(presses);
        Assert.True(lines.Length == 0, string.Join('\n', lines.Append(presses)));
    }

    private sealed record PlayerVisit(bool IsExtreme)
    {
        public List<PageFault> Faults { get; } = [];

        public List<string> Pressed { get; } = [];
    }
}
