using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What the player is told before a sale, and why one is refused.</summary>
public static class SellSharkUIHelper
{
    private const string TooFew = "SELL_NUM_LIMIT";

    public static string GetLastBreedInstanceHint() => LumentaLocalization.TryGet("SELL_LAST_BREED");

    /// <summary>The shark stands in the player's team for duels or for the trials.</summary>
    public static bool IsInBattleTeam(FishData fish) => DataManager.Arena!.BattleFishes.Concat(DataManager.Trial!.BattleFishes).Contains(fish.Id);

    public static string GetInBattleTeamHint() => LumentaLocalization.TryGet("SELL_SHARK_IN_TEAM");

    public static void ShowSharkAmountNotEnoughHint() => AppFacade.Instance.ShowHint(TooFew);

    /// <summary>The text key of the first rule that forbids the sale, or null.</summary>
    public static string? FindObstacle(FishData fish) =>
        !SellSharkHelper.RemainSharkCountEnough(DataManager.PlayerData!) ? TooFew
        : !SellSharkHelper.IsSharkStateAvailable(fish.Id, DataManager.PlayerData!, TimeUtil.ServerTime) ? "SELL_SHARK_IS_BUSY"
        : SellSharkHelper.IsSharkInHunting(fish.Id, DataManager.PlayerData!) ? "SELL_SHARK_IS_HUNTING"
        : null;

    /// <summary>Whether the shark may be sold now; if not, a hint says why.</summary>
    public static bool Allows(FishData fish)
    {
        string? obstacle = FindObstacle(fish);
        if (obstacle is not null)
        {
            AppFacade.Instance.ShowHint(obstacle);
        }

        return obstacle is null;
    }
}
