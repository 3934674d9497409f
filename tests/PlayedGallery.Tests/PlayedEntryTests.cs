namespace ZOLT.Gallery.Tests;

/// <summary>The entries that start the whole game.</summary>
/// <remarks>Cases of one class wait for each other, so several classes share the entries and play side by side.</remarks>
public abstract class PlayedEntryTests<TShare>(int share)
    where TShare : PlayedEntryTests<TShare>, new()
{
    private const int Shares = 6;

    private readonly int share = share;

#pragma warning disable CA1000 // the test runner wants its cases static
    public static TheoryData<string> Names =>
        [.. GalleryCatalog.Entries.OfType<PlayedGame>().Where(static (_, i) => i % Shares == new TShare().share).Select(static entry => entry.Name)];
#pragma warning restore CA1000

    [Theory]
    [MemberData(nameof(Names))]
    public void AnEntryShowsWhatItIsFor(string name) => EntryRun.Play(name);
}

public sealed class PlayedEntryTests1() : PlayedEntryTests<PlayedEntryTests1>(0);

public sealed class PlayedEntryTests2() : PlayedEntryTests<PlayedEntryTests2>(1);

public sealed class PlayedEntryTests3() : PlayedEntryTests<PlayedEntryTests3>(2);

public sealed class PlayedEntryTests4() : PlayedEntryTests<PlayedEntryTests4>(3);

public sealed class PlayedEntryTests5() : PlayedEntryTests<PlayedEntryTests5>(4);

public sealed class PlayedEntryTests6() : PlayedEntryTests<PlayedEntryTests6>(5);
