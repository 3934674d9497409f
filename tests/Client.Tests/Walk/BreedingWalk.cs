/*
 * Lists the pages of breeding, alone and with the help of others. Spin opens the entrance with a
 * pair and starts the wheel, and Breed goes on from it to a breeding that is under way after a
 * restart. For the social pages OpenNest brings the player into a clan and takes one parent away,
 * and Ask sends the request from there. Rows build on these steps, since a later page exists only
 * once the earlier ones have been gone through.
 */
using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.GameAction.Breeding;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class BreedingWalk : PageWalk<BreedingWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        Reached(BREED_ENTRANCE, _ => BreedingRoomPages.Open(Room)),
        Reached(BREED_CIRCLE, game => Spin(game)),
        Reached(BREED_GIVEUP_CONFIRM, game => Spin(game).giveUp.Click()),
        Reached(BREED_RESULT, game => Spin(game).ok.costButton.Trigger()),
        Reached(BREED_IN_BREED, game =>
        {
            Breed(game);
            BreedingRoomPages.Open(Room);
        }),
        Reached(BREED_CONGRATULATION, game =>
        {
            Breed(game);
            // With the time skipped, opening the same room shows the congratulation; without this
            // step it would show the breeding still in progress.
            game.Do(new SkipBreedingTime { breedingRoomId = Room });
            BreedingRoomPages.Open(Room);
        }),
        PopUp(BREED_DREAM_COME_TRUE, game => game.Species),
        Reached(SOCIAL_BREED_ENTRANCE, game => OpenNest(game)),
        Reached(SOCIAL_BREED_ENTRANCE, game =>
        {
            OpenNest(game).worldWideBreedButton.Trigger();
            // The page that the request has left open is cleared away first, so the one that the
            // walk finds is the entrance opened anew.
            game.Quiet();
            BreedingRoomPages.Open(Nest);
        }) with { Case = "waiting" },
        Reached(SOCIAL_BREED_SEND_RQUEST_SUC, Ask),
        PopUp(BREED_CANCEL_REQUEST, game =>
        {
            // The request has to exist before the page that cancels it, so the argument's function
            // sends it first and then returns the nest.
            Ask(game);
            return new SimpleObject<string?>(Nest);
        }),
        PopUp(SOCIAL_BREED_REFUND, game =>
        {
            Ask(game);
            // Lets the request run out before the refund is made up from the nest.
            game.Do(new BreedingTimeOut { breedingRoomId = Nest });
            return SocialBreedRefundParam.Of(Nest);
        }),
        PopUp(SOCIAL_BREED_LEND_SHARK, Message),
        PopUp(SOCIAL_BREEDING_ALERT, game => new SimpleObject<NetPlayerMessage>(new(Message(game)))),
    ];

    /// <summary>
    /// The last of the normal rooms. It is looked up at each use, as is the nest, so no id is kept
    /// over a restart.
    /// </summary>
    private static string Room => BreedingHelper.GetNormalBreedingRooms()[^1].Id!;

    /// <summary>
    /// The first social room that is working; First fails if there is none.
    /// </summary>
    private static string Nest => BreedingHelper.GetSocialBreedingRooms().First(static room => room.IsWorking()).Id!;

    private static BreedCircle Spin(WalkGame game)
    {
        BreedingRoomPages.OpenEntrance(Room, "walk", ["300002", "100003"]);
        game.Await<BreedingEntrancePanel>().goButton.Click();
        BreedCircle wheel = game.Await<BreedCircle>();
        // The wheel takes a while to turn, and its buttons are used by the callers right after
        // this returns.
        game.Pass(6);
        return wheel;
    }

    private static void Breed(WalkGame game)
    {
        Spin(game).ok.costButton.Trigger();
        // The restart leaves the pages of the wheel behind, so that a row can open the room from
        // outside with the breeding already stored.
        game.Restart();
        game.Quiet();
    }

    /// <summary>Opens the nest with a pair of which the player lacks one.</summary>
    private static SharkCardSocialParent OpenNest(WalkGame game)
    {
        ClanWalk.Join(game);
        // Takes away the first of the two parents named below, so the pair can't be completed
        // without help.
        game.Cheat("shark.rmb 300002");
        BreedingRoomPages.OpenEntrance(Nest, "walk", ["300002", "100003"]);
        return game.Await<SharkCardSocialParent>();
    }

    private static void Ask(WalkGame game) => OpenNest(game).clanBreedButton.Trigger();

    /// <summary>
    /// Carries the properties of both a receipt and a worldwide request, so that one message serves
    /// the page for lending and the alert. It expires after the present server time and so still
    /// counts as valid.
    /// </summary>
    private static PlayerMessage Message(WalkGame game) => new()
    {
        expireTime = TimeUtil.ServerTime + 200_000,
        properties = new()
        {
            [SocialBreedingReceiptMsgProps.SHARK_BREED_ID] = game.Species.BreedId,
            [SocialBreedingReceiptMsgProps.CREDITOR_NAME] = game.Name,
            [BorrowSharkWorldWideMsgProps.SHARK_BREED_ID] = game.Species.BreedId,
            [BorrowSharkWorldWideMsgProps.ROLE_NAME] = game.Name,
        },
    };
}
