/*
 * Takes one party from preparation to its end over several calls of Follow: a call without an
 * active party only prepares one, and later calls try to start it, then collect and finish at
 * once.
 */
using ZOLT.GameAction.Party;

namespace ZOLT.Benchmarks;

/// <summary>Prepares the greatest party that is ready by tomorrow, and holds it.</summary>
internal sealed class Celebrating(PlayedGame game) : Habit(game)
{
    private const int LongestWait = 86400;
    private const int Bubbles = 20;

    public override void Follow()
    {
        if (!IsOpen(FeatureUnlockConfigItem.eFeature.PartyBoat))
        {
            return;
        }

        if (Player.GetPartyStatusProxy().GetActiveParty() is not { } party)
        {
            int level = Player.GetPlayerStatus().Level;
            // The last match in table order wins, so the order of the table decides which party
            // counts as greatest; a prepare_time of exactly 86400 still qualifies.
            if (Tables.GetPartyConfig().GetAll().LastOrDefault(kind => kind.IsOpenTo(level) && kind.prepare_time <= LongestWait) is { } kind)
            {
                Game.Try(new PrepareParty { partyId = kind.id }, 5);
            }

            return;
        }

        if (Game.Try(new StartParty { partyUId = party.partyUid }, 5))
        {
            for (int bubble = 0; bubble < Bubbles; bubble++)
            {
                Game.Try(new ClaimPartyBubble { partyUId = party.partyUid }, 1);
            }

            Game.Try(new SelectPartyRewardFish { partyUId = party.partyUid });
            Game.Try(new FinishParty { partyUId = party.partyUid }, 5);
        }
    }
}
