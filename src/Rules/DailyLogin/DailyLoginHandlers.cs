/*
 * Handles the two daily claims, the base reward and the login-gift reward. Each handler has a
 * Check, which throws when the claim is not allowed, and a PreHandle, which claims through
 * DailyLoginProxy and then saves the player. Both steps use the local time sent with the action,
 * and the proxy compares it with the last claim of that kind.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.DailyLogin;

[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimDailyLoginReward : ReplayAction
{
    /// <summary>The device's wall clock, counted in seconds as if it were UTC.</summary>
    [ActionParameter("local_timestamp")]
    public long localTimestamp;
}

/// <summary>Claims the day's second reward while a login gift runs.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimVipDailyLoginReward : ReplayAction
{
    /// <inheritdoc cref="ClaimDailyLoginReward.localTimestamp"/>
    [ActionParameter("local_timestamp")]
    public long localTimestamp;
}

[ActorActionHandleClass(typeof(ClaimDailyLoginReward))]
public static class ClaimDailyLoginRewardHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimDailyLoginReward action)
    {
        context.RequireFeature(FeatureUnlockConfigItem.eFeature.DailyLoginReward);
        // The timestamp comes from the device, so it goes through the clock check before the proxy
        // uses it to decide whether a new day has begun.
        LocalClock.Check(context, action.localTimestamp);
        context.PlayerData.GetDailyLoginProxy().CheckBaseReward(action.localTimestamp);
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ClaimDailyLoginReward action)
    {
        // The proxy repeats its own day check before it gives anything. If that throws, Save below
        // is not reached.
        context.PlayerData.GetDailyLoginProxy().ClaimBaseReward(
            context.CreateItemActionContext(nameof(ClaimDailyLoginReward)), action.localTimestamp);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(ClaimVipDailyLoginReward))]
public static class ClaimVipDailyLoginRewardHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimVipDailyLoginReward action)
    {
        LocalClock.Check(context, action.localTimestamp);
        // Needs both a new day and remaining days in the gift period; with 0 days left it throws
        // even on a new day.
        context.PlayerData.GetDailyLoginProxy().CheckVipReward(action.localTimestamp);
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ClaimVipDailyLoginReward action)
    {
        context.PlayerData.GetDailyLoginProxy().ClaimVipReward(
            context.CreateItemActionContext(nameof(ClaimVipDailyLoginReward)), action.localTimestamp);
        // Comes after the claim so that the new claim time and the reduced day count are part of
        // what is saved.
        context.PlayerData.Save();
    }
}
