/*
 * Builds a new player and compares its food, money, unlocked breeds, buildings, daily quests,
 * arena and level with the starting values. Where a table lists them, the expected values are read
 * from that table; the rest are written out.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Player;

public sealed class NewPlayerTests
{
    [Fact]
    public void New_player_has_what_the_tables_say()
    {
        PlayerData player = TestWorld.NewPlayer();
        InitDataConfig start = TestWorld.Configs.GetInitDataConfig();

        Assert.Equal(1000, player.GetStorage().GetFoodHoldingCount());
        Assert.Equal(0, player.GetWallet().GetCoins() + player.GetWallet().GetDiamonds());
        Assert.Equal(["100001", "100003", "300001"], BreedsUnlocked(player));
        // Whole rows are compared in order, so a wrong level, place or sequence fails too.
        Assert.Equal(
            start.Buildings.Select(row => (row.building_id, row.building_level, row.pos_x, row.pos_y)),
            player.GetBuildings().GetAll().Select(building => (building.ConfigId, building.Level, building.Position.x, building.Position.y)));
        DailyQuestConfig daily = TestWorld.Configs.GetDailyQuestConfig();
        // Single throws if a slot offers more than one quest, so the test needs tables in which
        // the draw is certain.
        Assert.Equal(
            Enumerable.Range(0, daily.SlotCount).Select(slot => daily.GetSlotConfig(slot).quests.Single()),
            player.GetDailyQuest().Quests.Select(quest => quest.QuestId));
        Assert.Equal(
            (0, TestWorld.Configs.GetArenaConfig().InitialScore, 1),
            (player.GetArena().Tier, player.GetArena().CurrentScore, player.GetPlayerStatus().Level));
    }

    /// <summary>
    /// The player's own unlock check serves as the repository's filter.
    /// </summary>
    private static IEnumerable<string> BreedsUnlocked(PlayerData player) =>
        TestWorld.Configs.GetBreedRepository().GetBreedIDsWithConditon<Breed>(breed =>
            player.GetBreedCollections().IsUnlocked(breed.Id));
}
