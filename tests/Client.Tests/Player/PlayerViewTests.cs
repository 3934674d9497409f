/*
 * Checks two small pieces that need no running game: the short form of food amounts, and the
 * observer that turns changes of player data into messages. The observer writes messages and
 * errors to one list, so the order of the four calls is the order of the entries.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Client.Tests.Player;

public sealed class PlayerViewTests
{
    /// <summary>
    /// The unit is chosen before rounding, so 999,999 stays in thousands and reads 1000.0K, not
    /// 1.00M.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(1500, "1.5K")]
    [InlineData(999_999, "1000.0K")]
    [InlineData(2_500_000, "2.50M")]
    [InlineData(1_000_000_000, "1.000B")]
    [InlineData(5_000_000_000_000, "5.000T")]
    public void FoodIsShownInShort(long amount, string text) => Assert.Equal(text, ItemService.FormatFoodAmount(amount));

    /// <summary>A message has the body that its listeners expect, whatever else the event carries.</summary>
    [Fact]
    public void ChangesBecomeMessages()
    {
        List<string> seen = [];
        LocalPlayerDataObserver observer = new((name, body) => seen.Add($"{name}:{body}"), seen.Add);
        PlayerData player = new(new GameConfigCollection(), new ZOLTPlayerDataFactory()) { DataObserver = observer };

        player.OnPlayerDataUpdatedWithInt(PlayerDataUpdateEventConst.UPDATE_DAILY_QUEST, 4);
        player.OnPlayerDataUpdatedWithObject(PlayerDataUpdateEventConst.BATTLE_END, "dropped");
        player.OnPlayerDataUpdated("Custom");
        // This event needs a value. Without one it gives no message but an error, the fourth
        // entry.
        player.OnPlayerDataUpdated(PlayerDataUpdateEventConst.FIRST_SHARK);

        Assert.Equal(["UpdateDailyQuest:4", "BattleEnd:", "Custom:"], seen.Take(3));
        Assert.StartsWith("OnPlayerDataUpdated met error:", Assert.Single(seen.Skip(3)));
    }
}
