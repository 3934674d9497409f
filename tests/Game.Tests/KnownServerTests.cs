/*
 * Pins down how KnownServer.Find weighs the player's --server against what the build's ConfigInfo
 * names, and that FindAsync fails with words about the keys file when that file is missing or
 * unusable. The first test parses its arguments as a command line; the second hands KnownServer a
 * folder of its own.
 */
namespace ZOLT.Game.Tests;

public sealed class KnownServerTests
{
    /// <summary>What the player chooses, and what the build names; then whom the game plays with and whom it asks for servers.</summary>
    [Theory]
    [InlineData(null, null, null, null, null)]
    [InlineData(null, "https://reef", null, "https://reef", null)]
    [InlineData(null, null, "https://guide", null, "https://guide")]
    [InlineData("https://friend", "https://reef", "https://guide", "https://friend", "https://friend/redirection")]
    [InlineData("http://friend", null, "https://guide", "http://friend", null)]
    public void TheBuildNamesItsServersAndThePlayerMayChooseAnother(string? chosen, string? address, string? guide, string? server, string? asked)
    {
        GameArguments arguments = GameArguments.Parse(chosen is null ? [] : ["--server", chosen]);
        KnownServer? found = KnownServer.Find(arguments, new ConfigInfo { ServerAddress = address, RedirectionAddress = guide });
        Assert.Equal((server, asked), (found?.Address, found?.Redirection));
        // A guide alone still gives a KnownServer, one whose Address is null.
        Assert.Equal(server is null && asked is null, found is null);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("{\"RequestSalt\": \"salt\", \"Devi")]
    [InlineData("{\"RequestSalt\": \"salt\", \"DeviceIdKey\": \"key\"}")]
    public async Task WhoHasNoGoodKeysIsToldWhereToGetThem(string? keys)
    {
        string folder = Directory.CreateTempSubdirectory("keys").FullName;
        // The null row leaves no file at all, unlike the empty one.
        if (keys is not null)
        {
            await File.WriteAllTextAsync(Path.Combine(folder, "server-keys.json"), keys);
        }

        StartUpException fault = await Assert.ThrowsAsync<StartUpException>(new KnownServer("http://friend", null, folder).FindAsync);
        Assert.Contains("keys.json", fault.Failure.Text);
        Directory.Delete(folder, recursive: true);
    }
}
