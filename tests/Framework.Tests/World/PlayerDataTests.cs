/*
 * Checks the order in which PlayerData fills its records and wakes their proxies, for stored,
 * empty and new players. Factory hands out one NoteProxy per key, and these proxies write to the
 * factory's log, so a test reads the order of calls from one list. The last test stands apart and
 * asks an ABGroupDataProxy directly.
 */
using Dorvane.BaseGame.ABGroup;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Tessel;

namespace Dorvane.BaseGame.Tests.World;

public sealed class PlayerDataTests
{
    private readonly GameConfigCollection tables = new();

    [Fact]
    public void EveryRecordIsInPlaceBeforeAnyProxyDerivesFromIt()
    {
        Factory factory = new("A", "B");
        PlayerData player = new(tables, factory);
        Note stored = new();
        // A has no stored record and must get one, while FromTheFuture has no proxy and must not
        // disturb the load.
        player.Load(new() { ["B"] = stored, ["FromTheFuture"] = new Note() }, "me", null, null);
        // The number tells whether the proxy had its owner by then: 0 while migrating, 1 when
        // deriving. The first entry is left out of the comparison.
        Assert.Equal(["B migrates 0", "A derives 1", "B derives 1"], factory.Log[1..]);
        Assert.Same(stored, player.SaveToPlayerProfileDTO().gameDataList["B"]);

        factory.Log.Clear();
        new PlayerData(tables, factory).LoadFromPlayerProfileDTO("me", new());
        // Nothing migrates on this path, even though the profile brings no records.
        Assert.Equal(["A derives 1", "B derives 1"], factory.Log);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARecordThatCantBeUsedFailsTheLoadWithItsKey(bool isEmpty)
    {
        // A is sound in both cases, so the message has to single out B, whose record is either
        // null or of a class that its proxy doesn't take.
        PlayerData player = new(tables, new Factory("A", "B"));
        Assert.Contains("'B'", Assert.Throws<InvalidDataException>(() => player.Load(
            new() { ["A"] = new Note(), ["B"] = isEmpty ? null! : new ABGroupData() }, "me", null, null)).Message);
    }

    [Fact]
    public void ANewPlayerFindsTablesAndOwnerInPlace()
    {
        Factory factory = new("A");
        new PlayerData(tables, factory).OnNewPlayer("me", new GLibcRandR(1), 5, null);
        // The factory's turn comes last, so it may use whatever the proxies have derived.
        Assert.Equal(["A migrates 0", "A derives 1", "new me at 5"], factory.Log);
    }

    [Fact]
    public void TellsThePlayersGroups()
    {
        ABGroupDataProxy groups = new();
        groups.AssignGameData(new ABGroupData { Groups = new() { ["gift"] = 2, ["lesson"] = 1 } });
        Assert.Equal("gift:2;lesson:1", groups.ParseDataToString());
        // Groups may be null in a record: that reads as an empty text, and as group 0 for any
        // name.
        groups.AssignGameData(new ABGroupData { Groups = null });
        Assert.Equal(("", 0), (groups.ParseDataToString(), groups.GetGroupId("gift")));
    }

    private sealed class Note : GameData;

    private sealed class NoteProxy(string key, List<string> log) : RecordProxy<Note>
    {
        public override void OnMigration() => log.Add($"{key} migrates {(DataOwner is null ? 0 : 1)}");

        public override void PostLoad(GameConfigCollection gameConfigCollection) =>
            log.Add($"{key} derives {(DataOwner is null ? 0 : 1)}");
    }

    private sealed class Factory(params string[] keys) : PlayerDataFactory
    {
        public List<string> Log { get; } = [];

        /// <summary>
        /// The order of the keys is the order in which the proxies appear in the log.
        /// </summary>
        public override string[] GetProxyTypes() => keys;

        public override DataProxy CreateProxy(string type) => new NoteProxy(type, Log);

        public override void InitNewPlayerData(
            string profileId,
            PlayerData playerData,
            GameConfigCollection gameConfigCollection,
            IRandom randomGenerator,
            long actionTime,
            TesselClient? tesselClient) => Log.Add($"new {profileId} at {actionTime}");

        public override void MigratePlayerData(
            long currentMigrationFlag,
            string profileId,
            PlayerData playerData,
            GameConfigCollection gameConfigCollection,
            IRandom randomGenerator,
            long actionTime,
            TesselClient? tesselClient) => Log.Add("migrates");

        public override long PlayerDataMigrationFlag() => 1;
    }
}
