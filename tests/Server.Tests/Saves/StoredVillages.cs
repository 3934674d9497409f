/*
 * Starts servers on saved databases and checks that old villages still load and keep their data.
 * Most tests change something first, such as a record, the server's content or the room on the
 * disk, and then call AssertVillageIsThere, which logs in with the saved device and compares the
 * village with fixed values. The others compare the names of stored fields before and after a
 * login, or the teams that a battle log records. The expected strings belong to the saved files,
 * so a change to a save needs a change here too.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK.Tests;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction.ClanNext;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Server.Tests.Saves;

/// <summary>A village outlives new versions of the game, slips in the server's content and a full disk.</summary>
public sealed class StoredVillages
{
    private const string Save = "Saves/early-village.sql";
    /// <summary>
    /// The device that the save knows; a login with it leads to the stored village.
    /// </summary>
    private const string Device = "early device";
    /// <summary>
    /// Unix time in seconds, to which the clock is moved before the untrained village is loaded.
    /// </summary>
    private const long UntrainedVillageSaved = 1798430756;

    /// <summary>
    /// Key names the record, Sound is the text to replace, Spoiled is what replaces it, and Named
    /// must appear in the error message. Sound has to occur in the saved record, since SQL's
    /// replace changes nothing otherwise. Spoiled must not occur there beforehand, because the test
    /// swaps it back afterwards. In the first case building 3004 becomes 3999, and the message must
    /// contain 3999.
    /// </summary>
    private static readonly Dictionary<string, (string Key, string Sound, string Spoiled, string Named)> Unloadable = new()
    {
        ["a building that the tables lack"] = ("Building", "\"config_id\":\"3004\"", "\"config_id\":\"3999\"", "3999"),
        ["a shark that the tables lack"] = ("Fish", "\"100003\"", "\"199999\"", "199999"),
        ["a record of another class"] = ("Wallet", "\"s_t\":\"Wallet\"", "\"s_t\":\"FishDatas\"", "'Wallet'"),
        ["a record that breaks off"] = ("Wallet", "items\":[]}", "items\":[", "'Wallet'"),
    };

    /// <remarks>The player is a member of a clan, on whose board stand requests for food.</remarks>
    [Fact]
    public async Task AnEarlyVillageLoadsWithItsSharksBuildingsWalletAndClan()
    {
        await using RunningServer running = await RunningServer.StartOnAsync(Save);
        // Gives each profile in the device table an extra record of a class that does not exist.
        // The village has to load in spite of it.
        await running.Server.Database.CommitAsync(
            [new("INSERT INTO record SELECT profile_id, 'Forgotten', $1 FROM device", """{"s_t":"NoSuchRecord"}""")]);

        AssertVillageIsThere(running);
    }

    /// <remarks>A field that is read and written under a new name has lost what was stored under the old one.</remarks>
    [Fact]
    public async Task EveryStoredFieldKeepsItsName()
    {
        await using RunningServer running = await RunningServer.StartOnAsync(Save);
        // Must be read before the login, which may write the records again. Except then leaves the
        // names that were there before and are gone now; new names are allowed.
        List<string> before = FieldNames();
        Assert.Equal(0, running.NewClient().Login(Device));

        // Without this, a query that finds nothing would let the test pass.
        Assert.NotEmpty(before);
        Assert.Empty(before.Except(FieldNames()));

        // json_tree visits each level of the JSON. Members of objects have text keys and elements
        // of arrays have integer ones, so the typeof test drops array positions. Records whose key
        // begins with # are skipped. A result joins the record's key and the field, as in
        // Wallet.items, without the path between them.
        List<string> FieldNames() => running.Server.Database.Query(
            "SELECT DISTINCT r.key || '.' || t.key FROM record r, json_tree(r.json) t WHERE r.key NOT LIKE '#%' AND typeof(t.key) = 'text'",
            static row => row.GetString(0));
    }

    /// <remarks>A fight follows from its record alone.</remarks>
    [Fact]
    public async Task SharksThatNobodyHasTrainedEnterTheirFightsAsEver()
    {
        await using RunningServer running = await RunningServer.StartOnAsync("Saves/untrained-village.sql");
        // Advances by the distance between the clock and the saved moment, so the clock then shows
        // exactly that moment. This has to happen before the login.
        running.Clock.Advance(UntrainedVillageSaved - running.Clock.GetUtcNow().ToUnixTimeSeconds());
        SdkClient client = running.NewClient();
        Assert.Equal(0, client.Login());
        PlayerData player = client.Service.DataContext.PlayerData!;
        // All sharks of the player form one team, which fights against itself.
        ArenaPlayer team = new("", "") { sharkData = new(player.GetFishes().GetAll()) };

        BattleLog fight = new BattleMatch(new BattleGame(), new(), team, team).CreateLog("", "", battleFieldId: 0, []);

        // Each entry is breed, level and skill levels: 200006:100:2,2 is breed 200006 at level 100
        // with two skills at level 2. The order of the sharks is compared too.
        Assert.Equal(
            "300001:100:2 100001:100:2 100003:100:2 200006:100:2,2 300002:100:2 200010:100:2,2 200002:100:2 100009:100:2 "
            + "300003:100:2 100011:100:2,2 100003:100:2 200022:200:3,3 200003:100:2 300013:100:2,2 200001:100:2 100005:100:2 "
            + "100005:100:2 300023:100:2,2 200007:200:3,3 100004:200:3 200011:180:2,2 300004:200:3 200004:190:2 300005:199:2 "
            + "100010:131:2,2 100007:97:1 200012:64:1,1 300006:91:1,1 100014:200:3,3 300010:109:2,2 100015:71:1,1 300018:273:3,3",
            string.Join(' ', fight.PlayerTeam!.Select(static shark => $"{shark.breedId}:{shark.level}:{string.Join(',', shark.skillLevel)}")));
    }

    [Fact]
    public async Task FewerComputerPlayersBreakNoClan()
    {
        await using RunningServer running = await RunningServer.StartOnAsync(Save);
        // Replaces the whole content, whatever it was. Two first names and one last name allow
        // just two different full names.
        running.Author("computer-players.yaml", static _ => """
            firstNames: [Reef, Kelp]
            lastNames: [Fin]
            growth: [{ day: 1, level: 5, species: 5, bosses: 1 }]
            """);
        // The restart comes after the new content is written, so that the server starts with it.
        await running.RestartAsync();

        AssertVillageIsThere(running);
    }

    [Fact]
    public async Task WhatCannotBeLoadedIsNamedAndLeftAsItIs()
    {
        await using RunningServer running = await RunningServer.StartOnAsync(Save);
        SdkClient client = running.NewClient();
        foreach ((string name, (string key, string sound, string spoiled, string named)) in Unloadable)
        {
            // Spoils one record at a time, so the error can be traced to that record.
            await ReplaceAsync(key, sound, spoiled);
            // Taken after the spoiling, so the later comparison shows that the failed login
            // neither repaired nor removed anything.
            List<string> before = Records();
            (int Code, string? Message) answer = default;
            // Calls the service directly because the test needs the message as well as the code.
            // The answer is set by the callback, so WaitForNetwork must come before the
            // assertions.
            client.Service.Login(DevicePlatform.Windows, Device, new(), (_, _, code, message) => answer = (code, message));
            client.WaitForNetwork();

            // The name stands on both sides so that a failure tells which case it was.
            Assert.Equal((name, GameActionExceptionCode.PlayerLoadProfileFailed), (name, (GameActionExceptionCode)answer.Code));
            Assert.Contains(named, answer.Message);
            Assert.Equal(before, Records());
            // Puts the sound text back; the next case and the final check need an intact village.
            await ReplaceAsync(key, spoiled, sound);
        }

        AssertVillageIsThere(running);

        // Sorted by key, so that two readings can be compared entry by entry.
        List<string> Records() => running.Server.Database.Query("SELECT json FROM record ORDER BY key", static row => row.GetString(0));

        Task ReplaceAsync(string key, string old, string with) =>
            running.Server.Database.CommitAsync([new("UPDATE record SET json = replace(json, $2, $3) WHERE key = $1", key, old, with)]);
    }

    [Fact]
    public async Task AFullDiskIsNamedAndCostsNothingThatWasConfirmed()
    {
        await using RunningServer running = await RunningServer.StartOnAsync(Save);
        SdkClient client = running.NewClient();
        Assert.Equal(0, client.Login(Device));
        // SQLite does not lower this limit below the present size of the database, so 1 means that
        // the file can grow no further.
        await running.Server.Database.CommitAsync([new("PRAGMA max_page_count = 1")]);

        int code = 0;
        // Free space inside the existing pages may still take some writes, so the loop goes on
        // until the first error, for 100 attempts at most.
        for (int i = 0; i < 100 && code == 0; i++)
        {
            // Each id is padded to 4000 characters to use up the space quickly, and its number
            // keeps it distinct from the others.
            client.Worker.RunAction(new FinishTutorial { scriptId = $"{i}".PadRight(4000) }, answer => code = answer.ErrorCode);
            client.Run(3);
        }

        Assert.Equal(GameActionExceptionCode.PlayerProfileStoreFailed, (GameActionExceptionCode)code);
        // Room is given back before the village is checked, since that check logs in and may have
        // to write.
        await running.Server.Database.CommitAsync([new("PRAGMA max_page_count = 1000000")]);
        AssertVillageIsThere(running);
    }

    /// <summary>
    /// Uses a new client, so what it sees comes from the server and not from an earlier session. It
    /// also advances the server's clock by an hour, which callers have to expect.
    /// </summary>
    private static void AssertVillageIsThere(RunningServer running)
    {
        SdkClient client = running.NewClient();
        running.Clock.Advance(3600);
        Assert.Equal(0, client.Login(Device));
        PlayerData player = client.Service.DataContext.PlayerData!;

        // Breeds are compared as one string, so a lost, added or reordered shark fails here.
        Assert.Equal(
            "100001 100003 100005 100009 100011 200001 200002 200003 200006 200010 300001 300002 300003 300013 300023",
            string.Join(' ', player.GetFishes().GetAll().Select(static shark => shark.BreedId)));
        // Each entry is the building's configuration id followed by its grid position. Two
        // buildings of kind 3002 stand at different places, which the position tells apart.
        Assert.Equal(
            "3001(-4,-5) 3004(-3,-15) 4501(3,-5) 4701(-4,-10) 3002(3,-20) 4101(3,-35) 4001(-6,0) 3002(2,0) 1001(-4,-5)",
            string.Join(' ', player.GetBuildings().GetAll().Select(static building => building.ConfigId + building.Position.ToGridPos())));
        Assert.Equal((342, 54321), (player.GetWallet().GetDiamonds(), player.GetWallet().GetCoins()));
        // The clan is asked from the server, because it is not read from the player's data.
        Assert.Equal("clan-1", running.Ask<ClanInfoDTO>(client, new GetClanInfo())!.clanId);
        // Checks that the clan's board can be answered at all, not what stands on it.
        Assert.NotNull(running.Ask<GetClanMsgResponseDTO>(client, new GetClanMsg()));
    }
}
