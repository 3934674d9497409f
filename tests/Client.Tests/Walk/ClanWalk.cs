/*
 * Names the clan pages to be visited and the steps or argument that bring each one up. Most rows
 * that click something start from Enter, which makes the player a clan member through Join and
 * then waits for the entered panel. The chat and food request rows use Join alone, and its
 * ClanManager becomes their argument.
 */
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class ClanWalk : PageWalk<ClanWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        Reached(CLAN_MAIN, _ => ClanMainPanel.Open()) with { Case = "without a clan" },
        Reached(CLAN_MAIN, game => Enter(game)),
        Reached(CLAN_DETAIL_INFO, game => Enter(game).detailInfo.Click()),
        PopUp(CLAN_MEMBERS),
        PopUp(CLAN_CHAT, Join),
        Reached(CLAN_SHOP, game => Enter(game).clanShopButton.Click()),
        PopUp(CLAN_EDIT_INFO),
        PopUp(CLAN_REQUEST_FOOD, Join) with { Refusal = "Clan SendRequest is not supported" },
        PopUp(CLAN_RECEIVE_FOOD, game => new ReceivedFood(
            game.Species.Food, [.. Enumerable.Repeat(new DonateFoodInfo(game.Name, game.Amount), game.IsExtreme ? 12 : 2)])),
    ];

    internal static ClanManager Join(WalkGame game)
    {
        ClanManager clans = game.Manager<ClanManager>(ManagerName.ClanManager);
        // A player who has already joined sends no second request, so Join can be repeated on one
        // game.
        if (clans.Status != ClanManager.ClanStatus.JOINED)
        {
            ClanActionHelper.JoinClan("clan-1", static _ => { });
        }

        // The callback of JoinClan is empty, so the wait goes by state: both the status and the
        // messages have to be ready.
        game.Until(() => clans.Messages.Inited && clans.Status == ClanManager.ClanStatus.JOINED);
        game.Quiet();
        return clans;
    }

    private static ClanEnteredPanel Enter(WalkGame game)
    {
        // Without a clan the same Open call serves the first row instead, so joining has to come
        // first.
        Join(game);
        ClanMainPanel.Open();
        return game.Await<ClanEnteredPanel>();
    }
}
