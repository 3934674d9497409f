/*
 * Takes a party from its preparation to its result and stops at the page each row names. The
 * helpers build on one another: Prepare creates the party and skips its waiting time, Start opens
 * it from the party house, and Celebrate waits on until the detailed rewards. The rows for the
 * stages in between share Start and differ only in the page they expect.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.GameAction.Party;
using ZOLT.Party;
using ZOLT.UI.Party;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class PartyWalk : PageWalk<PartyWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        PopUp(PARTY_ROOM),
        PopUp(PARTY_SHARK_LIST, _ => new SimpleObject<PartyConfigElement>(DataManager.ConfigParty.Get(1)!)),
        PopUp(PARTY_SYSTEMPARTY_CREATED),
        Reached(PARTY_READY, Start) with { Stays = true },
        Reached(PARTY_WARMUP, Start) with { Stays = true },
        Reached(PARTY_VFX, Start) with { Stays = true },
        Reached(PARTY_ONGOING, Start) with { Stays = true },
        Reached(PARTY_LEVELUP_FISH, game =>
        {
            Start(game);
            // Offer searches the scene anew at each call and gives null while there is no shark
            // controller or no bubble, so the click uses the bubble present after the pause.
            game.Until(() => Offer() is not null);
            game.Pass(0.5);
            Offer()!.Behaviour.ClickBubble();

            PartyBubbleVisual? Offer() => game.Run.Find<PartySharkController>()?.SceneObject.GetScriptInTree<PartyBubbleVisual>();
        }),
        Reached(PARTY_DETAIL_REWARDS, Celebrate),
        Reached(PARTY_RESULT, game =>
        {
            Celebrate(game);
            // The condition clicks as well as checks: at each try it presses the next button, if
            // the panel is there, until the result page is open.
            game.Until(() =>
            {
                game.Run.Find<PartyDetailRewardsPanel>()?._bNext.Click();
                return game.OpenPages.Contains(PARTY_RESULT);
            });
        }),
        Reached(PARTY_RESULT_VILLAGE, game =>
        {
            Start(game);
            // The restart has to fall into the running party, so that its result turns up among
            // the news afterwards.
            game.AwaitPage(PARTY_ONGOING);
            game.Restart();
            game.AwaitAmongNews(PARTY_RESULT_VILLAGE);
        }),
    ];

    /// <summary>
    /// The party must exist before its partyUid can be read, and the skip needs that id.
    /// </summary>
    private static PartyData Prepare(WalkGame game)
    {
        game.Do(new PrepareParty { partyId = 1 });
        PartyData party = DataManager.PartyStatus!.GetPlayerParty()!;
        game.Do(new SkipPrepareParty { partyUId = party.partyUid });
        return party;
    }

    private static void Start(WalkGame game)
    {
        Prepare(game);
        game.Quiet();
        // Waits for the house's view and clicks it like a player would.
        game.Await<PartyHouseLandMarkMountainView>().OnClick();
    }

    private static void Celebrate(WalkGame game)
    {
        Start(game);
        // The party has to play out first, hence the limit of 90 seconds.
        game.Until(() => game.OpenPages.Contains(PARTY_DETAIL_REWARDS), seconds: 90);
    }
}
