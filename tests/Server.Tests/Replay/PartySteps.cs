/*
 * Supplies factories that take a party through its stages: prepare, skip the preparation, start,
 * claim, select a reward fish, finish. They are meant to run in that order, and each looks up the
 * active party at the moment it is invoked.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using ZOLT.GameAction.Party;

namespace ZOLT.Server.Tests.Replay;

/// <summary>A party from its preparation to its end.</summary>
internal sealed class PartySteps(Func<PlayerData> player, Random dice)
{
    /// <summary>
    /// The first two steps grant experience and diamonds before a party is prepared. Below level 12
    /// the grant is 13000 experience, from there on 1. The party prepared is number 1 or 2.
    /// </summary>
    public IEnumerable<Func<ReplayAction>> All =>
    [
        () => new Cheat { command = "exp.add", args = ["exp.add", player().GetPlayerStatus().Level < 12 ? "13000" : "1"] },
        () => new Cheat { command = "item.add", args = ["item.add", ItemTypeConfig.Diamond, "500"] },
        () => new PrepareParty { partyId = dice.Next(1, 3) },
        () => new SkipPrepareParty { partyUId = Uid },
        () => new StartParty { partyUId = Uid },
        () => new ClaimPartyBubble { partyUId = Uid },
        () => new SelectPartyRewardFish { partyUId = Uid, ignore = dice.Next(2) == 0 },
        () => new FinishParty { partyUId = Uid },
    ];

    /// <summary>
    /// Null while no party is active, so a step that comes too early makes an action without a
    /// party id.
    /// </summary>
    private string? Uid => player().GetPartyStatusProxy().GetActiveParty()?.partyUid;
}
