/*
 * Checks how experience turns into levels, first on the status proxy alone and then through the
 * item command, which also pays rewards and tells the observer. Events keeps each notification as
 * a line of text, so that their order can be compared with a plain list.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Player;

public sealed class ExperienceTests
{
    /// <summary>Levels 1, 2 and 3 need 50, 120 and 230.</summary>
    [Theory]
    [InlineData(49, 1, 49)]
    [InlineData(50, 2, 0)]
    [InlineData(200, 3, 30)]
    public void ExperienceRaisesTheLevel(int gained, int level, int rest)
    {
        PlayerStatusProxy status = TestWorld.Player().GetPlayerStatus();

        // Each level takes its need from the sum and the rest carries over. Of 200, level 1 takes
        // 50 and level 2 takes 120; the remaining 30 is below the 230 of level 3.
        status.AddPlayerExp(gained);

        Assert.Equal((level, rest), (status.Level, status.Exp));
    }

    [Fact]
    public void LastLevelEndsTheClimb()
    {
        PlayerStatusProxy status = TestWorld.Player().GetPlayerStatus();

        status.AddPlayerExp(int.MaxValue);
        // What is left at the last level is noted, because further experience must neither add to
        // it nor raise the level.
        int rest = status.Exp;
        status.AddPlayerExp(100);

        Assert.Equal((60, rest), (status.Level, status.Exp));
    }

    [Fact]
    public void EachLevelPassedPaysAndIsAnnounced()
    {
        PlayerData player = TestWorld.NewPlayer();
        Events events = new();
        // The observer is attached after the player is made, so events from the setup are not
        // seen.
        player.DataObserver = events;
        long food = player.GetStorage().GetFoodHoldingCount();

        ItemCommandService.Produce(player.Context(new Dorvane.BaseGame.Core.Random.GLibcRandR(1)), ItemTypeConfig.Exp, 200);

        // The experience change comes once and first; then each level runs through its three
        // events before the next begins. Events of other kinds are filtered out.
        Assert.Equal(
            ["PlayerExpChange", "PlayerLevelUpStart 2", "PlayerLevelUpFinish 2", "PlayerLevelUp", "PlayerLevelUpStart 3", "PlayerLevelUpFinish 3",
            "PlayerLevelUp"],
            events.Seen.Where(name => name.StartsWith("PlayerLevelUp") || name == "PlayerExpChange"));
        Assert.True(player.GetStorage().IsCapacityCheckActive);
        // Only the food among the rewards of levels 2 and 3 is added up.
        long paid = new[] { 2, 3 }.SelectMany(TestWorld.Configs.GetPlayerLevelConfig().GetRewards)
            .Where(item => item.id == ItemTypeConfig.CurrencyFood).Sum(item => item.amount);
        Assert.Equal(food + paid, player.GetStorage().GetFoodHoldingCount());
    }

    private sealed class Events : IPlayerDataObserver
    {
        public List<string> Seen { get; } = [];

        public List<PlayerLevelUpCommandParam> Levels { get; } = [];

        public void OnPlayerDataUpdated(PlayerData playerData, string eventType, PlayerDataUpdateEventParameter? eventParameter)
        {
            // A number that is missing or 0 is left out, which is why the list has both
            // "PlayerLevelUpStart 2" and a bare "PlayerLevelUp".
            Seen.Add(eventParameter is { IntParameter: not 0 } ? $"{eventType} {eventParameter.IntParameter}" : eventType);
            if (eventParameter?.ObjParameter is PlayerLevelUpCommandParam level)
            {
                Levels.Add(level);
            }
        }

        public void OnPostLoad(PlayerData playerData)
        {
        }
    }
}
