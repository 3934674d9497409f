/*
 * Keeps the ship's party decorations in step with the active party. OnStart launches one routine
 * that polls the party against server time. Each pass hands the anchor collection its animals and
 * the share of the preparation that is done, then sets the icons. The field shownUid links the
 * passes, so animals are invited again only when the party changes.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using static ZOLT.PartyStatusProxy;

namespace ZOLT.Party;

/// <summary>Shows at the ship how far a party is: by a sign, and by the animals that have come so far.</summary>
public sealed class PartyHouseSeaAnimalController : View
{
    private string? shownUid;

    public PartyHouseSeaAnimalsAnchorCollection SeaAnimalsCollection { get; set; } = null!;

    public SceneObject PartyHouseReadyVFX { get; set; } = null!;

    public SceneObject PartyHouseReadyIcon { get; set; } = null!;

    public SceneObject PartyHouseProgressIcon { get; set; } = null!;

    public SceneObject PartyHouseIdleIcon { get; set; } = null!;

    protected override void OnStart() => StartRoutine(Watch());

    private IEnumerator<Wait?> Watch()
    {
        while (DataManager.PartyStatus is { } parties)
        {
            Show(parties.GetActiveParty(), TimeUtil.ServerTime);
            yield return Wait.Seconds(Engine.Random.Range(0.5f, 1f));
        }
    }

    private void Show(PartyData? party, long now)
    {
        PartyConfigElement? kind = party is null ? null : DataManager.ConfigParty.Get(party.partyId);
        // With no party the uid is null, so the end of a party also counts as a change and pushes
        // an empty list, which clears the animals.
        if (party?.partyUid != shownUid)
        {
            shownUid = party?.partyUid;
            SeaAnimalsCollection.PushParty(kind is null ? [] : PartyAnimals.Invite(kind, SeaAnimalsCollection.AnimalsCount, Engine.Random));
        }

        ePartyState state = GetState(party, now);
        // With 300 left of a prepare_time of 1200 this gives 1 - 0.25 = 0.75. An ONGOING party
        // gives 0, which removes nobody, because the collection only adds animals here.
        SeaAnimalsCollection.UpdatePartyPrepareProgression(state switch
        {
            ePartyState.PREPARE when kind is not null => 1 - ((party!.startTime - now) / (float)kind.prepare_time),
            ePartyState.READY => 1,
            _ => 0,
        });
        PartyHouseIdleIcon.Active = state == ePartyState.NULL;
        PartyHouseProgressIcon.Active = state == ePartyState.PREPARE;
        PartyHouseReadyIcon.Active = state is ePartyState.READY or ePartyState.ONGOING;
        PartyHouseReadyVFX.Active = state == ePartyState.READY;
    }
}
