using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What pages ask about one of the player's sharks.</summary>
public static class FishDataExtensionsGameplay
{
    public static FishData.Activity CurrentActivity(this FishData fish) =>
        DataManager.Fishes!.FishStateChecker.CurrentActivity(fish.Id, TimeUtil.ServerTime);

    /// <summary>Whether what the shark is at keeps it from being chosen. The rules decide, so that no page forbids what they allow.</summary>
    public static bool IsBusy(this FishData fish) => DataManager.Fishes?.IsBusy(fish.Id, TimeUtil.ServerTime) == true;
}
