/*
 * Takes a player with many sharks to the party ship, either before a party or with one ready to
 * begin. PartyRoomEntry opens the areas, and after the restart its Show moves the camera to the
 * boat once the dive is over. PartyEntry adds the party to that same Prepare, before the restart,
 * and inherits the rest.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Party;

namespace ZOLT.Gallery;

/// <summary>A player with ten sharks, before the party ship.</summary>
public class PartyRoomEntry : PlayedGame
{
    private const int Areas = 7;

    public override string Name => "play-party-room";

    public override string Summary => "the party ship, for a player who may prepare a party";

    protected override bool StartsAgain => true;

    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 13000", "item.add 102001 9000", "item.add 101001 900", "food.add 90000000",
        .. ((string[])["200003 12", "300013 60", "200001 120", "300001 5", "100006 80", "100010 70", "200012 90", "300008 150", "100004 60", "200007 30"])
            .Select(static shark => "shark.add " + shark),
    ];

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        // OpenAreas counts from 2, so 7 unlocks six areas.
        OpenAreas(actions, Areas);
    }

    protected override void Show(AppFacade facade) => ShowAfterDive(facade, () =>
        facade.GetManager<CameraManager>(ManagerName.CameraManager)!.VillageFreeController!.MoveTo(
            new VillageFocusCameraData { TargetObj = GameEngine.Current.Objects.Find(PartyManager.Boat), ZPercent = 0.4f }));
}

public sealed class PartyEntry : PartyRoomEntry
{
    public override string Name => "play-party";

    public override string Summary => "a party that is ready: a tap on the ship begins it";

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        base.Prepare(facade, actions);
        actions.RunAction(new PrepareParty { partyId = 1 });
        // Must follow PrepareParty: the uid is read from the player's party, which has to exist by
        // then.
        actions.RunAction(new SkipPrepareParty { partyUId = DataManager.PartyStatus!.GetPlayerParty()!.partyUid });
    }
}
