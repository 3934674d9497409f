using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Party;

/// <summary>What all party actions and pages ask.</summary>
public static class PartyRules
{
    public static bool IsOpenTo(this PartyConfigElement kind, int playerLevel) => playerLevel >= kind.level && playerLevel <= kind.max_level;

    /// <summary>Whether a party of this kind has levels to give to a shark.</summary>
    public static bool CanRaise(this PartyConfigElement kind, FishData shark) => shark.Level < kind.shark_level_reward && !shark.IsMaxLevel;

    /// <summary>The level that a shark has after the reward.</summary>
    public static int RewardLevelOf(this PartyConfigElement kind, FishData shark) => Math.Min(kind.shark_level_reward, shark.Breed.MaxLevel);

    /// <summary>The place of the guest who is offered the reward after the one whose turn it is; null when no other could be raised.</summary>
    public static int? FindNextOffer(this PartyConfigElement kind, PartyData party, FishDatasProxy sharks)
    {
        for (int step = 1; step < party.fishes.Count; step++)
        {
            int place = (party.fishSelectIndex + step) % party.fishes.Count;
            string id = party.fishes[place];
            if (!party.rewards.levelUpFishes.Contains(id) && sharks.Get(id) is { } guest && kind.CanRaise(guest))
            {
                return place;
            }
        }

        return null;
    }

    /// <param name="complaint">What the refusal begins with.</param>
    internal static PartyData RequireParty(this HandlerContext context, string? uid, string complaint) =>
        context.PlayerData.GetPartyStatusProxy().GetParty(uid ?? "") ?? throw new ValidationException($"{complaint} unknown party, partyUid = {uid}");

    internal static PartyConfigElement RequirePartyKind(this HandlerContext context, int partyId) =>
        context.GameConfigCollection.GetPartyConfig().Get(partyId) ?? throw new ValidationException($"unknown kind of party, partyId = {partyId}");
}
