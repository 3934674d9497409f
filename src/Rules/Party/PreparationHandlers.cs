/*
 * Covers the time before a player's own party: preparing stores a party with a start time in the
 * future, skipping charges for the rest of the wait and moves that time to now, and cancelling
 * empties the slot. No timer runs; PartyStatusProxy.GetState compares the start time with the
 * clock. Preparing and skipping have a Check that throws before PreHandle does the work, while
 * cancelling has none.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Party;

[ActorActionHandleClass(typeof(PrepareParty))]
public static class PreparePartyHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, PrepareParty action)
    {
        context.RequireFeature(FeatureUnlockConfigItem.eFeature.PartyBoat);
        // Only the player's own slot counts; a party granted by the game does not stand in the
        // way.
        if (context.PlayerData.GetPartyStatusProxy().GetPlayerParty() is not null)
        {
            throw new ValidationException("cannot prepare party, already has a party.");
        }

        // Both level bounds are inclusive: a kind for levels 5 to 10 is open at 5 and at 10, but
        // not at 11.
        if (!context.RequirePartyKind(action.partyId).IsOpenTo(context.PlayerData.GetPlayerStatus().Level))
        {
            throw new ValidationException("cannot prepare party, player level error.");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, PrepareParty action)
    {
        PlayerData player = context.PlayerData;
        PartyStatusProxy parties = player.GetPartyStatusProxy();
        PartyConfigElement kind = context.RequirePartyKind(action.partyId);
        // The end of the wait is fixed here: an action at second 1000 with a prepare time of 600
        // gives a start time of 1600, and the party is ready from that second on.
        PartyData party = parties.CreateParty(context.PlayerID, kind.id, context.ActionTime + kind.prepare_time, isSystemParty: false);
        parties.SetPlayerParty(party);
        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.PREPARE_PARTY, kind.group_id);
        player.Save();

        ItemActionContext items = context.CreateItemActionContext(nameof(PrepareParty));
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName(PartyTracker.PartyPrepare)
            .AddNumber("diamond_holding", Holding(ItemTypeConfig.Diamond))
            .AddNumber("coin_holding", Holding(ItemTypeConfig.Coin))
            .AddNumber("social_point", Holding(ItemTypeConfig.SocialPoint))
            .AddString("party_type", "Player")
            .AddNumber("party_id", kind.id)
            .AddString("party_index", party.partyUid)
            .Build();

        long Holding(string itemId) => ItemQueryService.Holding(items, itemId);
    }
}

/// <summary>What it costs not to wait for a party.</summary>
public static class SkipPreparePartyActionHelper
{
    /// <summary>
    /// A party whose start time has passed has a negative wait, which is priced as 0. The upper
    /// bound keeps the cast to int from overflowing.
    /// </summary>
    public static Item GetCost(long leftTime, GameConfigCollection gameConfigCollection) =>
        gameConfigCollection.ComputeSkipCost((int)Math.Clamp(leftTime, 0, int.MaxValue));
}

[ActorActionHandleClass(typeof(SkipPrepareParty))]
public static class SkipPreparePartyHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, SkipPrepareParty action)
    {
        PartyData party = context.RequireParty(action.partyUId, nameof(SkipPrepareParty));
        // Computed just as in PreHandle, from the same start time and action time, so that the
        // price checked is the price taken.
        Item cost = SkipPreparePartyActionHelper.GetCost(party.startTime - context.ActionTime, context.GameConfigCollection);
        if (!ItemQueryService.Enough(context.CreateItemActionContext(nameof(SkipPrepareParty)), [cost]))
        {
            throw new InsufficientResourcesException();
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, SkipPrepareParty action)
    {
        PartyData party = context.RequireParty(action.partyUId, nameof(SkipPrepareParty));
        // Must be read before the start time is overwritten below, since both the price and the
        // tracking record depend on it.
        long leftTime = party.startTime - context.ActionTime;
        Item cost = SkipPreparePartyActionHelper.GetCost(leftTime, context.GameConfigCollection);
        ItemCommandService.Consume(context.CreateItemActionContext(nameof(SkipPrepareParty)), cost);
        // GetState calls a party PREPARE only while now is less than the start time, so it is
        // ready within this same second.
        party.startTime = context.ActionTime;
        context.PlayerData.Save();
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName(PartyTracker.PartySkip)
            .AddString("party_index", party.partyUid)
            .AddNumber("time_left", leftTime)
            .AddNumber("diamond_cost", cost.Amount)
            .Build();
    }
}

[ActorActionHandleClass(typeof(CancelParty))]
public static class CancelPartyHandler
{
    /// <summary>
    /// With no party the action still goes through; it just saves and sends no record.
    /// </summary>
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, CancelParty action)
    {
        PartyStatusProxy parties = context.PlayerData.GetPartyStatusProxy();
        // Taken out before the slot is emptied, because the record below needs its uid and start
        // time. The time left is negative once the start has passed: 50 seconds after it, -50 is
        // sent.
        PartyData? party = parties.GetPlayerParty();
        parties.SetPlayerParty(null);
        context.PlayerData.Save();
        if (party is not null)
        {
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName(PartyTracker.PartyCancel)
                .AddString("party_index", party.partyUid)
                .AddNumber("time_left", party.startTime - context.ActionTime)
                .Build();
        }
    }
}
