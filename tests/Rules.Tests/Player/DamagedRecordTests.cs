/*
 * Feeds stored records with unknown fields, classes and ids through the JSON reader and into a
 * player, then checks that just the understood entry is left. The theory learns the record class
 * from the proxy of a plain test player, parses the case into it, and builds a second player from
 * the result beside a wallet. Living turns each type's own collection into ids, so that one
 * assertion serves all cases. Raising the level and writing the record back show that the player
 * still works after such a load.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Rules.Tests.Player;

/// <summary>What the tables or this build do not know costs the player that one thing and nothing else.</summary>
public sealed class DamagedRecordTests
{
    /// <summary>Every record comes from a newer version, and of two things in it only "b" or the lower number is known.</summary>
    public static TheoryData<GameDataType, string, string> Records => new()
    {
        { GameDataType.Building, """{"new":{"a":[1]},"config_mver":99,"buildings":[{"uid":"b","config_id":"3001","level":1}]}""", "b" },
        { GameDataType.ObjectiveQuest, """{"new":{"a":[1]},"config_mver":99,"quests":[{"quest_id":99999},{"quest_id":3301}],"quest_done":[88888]}""", "3301" },
        { GameDataType.MilestoneObjective, """{"new":{"a":[1]},"config_mver":99,"objectives":[{"objective_id":99999},{"objective_id":301}],"progress":[88888]}""", "301" },
        {
            GameDataType.MapEvent,
            """
            {"new":{"a":[1]},"version":99,"events":[{"s_t":"MapEventDataOfTheFuture"},{"instance_id":"a"},
            {"s_t":"MapEventDataIdleEvent","instance_id":"a","story_id":"999","event_id":1},
            {"s_t":"MapEventDataIdleEvent","instance_id":"b","story_id":"8","event_id":8002,"point":{"area_id":1}}]}
            """,
            "b"
        },
        {
            GameDataType.ReefRequest,
            """
            {"new":{"a":[1]},"requests":[{"s_t":"ReefRequestOfTheFuture"},{"instance_id":"a"},
            {"s_t":"ReefRequestDataTrade","instance_id":"b","questId":3001}]}
            """,
            "b"
        },
    };

    [Theory]
    [MemberData(nameof(Records))]
    public void UnknownThingsArePassedOver(GameDataType type, string json, string known)
    {
        // The class to parse into comes from the data a live proxy holds, so a case names only its
        // type. This needs a proxy with data even for a player built without records.
        Type recordClass = TestWorld.Player().GetDataProxy<DataProxy>(type)!.GetGameData()!.GetType();
        Assert.True(SerializableDataLibrary.Instance.SerializeFromJsonString(
            json, recordClass, out SerializableDataBase? record, new JsonSerializeOptions { ignoreMissedClass = true }));

        // The wallet is a healthy record beside the damaged one; its 7 coins must come through
        // untouched.
        PlayerData player = TestWorld.Player(
            null,
            (type, (GameData)record!),
            (GameDataType.Wallet, new Wallet { currencyList = { [ItemTypeConfig.Coin] = 7 } }));

        // The intersection drops ids the player has from elsewhere but keeps both bad ones, "a"
        // and "99999", so either of them would make the result longer than one. It also removes
        // duplicates, so a known entry loaded twice would not show here.
        Assert.Equal([known], Living(player, type).Intersect(["a", known, "99999"]));
        Assert.Equal(7, player.GetWallet().GetCoins());

        // The player rises through many levels, which asks every record.
        ItemCommandService.Produce(player.Context(new GLibcRandR(1)), ItemTypeConfig.Exp, 100_000);
        Assert.True(player.GetPlayerStatus().Level > 12);
        Assert.Contains(known, Stored.Write(record!), StringComparison.Ordinal);
    }

    /// <summary>
    /// Number ids become text so that all types compare alike. Objectives are listed only while
    /// quest 3301 is present; without it the result is empty and the objective case fails, although
    /// that case supplies no quest record itself.
    /// </summary>
    private static IEnumerable<string> Living(PlayerData player, GameDataType type) => type switch
    {
        GameDataType.Building => player.GetBuildings().GetAll().Select(building => building.Id!),
        GameDataType.ObjectiveQuest => player.GetMilestoneQuest().Quests.Select(quest => Text(quest.QuestId)),
        GameDataType.MilestoneObjective => player.GetMilestoneQuest().Quests.Any(quest => quest.QuestId == 3301)
            ? player.GetMilestoneObjective().GetObjectiveList().Select(data => Text(data.ObjectiveID)) : [],
        GameDataType.MapEvent => player.GetMapEvent().GetAll().Select(instance => instance.InstanceId),
        GameDataType.ReefRequest => player.GetReefRequestProxy().GetAll().Select(request => request.RawData.instanceId),
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    private static string Text(int id) => id.ToString();
}
