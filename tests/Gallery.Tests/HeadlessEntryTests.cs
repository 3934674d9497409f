using Vantor;

namespace ZOLT.Gallery.Tests;

public sealed class HeadlessEntryTests
{
    /// <summary>Entries that play the whole game have a test project of their own.</summary>
    public static TheoryData<string> Names => [.. GalleryCatalog.Entries.Where(static entry => entry is not PlayedGame).Select(static entry => entry.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void RunsForAMomentWithoutFailures(string name)
    {
        using HeadlessGame game = new();
        GalleryCatalog.Find(name)!.Open(game.Engine);
        game.Run(seconds: 1);
        Assert.DoesNotContain(game.Entries, entry => entry.Level == LogLevel.Error);
    }
}
