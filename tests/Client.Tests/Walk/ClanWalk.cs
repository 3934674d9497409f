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
        Reached(CLAN_MEMBERS, game => Enter(game).donorsButton.Click()),
        Reached(CLAN_SHOP, game => Enter(game).clanShopButton.Click()),
        PopUp(CLAN_EDIT_INFO),
        PopUp(CLAN_REQUEST_FOOD, Join),
        PopUp(CLAN_RECEIVE_FOOD, game => new ReceivedFood(
            game.Species.Food, [.. Enumerable.Repeat(new DonateFoodInfo(game.Name, game.Amount), game.IsExtreme ? 12 : 2)])),
    ];

    public override IEnumerable<string> Known =>
    [
        "CLAN_RECEIVE_FOOD: cut text at Window/Body/Slot/Food/Total",
        "CLAN_SHOP: cut text at Window/Body/Slot/Wares/Ware/OnSale/Stock",
        "CLAN_SHOP: small text at Window/Body/Slot/Wares/Ware/OnSale/Stock",
    ];

    internal static ClanManager Join(WalkGame game)
    {
        ClanManager clans = game.Manager<ClanManager>(ManagerName.ClanManager);
        if (clans.Status != ClanManager.ClanStatus.JOINED)
        {
            ClanActionHelper.JoinClan("clan-1", static _ => { });
        }

        game.Until(() => clans.Messages.Inited && clans.Status == ClanManager.ClanStatus.JOINED);
        game.Quiet();
        return clans;
    }

    private static ClanEnteredPanel Enter(WalkGame game)
    {
        Join(game);
        ClanMainPanel.Open();
        return game.Await<ClanEnteredPanel>();
    }
}
