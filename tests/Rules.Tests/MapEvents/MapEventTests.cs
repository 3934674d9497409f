using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.MapEvents;

public sealed class MapEventTests
{
    private const long T = TestWorld.Noon;

    /// <summary>Level 12, and a map as large as the tier allows.</summary>
    private static PlayerData Explorer(int tier)
    {
        PlayerData player = TestWorld.Player();
        player.GetArena().SetScore(TestWorld.Configs.GetArenaConfig().Get(tier)!.score, T);
        for (int area = player.GetArena().ExplorationsCount; area <= tier; area++)
        {
            player.GetArena().AddExploration(area);
        }

        while (player.GetPlayerStatus().Level < 12)
        {
            player.GetPlayerStatus().AddPlayerExp(player.GetPlayerStatus().GetCurrentExpMax());
        }

        return player;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    [InlineData(14)]
    public void Limited(int tier)
    {
        PlayerData player = Explorer(tier);
        player.GetMapEvent().OnPlayerProgressionChanged("p1", new GLibcRandR(1), T, null);
        Assert.Fail(string.Join(" ", player.GetMapEvent().GetAll().Select(e => $"{e.StoryId}:{e.EventId}@{e.Point!.AreaId}.{e.Point.Slot}")) + " | " + player.GetMapEvent().GetMaxAvailableEventCount());
    }
}
