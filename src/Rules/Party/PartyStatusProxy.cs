/*
 * Stores up to two parties, the player's own and a granted one, and works out their state. The
 * state is never saved: GetState derives it from the start time and the started flag whenever it
 * is asked. CreateParty only builds a party, so the caller has to put it into a slot with one of
 * the setters before GetParty can find it.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The party that the player prepares or holds, and one that the game may grant.</summary>
public sealed class PartyStatusProxy : RecordProxy<PartyStatusData>
{
    public enum ePartyState
    {
        /// <summary>There is no party.</summary>
        NULL = 0,

        PREPARE = 1,

        /// <summary>The party can start.</summary>
        READY = 2,

        ONGOING = 3,
    }

    public PartyData? GetPlayerParty() => Record.playerParty;

    public void SetPlayerParty(PartyData? party) => Record.playerParty = party;

    public PartyData? GetSystemParty() => Record.systemParty;

    public void SetSystemParty(PartyData? party) => Record.systemParty = party;

    /// <summary>
    /// While a granted party exists the player's own stays stored but is not returned here.
    /// </summary>
    public PartyData? GetActiveParty() => Record.systemParty ?? Record.playerParty;

    public PartyData? GetParty(string uid) =>
        Record.playerParty?.partyUid == uid ? Record.playerParty
        : Record.systemParty?.partyUid == uid ? Record.systemParty
        : null;

    /// <summary>
    /// The arms are tried in order, so the start time outweighs the started flag. With a start time
    /// of 100, a party is in PREPARE at 99 and, from 100 on, ONGOING if started and READY if not.
    /// </summary>
    public static ePartyState GetState(PartyData? party, long now) => party switch
    {
        null => ePartyState.NULL,
        _ when now < party.startTime => ePartyState.PREPARE,
        { isStarted: true } => ePartyState.ONGOING,
        _ => ePartyState.READY,
    };

    public ePartyState GetPlayerPartyState(long now) => GetState(Record.playerParty, now);

    public ePartyState GetSystemPartyState(long now) => GetState(Record.systemParty, now);

    /// <summary>A party that is not held anywhere yet.</summary>
    public PartyData CreateParty(string profileId, int partyId, long startTime, bool isSystemParty) => new()
    {
        partyUid = DataOwner!.GetUidCounter().GenerateNewUid(profileId, GameDataType.PartyStatus),
        partyId = partyId,
        startTime = startTime,
        isSystemParty = isSystemParty,
    };
}
