using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells pages what keeps a shark busy. Sharks that can be chosen all the same count as free.</summary>
[ManagerKey(ManagerName.FishActivityManager)]
public sealed class FishActivityManager : Manager
{
    /// <summary>Null for a shark that is free or not the player's.</summary>
    public static FishActivity? CreateActivity(string fishId)
    {
        FishDatasProxy fishes = DataManager.Fishes!;
        long now = TimeUtil.ServerTime;
        return fishes.Get(fishId) is not null && fishes.IsBusy(fishId, now)
            ? FishActivity.Of(fishes.FishStateChecker.CurrentActivity(fishId, now))
            : null;
    }

    public FishActivityData? GetActivityData(string fishId) => CreateActivity(fishId)?.GetActivityData(fishId);

    public string? GetActivityIcon(string fishId) => CreateActivity(fishId)?.GetActivityIcon(fishId);
}
