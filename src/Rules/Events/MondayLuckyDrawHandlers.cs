/*
 * Lets a player join the weekly lucky draw during its warm-up, claim one prize while the draw
 * runs, and note that it was announced. Join and claim each pair a Check, which throws when the
 * draw's state forbids the action, with a PreHandle that relies on that check and makes the
 * change. Both work on the player's draw record: the join and claim times written here are what
 * GetState later reads to decide what is still allowed.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.MondayLuckyDraw;

[Action(ActionChannel.OrderPlayer)]
public sealed class JoinMondayLuckyDraw : ReplayAction;

[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimMondayLuckyDraw : ReplayAction;

/// <summary>Notes that the draw has been announced to the player.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class PopupMondayLuckyDraw : ReplayAction;

[ActorActionHandleClass(typeof(JoinMondayLuckyDraw))]
public static class JoinMondayLuckyDrawHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, JoinMondayLuckyDraw action)
    {
        context.RequireFeature(FeatureUnlockConfigItem.eFeature.MondayLuckyChest);
        // The state is WARM_UP_NOT_JOIN only inside the warm-up and while the noted join time lies
        // outside it. A second join in the same warm-up is therefore refused, and a join from an
        // earlier week does not count.
        if (context.PlayerData.GetMondayLuckyDraw().GetState(context.GetLocalTime())
            != MondayLuckyDrawDataProxy.eState.WARM_UP_NOT_JOIN)
        {
            throw new ValidationException("can not join MondayLuckyDraw now.");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, JoinMondayLuckyDraw action)
    {
        PlayerData player = context.PlayerData;
        player.GetMondayLuckyDraw().SetLastJoinTime(context.GetLocalTime());
        player.Save();
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("luckdraw_pre_join")
            .AddNumber("tier_level", player.GetArena().Tier)
            .AddNumber("shark_holding", player.GetFishes().GetAll().Count)
            .AddNumber("diamond_holding", player.GetWallet().GetDiamonds())
            .AddNumber("coin_holding", player.GetWallet().GetCoins())
            .Build();
    }
}

[ActorActionHandleClass(typeof(ClaimMondayLuckyDraw))]
public static class ClaimMondayLuckyDrawHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimMondayLuckyDraw action)
    {
        // A level without a reward row is refused here, which is why PreHandle can use the result
        // of FindReward without a null test.
        if (context.PlayerData.GetMondayLuckyDraw().GetState(context.GetLocalTime())
                != MondayLuckyDrawDataProxy.eState.ON_GOING_CAN_CLAIM
            || FindReward(context) is null)
        {
            throw new ValidationException("can not claim MondayLuckyDraw now.");
        }
    }

    /// <returns>The prize.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, ClaimMondayLuckyDraw action)
    {
        ItemActionContext items = context.CreateItemActionContext(nameof(ClaimMondayLuckyDraw));
        MondayLuckyDrawSettingReward reward = FindReward(context)!;
        // The number drawn is 0 to 99, so a shark_possibility of 30 gives a shark for 0 to 29; 0
        // never gives one and 100 always does.
        string prize = context.Random.Next(0, 100) < reward.shark_possibility
            ? DrawShark(context, reward.shark_star)
            : reward.item_id;
        List<Item> given = RewardsProduceHelper.UnPackRewards(items, [new ItemDesc(prize, 1)]);
        // A claim time inside the draw turns its state to ON_GOING_CANNOT_CLAIM, which bars a
        // second prize from the same draw.
        context.PlayerData.GetMondayLuckyDraw().SetLastClaimTime(context.GetLocalTime());
        context.PlayerData.Save();
        return given;
    }

    /// <summary>
    /// The row follows the player's level at the claim, not at the time of joining.
    /// </summary>
    private static MondayLuckyDrawSettingReward? FindReward(HandlerContext context) =>
        context.GameConfigCollection.GetMondayLuckyDrawConfig().GetReward(context.PlayerData.GetPlayerStatus().Level);

    /// <summary>The item of a shark is named after its species: the first digit and the last two.</summary>
    private static string DrawShark(HandlerContext context, int star)
    {
        List<BreedConfigItem> breeds = context.GameConfigCollection.GetBreedConfig().FindAll().FindAll(row => row.star == star);
        string breedId = breeds[context.Random.Next(0, breeds.Count)].breed_id;
        // For a breed_id of "1203" the number of the shark type is followed by "1" and "03"; the
        // digit between them is dropped.
        return $"{(int)ItemTypeConfig.Type.SHARK}{breedId[0]}{breedId[^2..]}";
    }
}

[ActorActionHandleClass(typeof(PopupMondayLuckyDraw))]
public static class PopupMondayLuckyDrawHandler
{
    /// <summary>
    /// There is no check to pass: GetState does not read the popup time, so a repeated action only
    /// overwrites it.
    /// </summary>
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, PopupMondayLuckyDraw action)
    {
        context.PlayerData.GetMondayLuckyDraw().SetLastPopupTime(context.GetLocalTime());
        context.PlayerData.Save();
    }
}
