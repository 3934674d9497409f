/*
 * Checks that preferences reach the disk and survive trouble with their file. Each test keeps one
 * HeadlessPlatform, whose directories hold the file, and Reopen starts another game on it, which
 * sees just what has been saved.
 */
namespace Vantor.Tests;

public sealed class PreferencesTests
{
    [Fact]
    public void ValuesAreSavedWithinASecondAndWhenTheGameEnds()
    {
        using var platform = new HeadlessPlatform();
        using (var game = new HeadlessGame(platform: platform))
        {
            PlayerPreferences values = game.Engine.Preferences;
            Assert.Equal((0, 0f, ""), (values.GetInt("a"), values.GetFloat("a"), values.GetText("a")));
            values.SetFloat("speed", 0.1f);
            game.Run(1.1);
            Assert.Equal(0.1f, Reopen(platform).GetFloat("speed"));

            values.SetInt("coins", -3);
            values.Remove("speed");
            // No time has passed since the two changes, so the file still holds the old state.
            // Quit and the end of the using block must bring them to disk.
            Assert.False(Reopen(platform).Has("coins"));
            game.Engine.App.Quit();
        }

        Assert.Equal((-3, false), (Reopen(platform).GetInt("coins"), Reopen(platform).Has("speed")));
    }

    [Fact]
    public void ASaveThatWasCutOffLeavesTheOldValues()
    {
        using var platform = new HeadlessPlatform();
        using var game = new HeadlessGame(platform: platform);
        game.Engine.Preferences.SetInt("coins", 5);
        game.Engine.Preferences.Save();
        string[] files = Directory.GetFiles(platform.Directories.Persistent);
        // Stands for a save broken off halfway, next to the whole file. The old values must be
        // read, and the next save must get past the leftover.
        File.WriteAllText(Assert.Single(files) + ".new", "{ \"coins\"");
        PlayerPreferences values = Reopen(platform);
        Assert.Equal(5, values.GetInt("coins"));
        values.SetInt("coins", 6);
        values.Save();
        Assert.Equal(6, Reopen(platform).GetInt("coins"));
    }

    [Fact]
    public void AFileThatCannotBeWrittenIsTriedAgainNowAndThen()
    {
        using var platform = new HeadlessPlatform();
        using var game = new HeadlessGame(platform: platform);
        string inTheWay = Path.Combine(platform.Directories.Persistent, "preferences.json");
        // A directory with the file's name makes writing fail. In 20 s that may give one entry,
        // not one per try.
        Directory.CreateDirectory(inTheWay);
        game.Engine.Preferences.SetInt("coins", 5);
        game.Run(20);
        Assert.Single(game.Entries);
        Directory.Delete(inTheWay);
        // No new change is made: the value set before must still be waiting to be written.
        game.Run(20);
        Assert.Equal(5, Reopen(platform).GetInt("coins"));
    }

    [Fact]
    public void ADamagedFileReadsAsEmptyAndIsReported()
    {
        using var platform = new HeadlessPlatform();
        Directory.CreateDirectory(platform.Directories.Persistent);
        File.WriteAllText(Path.Combine(platform.Directories.Persistent, "preferences.json"), "{ \"a\": ");
        var game = new HeadlessGame(platform: platform);
        Assert.Equal("", game.Engine.Preferences.GetText("a"));
        Assert.Single(game.Entries);
    }

    private static PlayerPreferences Reopen(HeadlessPlatform platform) => new HeadlessGame(platform: platform).Engine.Preferences;
}
