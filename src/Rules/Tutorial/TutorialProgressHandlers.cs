/*
 * Records how far a player has come with tutorials: coupons exchanged, scripts finished, the
 * old-player flag and the download stage. Coupons and scripts have a Check before their PreHandle,
 * while the other two only set a value on the player's status and are always allowed. Repeats are
 * treated differently: a second exchange of a coupon passes and yields null, but a second finish
 * of a script is refused with an exception. Each change ends with a save of the player.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Tutorial;

[ActorActionHandleClass(typeof(ExchangeTutorialCoupon))]
public static class ExchangeTutorialCouponHandler
{
    /// <remarks>A coupon that was exchanged before may have left the tables since.</remarks>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ExchangeTutorialCoupon action)
    {
        TutorialStatusProxy tutorial = context.PlayerData.GetTutorialStatus();
        if (!tutorial.IsCouponIDExchanged(action.couponID ?? ""))
        {
            // The rewards are looked up and dropped, so only an exception from the lookup can
            // refuse the action. An exchanged coupon skips this.
            tutorial.GetCouponRewards(action.couponID ?? "");
        }
    }

    /// <returns>What the player got; null for a coupon that was exchanged before.</returns>
    [ReplayActionPreHandle]
    public static object? PreHandle(HandlerContext context, ExchangeTutorialCoupon action)
    {
        TutorialStatusProxy tutorial = context.PlayerData.GetTutorialStatus();
        // A repeat ends here, before any item is produced or anything is saved.
        if (tutorial.IsCouponIDExchanged(action.couponID!))
        {
            return null;
        }

        List<Item> rewards = tutorial.GetCouponRewards(action.couponID!);
        ItemActionContext items = context.CreateItemActionContext(nameof(ExchangeTutorialCoupon));
        rewards.ForEach(reward => ItemCommandService.Produce(items, reward));
        // Marks the coupon so that the test above catches a repeat. The items and the mark are
        // covered by the one save that follows.
        tutorial.ExchangeCoupon(action.couponID!);
        context.PlayerData.Save();
        return rewards;
    }
}

[ActorActionHandleClass(typeof(FinishTutorial))]
public static class FinishTutorialHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, FinishTutorial action)
    {
        // Comes first because the completion test below takes the script id as non-null.
        TutorialChecks.RequireName(nameof(FinishTutorial), action.scriptId);
        if (context.PlayerData.GetTutorialStatus().IsTutorialComplete(action.scriptId!))
        {
            throw new FinishInvalidTutorialException(action.scriptId!);
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, FinishTutorial action)
    {
        // Only the script id has been checked; the collection id and the script version may be
        // null and are passed on as they came.
        context.PlayerData.GetTutorialStatus().FinishTutorial(
            action.scriptId!, action.collectionId, action.scriptVersion, context.ActionTime);
        context.PlayerData.Save();
        // The event's tutorial_version is the collection id, which has the version at its end,
        // while script_version is the script's own.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("tutorial_script_end")
            .AddString("tutorial_script", action.scriptId)
            .AddString("tutorial_version", action.collectionId)
            .AddString("script_version", action.scriptVersion)
            .Build();
    }
}

[ActorActionHandleClass(typeof(OldPlayer))]
public static class OldPlayerHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, OldPlayer action)
    {
        // The flag is only ever set to true here, so sending the action again changes nothing.
        context.PlayerData.GetPlayerStatus().SetOldPlayer(true);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(SetPlayerOTAStageAction))]
public static class SetPlayerOTAStageActionHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, SetPlayerOTAStageAction action)
    {
        // An action that names no stage carries 0, the default of an int, and that is passed on
        // like any other number.
        context.PlayerData.GetPlayerStatus().SetPlayerOTAStage(action.stage);
        context.PlayerData.Save();
    }
}
