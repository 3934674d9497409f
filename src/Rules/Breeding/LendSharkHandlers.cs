/*
 * Rewards a player for lending a shark, whether to the clan or to players anywhere. Both handlers
 * pass through LentSharkHandler.Require, which tests the request and finds the shark, and then
 * through Lend, which pays the bonus, counts the loan and saves. Lend tests nothing itself, so a
 * caller must have a shark from Require before calling it.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;

namespace ZOLT.GameAction.Breeding;

/// <summary>What lending a shark brings.</summary>
public static class LentSharkHelper
{
    /// <summary>
    /// One item, its id looked up by the star of the lent species, so two sharks of equal star
    /// bring the same bonus whatever their levels.
    /// </summary>
    public static Item GetBonus(GameConfigCollection configs, FishData lent) => configs.GetItemFactory().SpawnItem(
        configs.GetBreedingSettingConfig().GetLendSharkRewardItemID(lent.Breed.Star).ToString(), 1);
}

[ActorActionHandleClass(typeof(LentShark))]
public static class LentSharkHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, LentShark action) => Require(context, action.sessionId, action.sharkId);

    /// <returns>What the lender got.</returns>
    [ReplayActionPreHandle]
    public static List<Item> PreHandle(HandlerContext context, LentShark action)
    {
        // Repeats the tests of Check, since Require is also what turns the shark id into the
        // player's shark.
        FishData lent = Require(context, action.sessionId, action.sharkId);
        List<Item> bonus = Lend(context, lent, nameof(LentShark));
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("breeding_social_shark_lend")
            .AddString("request_id", action.requestId)
            .AddString("breed", lent.BreedName)
            .AddString("profile_lend_uid", context.PlayerID)
            .AddNumber("wait_time", action.requestDuration)
            .AddNumber("is_player", 1)
            .Build();
        return bonus;
    }

    internal static FishData Require(HandlerContext context, string? sessionId, string? sharkId)
    {
        if (string.IsNullOrEmpty(sessionId))
        {
            throw new ValidationException("sessionId can't be empty");
        }

        if (string.IsNullOrEmpty(sharkId))
        {
            throw new ValidationException("sharkId can't be empty");
        }

        // The limit is tested at the action's time, the same clock by which Lend counts the loan.
        if (!BreedingActionHelper.IsLendSharkTimesAvailable(context.GameConfigCollection, context.PlayerData, context.ActionTime))
        {
            throw new ValidationException("lend shark times today");
        }

        return context.PlayerData.GetFishes().Get(sharkId)
            ?? throw new ValidationException($"there is no shark {sharkId} to lend");
    }

    /// <remarks>The lender keeps the shark; the borrower breeds with its likeness.</remarks>
    internal static List<Item> Lend(HandlerContext context, FishData lent, string reason)
    {
        // Keeps only the items that were really produced, because this list is what the handlers
        // return to the lender.
        List<Item> bonus = RewardsProduceHelper.ProduceAndReturnSuccessItems(
            context.CreateItemActionContext(reason), [LentSharkHelper.GetBonus(context.GameConfigCollection, lent)]);
        // Without this count the limit test in Require would not see the loan. Clan and worldwide
        // loans share it.
        context.PlayerData.GetBreedingStatuses().AddLendTimes(context.ActionTime);
        BreedingRooms.CountForQuests(context.PlayerData, DailyQuestConfig.Type.LEND_SHARK, lent.Id);
        // Comes last so that the bonus, the loan count and the quest progress are saved together.
        context.PlayerData.Save();
        return bonus;
    }
}

[ActorActionHandleClass(typeof(LentSharkWorldWide))]
public static class LentSharkWorldWideHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, LentSharkWorldWide action) =>
        LentSharkHandler.Require(context, action.sessionId, action.sharkId);

    /// <inheritdoc cref="LentSharkHandler.PreHandle"/>
    [ReplayActionPreHandle]
    public static List<Item> PreHandle(HandlerContext context, LentSharkWorldWide action) => LentSharkHandler.Lend(
        context, LentSharkHandler.Require(context, action.sessionId, action.sharkId), nameof(LentSharkWorldWide));
}
