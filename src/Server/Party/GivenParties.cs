using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.Party;

namespace ZOLT.Server;

/// <summary>Now and then the sea animals have prepared a party for the player. It comes with a login, ready to begin.</summary>
internal static class GivenParties
{
    /// <summary>Days from one to the next. A new player's first one comes on the second day.</summary>
    private const int Interval = 4;

    public static void Give(PlayerData player, PlayerAccount account, string profileId, long now)
    {
        long day = now / TimeSpan.SecondsPerDay;
        long next = account.LastGivenParty == 0 ? (account.Created / TimeSpan.SecondsPerDay) + 1 : account.LastGivenParty + Interval;
        PartyStatusProxy parties = player.GetPartyStatusProxy();
        if (day < next || parties.GetSystemParty() is not null
            || !FeatureUnlockSpecification.SatisfyBy(player.GameConfigCollection, player, FeatureUnlockConfigItem.eFeature.PartyBoat)
            || ChooseKind(player) is not { } kind)
        {
            return;
        }

        parties.SetSystemParty(parties.CreateParty(profileId, kind.id, now, isSystemParty: true));
        account.LastGivenParty = day;
    }

    /// <summary>The best kind that the player could prepare. Where the village has outgrown it, a better one that still raises a shark.</summary>
    private static PartyConfigElement? ChooseKind(PlayerData player)
    {
        int level = player.GetPlayerStatus().Level;
        List<PartyConfigElement> kinds = player.GameConfigCollection.GetPartyConfig().GetAll();
        int best = kinds.FindLastIndex(kind => kind.IsOpenTo(level));
        return best < 0 ? null : kinds.Skip(best).FirstOrDefault(kind => player.GetFishes().GetAll().Exists(kind.CanRaise)) ?? kinds[best];
    }
}
