using Vantor;

namespace ZOLT;

/// <summary>The player's own clan: its summary, its board and chat, and the ways to its members and its shop.</summary>
public sealed class ClanEnteredPanel : Base
{
    public ClanInfoSummary clanInfo { get; set; } = null!;

    public PressWidget detailInfo { get; set; } = null!;

    public PressWidget clanShopButton { get; set; } = null!;

    protected override void OnStart()
    {
        detailInfo.AddButtonClickEvent(() => FeaturePages.PopUp(PageEnum.CLAN_DETAIL_INFO, PageAnimationType.SHOW_WITHOUT_ANIM, ClanManager.Clan));
        clanShopButton.AddButtonClickEvent(() => FeaturePages.PopUp(PageEnum.CLAN_SHOP, PageAnimationType.SHOW_FROM_RIGHT));
        clanInfo.SetData(ClanManager.Clan);
        ClanActionHelper.PullPlayerClanInfo(blockUI: false);
    }

    protected override void OnDestroyed() => ClanManager.ReadAllMessage();
}
