/*
 * Gives the party handlers shared names for their tracking records and builds in one place the
 * record of what became of a level offer, which both the player's answer and the automatic choice
 * at the end need.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Party;

/// <summary>The records about parties that the game's makers read.</summary>
internal static class PartyTracker
{
    public const string PartyPrepare = "party_prepare";
    public const string PartySkip = "party_skip";
    public const string PartyCancel = "party_cancel";
    public const string PartyStart = "party_start";
    /// <summary>
    /// Sent by TrackChoice with the shark's level as it is at that moment, so it must be called
    /// before the reward is given.
    /// </summary>
    public const string PartySelectRewardFish = "party_expbubble_choice";
    public const string PartyClaimAnimalBubble = "party_click_reward";

    /// <param name="choice">What became of the offer.</param>
    public static void TrackChoice(HandlerContext context, PartyData party, FishData shark, string choice) =>
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName(PartySelectRewardFish)
            .AddString("party_index", party.partyUid)
            .AddString("shark_uid", shark.Id)
            .AddString("shark_breed", shark.BreedName)
            .AddNumber("shark_level_before", shark.Level)
            .AddString("action", choice)
            .Build();
}
