/*
 * Turns what happens during a party into rewards. Claiming a bubble only raises a counter and
 * choosing a guest only fills a list in the party's data; FinishParty pays both and then empties
 * the party's slot. Each Check refuses by throwing, and each PreHandle looks the party up again
 * before it changes anything. Once a party is finished its uid is no longer found, so finishing it
 * a second time is refused.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Party;

[ActorActionHandleClass(typeof(ClaimPartyBubble))]
public static class ClaimPartyBubbleHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimPartyBubble action) => context.RequireParty(action.partyUId, nameof(ClaimPartyBubble));

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ClaimPartyBubble action)
    {
        PartyData party = context.RequireParty(action.partyUId, nameof(ClaimPartyBubble));
        // The number already claimed is also the index of the next bubble. With 5 bubbles and 5
        // claimed, index 5 finds nothing and the extra claim is dropped without an error.
        if (party.rewards.bubbles.ElementAtOrDefault(party.rewards.bubbleClaimAmount) is not { } bubble)
        {
            return;
        }

        party.rewards.bubbleClaimAmount++;
        context.PlayerData.Save();
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName(PartyTracker.PartyClaimAnimalBubble)
            .AddString("party_index", party.partyUid)
            .AddNumber("item_id", bubble.id)
            .AddNumber("item_amount", bubble.amount)
            .AddNumber("item_type", context.GameConfigCollection.GetItemTypeConfig().Get(bubble.id)?.type_id ?? 0)
            .Build();
    }
}

[ActorActionHandleClass(typeof(SelectPartyRewardFish))]
public static class SelectPartyRewardFishHandler
{
    /// <summary>
    /// Begins the refusal message for an unknown party; it differs from the name of the action, so
    /// search the logs for this text.
    /// </summary>
    private const string Name = "SelectLevelUpFish";

    [ReplayActionCheck]
    public static void Check(HandlerContext context, SelectPartyRewardFish action) =>
        context.RequirePartyKind(context.RequireParty(action.partyUId, Name).partyId);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, SelectPartyRewardFish action)
    {
        PartyData party = context.RequireParty(action.partyUId, Name);
        PartyConfigElement kind = context.RequirePartyKind(party.partyId);
        FishDatasProxy sharks = context.PlayerData.GetFishes();
        List<string> chosen = party.rewards.levelUpFishes;
        // No offer stands when the index is -1 or outside the guest list, or when enough guests
        // are chosen; the action then only saves.
        if (party.OfferedFishId is { } offered && chosen.Count < kind.shark_level_reward_amount)
        {
            if (action.ignore)
            {
                // Passing a guest over moves the offer to the next one who can be raised. If there
                // is no other, the same guest stays on offer.
                party.fishSelectIndex = kind.FindNextOffer(party, sharks) ?? party.fishSelectIndex;
            }
            else if (!chosen.Contains(offered))
            {
                chosen.Add(offered);
                // The last permitted choice sets the index to -1, which ends the offer: with an
                // amount of 1, that is the first choice. Below the limit the index stays, and
                // choosing the same guest again adds nothing.
                party.fishSelectIndex = chosen.Count < kind.shark_level_reward_amount ? party.fishSelectIndex : -1;
            }

            if (sharks.Get(offered) is { } shark)
            {
                PartyTracker.TrackChoice(context, party, shark, action.ignore ? "next_shark" : "gain_exp");
            }
        }

        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(FinishParty))]
public static class FinishPartyHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, FinishParty action)
    {
        PartyData party = context.RequireParty(action.partyUId, "finish");
        context.RequirePartyKind(party.partyId);
        if (!party.isStarted)
        {
            throw new ValidationException($"finish party that has not started, partyUid = {action.partyUId}");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, FinishParty action)
    {
        PlayerData player = context.PlayerData;
        PartyData party = context.RequireParty(action.partyUId, "finish");
        PartyRewardsData rewards = party.rewards;
        ItemActionContext items = context.CreateItemActionContext(nameof(FinishParty));
        ItemCommandService.Produce(items, rewards.GetClaimedBubbleRewards());

        // Who has not answered the offer does not lose it.
        FishDatasProxy sharks = player.GetFishes();
        // Steps in only when nobody was chosen. A player who picked one guest out of two possible
        // gets no second one here.
        if (rewards.levelUpFishes.Count == 0 && sharks.Get(party.OfferedFishId) is { } offered)
        {
            rewards.levelUpFishes.Add(offered.Id);
            PartyTracker.TrackChoice(context, party, offered, "systemauto");
        }

        // A guest may have been sold while the party was cut off.
        rewards.levelUpFishes.RemoveAll(id => sharks.Get(id) is null);
        // The order matters: sold sharks must be gone from the list before their levels are read,
        // and the levels must be read before LevelUpShark changes them. Both lists then match by
        // position.
        rewards.levelUpFishOriginalLevel.AddRange(rewards.levelUpFishes.Select(id => sharks.Get(id)!.Level));
        int level = context.RequirePartyKind(party.partyId).shark_level_reward;
        rewards.levelUpFishes.ForEach(id => FinishPartyHelper.LevelUpShark(player, items, id, level));

        PartyStatusProxy parties = player.GetPartyStatusProxy();
        // Only the slot that holds this party is emptied. Clearing the player's slot is what lets
        // PrepareParty pass its check again.
        if (party == parties.GetPlayerParty())
        {
            parties.SetPlayerParty(null);
        }
        else
        {
            parties.SetSystemParty(null);
        }

        player.Save();
    }
}

public static class FinishPartyHelper
{
    /// <summary>Gives a shark just the experience that it lacks for a level, or for the highest one of its species.</summary>
    public static void LevelUpShark(PlayerData playerData, ItemActionContext itemActionContext, string fishId, int targetLevel)
    {
        // A shark at level 3 with a highest level of 10 and a target of 5 lacks 2 levels. At 0 or
        // less, or when the shark is gone, nothing is given.
        if (playerData.GetFishes().Get(fishId) is { } shark && Math.Min(shark.Breed.MaxLevel, targetLevel) - shark.Level is > 0 and var levels)
        {
            // Sums the experience of each level still to be passed and takes off what the shark
            // has. From level 3 to 5, with 100 and 150 needed for levels 3 and 4 and 30 in hand,
            // that is 220.
            long lacking = Enumerable.Range(shark.Level, levels).Sum(shark.Breed.GetMaxExpOflevel) - shark.Exp;
            ItemCommandService.Produce(itemActionContext, ItemTypeConfig.SharkExp, lacking, fishId);
        }
    }
}
