/*
 * Starts a party: Check refuses one that is not READY, while PreHandle fills its bubbles, picks
 * the guests, marks it started, advances the milestone quest, saves and reports. The chance parts
 * go through StartPartyActionHelper and share context.Random, in a fixed order: extra reward,
 * bubble order, candidates, others. Moving, adding or skipping a draw shifts the results of those
 * after it, so client and server would no longer agree.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Party;

[ActorActionHandleClass(typeof(StartParty))]
public static class StartPartyHandler
{
    private const int MostGuests = 10;

    [ReplayActionCheck]
    public static void Check(HandlerContext context, StartParty action)
    {
        PartyData party = context.RequireParty(action.partyUId, "start");
        if (PartyStatusProxy.GetState(party, context.ActionTime) != PartyStatusProxy.ePartyState.READY)
        {
            throw new ValidationException($"start party time error, partyUid = {action.partyUId}");
        }

        // The result is dropped; the lookup is made here because PreHandle needs the same kind for
        // rewards and guests.
        context.RequirePartyKind(party.partyId);
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, StartParty action)
    {
        PlayerData player = context.PlayerData;
        PartyData party = context.RequireParty(action.partyUId, "start");
        PartyConfigElement kind = context.RequirePartyKind(party.partyId);
        PartySettings settings = context.GameConfigCollection.GetPartyConfig().GetSettings();
        ItemFactory factory = context.GameConfigCollection.GetItemFactory();
        // The first reward is a pack opened into fixed items; the second must be a
        // PossibilityPackItem, or the cast throws. Whole division sets the number of bubbles: a
        // duration of 65 with an interval of 10 gives 6.
        party.rewards.bubbles = StartPartyActionHelper.SplitBubbles(
            ItemPackService.UnpackItems([factory.SpawnItem(kind.animal_rewards[0])]),
            (PossibilityPackItem)factory.SpawnItem(kind.animal_rewards[1]),
            settings.duration / settings.popup_interval,
            context.Random);

        List<FishData> candidates = StartPartyActionHelper.Shuffle(player.GetFishes().GetAllWithCondition(kind.CanRaise), context.Random.Next);
        // Each of these fish costs a draw even when the candidates alone fill the party.
        List<FishData> others = StartPartyActionHelper.Shuffle(player.GetFishes().GetAllWithCondition(shark => !kind.CanRaise(shark)), context.Random.Next);
        // Candidates come first and others only fill up: 4 candidates and 20 others give 4 and 6.
        party.fishes = [.. candidates.Concat(others).Take(MostGuests).Select(static shark => shark.Id)];
        // Index 0 is a candidate whenever there is one, thanks to the order above; -1 means that
        // none of the guests can be raised.
        party.fishSelectIndex = candidates.Count > 0 ? 0 : -1;
        party.isStarted = true;
        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.START_PARTY, kind.group_id);
        player.Save();
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName(PartyTracker.PartyStart)
            .AddString("party_index", party.partyUid)
            .AddString("party_type", party == player.GetPartyStatusProxy().GetPlayerParty() ? "Player" : "System")
            .AddNumber("party_id", kind.id)
            .AddNumber("party_active_shark", candidates.Count)
            .Build();
    }
}

/// <summary>The draws of a party's start. Client and server count them.</summary>
public static class StartPartyActionHelper
{
    /// <summary>Shares rewards among bubbles, the last of each taking what is left over; with luck one holds something better.</summary>
    public static List<ItemDesc> SplitBubbles(List<Item> rewards, PossibilityPackItem possibleReward, int bubbleAmount, IRandom random)
    {
        List<ItemDesc> bubbles = [];
        for (int i = 0; i < rewards.Count; i++)
        {
            // Bubbles are shared among rewards first, then each reward's amount among its bubbles.
            // With 10 bubbles and 3 rewards the counts are 3, 3 and 4; an amount of 11 in the last
            // 4 becomes 2, 2, 2 and 5.
            int count = (int)ShareOf(bubbleAmount, i, rewards.Count);
            for (int bubble = 0; bubble < count; bubble++)
            {
                bubbles.Add(new ItemDesc { id = rewards[i].ItemId, amount = ShareOf(rewards[i].Amount, bubble, count) });
            }
        }

        // The chance is drawn before the count is looked at, so an empty list uses up this draw
        // too. The second draw happens only on a hit, and its bubble is replaced, not added to.
        if (random.Next(0, 100) < possibleReward.GetPossibilities()[0] && bubbles.Count > 0)
        {
            Item extra = possibleReward.GetSubItem(0);
            bubbles[random.Next(0, bubbles.Count)] = new ItemDesc { id = extra.ItemId, amount = extra.Amount };
        }

        return Shuffle(bubbles, () => random.Next(0, 100));
    }

    /// <summary>Draws one key for each entry, in order, and sorts by them; equal keys keep their order.</summary>
    public static List<T> Shuffle<T, TKey>(List<T> entries, Func<TKey> drawKey) =>
        [.. entries.ConvertAll(entry => (Entry: entry, Key: drawKey())).OrderBy(static drawn => drawn.Key).Select(static drawn => drawn.Entry)];

    /// <summary>
    /// Giving the remainder to the last place keeps the sum equal to the whole.
    /// </summary>
    private static long ShareOf(long whole, int place, int count) => place < count - 1 ? whole / count : whole - ((count - 1) * (whole / count));
}
