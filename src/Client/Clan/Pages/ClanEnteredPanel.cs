using Vantor;

namespace ZOLT;

/// <summary>The player's own clan: its summary, its board and chat, and the ways to its members and its shop.</summary>
public sealed class ClanEnteredPanel : Base
{
    /// <summary>Seconds between two looks at the board while the player watches it.</summary>
    private const float LookTime = 10;

    public ClanInfoSummary clanInfo { get; set; } = null!;

    public PressWidget detailInfo { get; set; } = null!;

    public PressWidget clanShopButton { get; set; } = null!;

    public PressWidget donorsButton { get; set; } = null!;

    public SimpleInputField chatInput { get; set; } = null!;

    public PressWidget sendChat { get; set; } = null!;

    protected override void OnStart()
    {
        chatInput.field.Hint = LumentaLocalization.TryGet("CLAN_CHAT_HINT");
        chatInput.OnSubmit = Send;
        sendChat.AddButtonClickEvent(() => Send(chatInput.GetText()));
        detailInfo.AddButtonClickEvent(() => PopUpFresh(PageEnum.CLAN_DETAIL_INFO));
        donorsButton.AddButtonClickEvent(() => PopUpFresh(PageEnum.CLAN_MEMBERS));
        clanShopButton.AddButtonClickEvent(() => FeaturePages.PopUp(PageEnum.CLAN_SHOP, PageAnimationType.SHOW_FROM_RIGHT));
        clanInfo.SetData(ClanManager!.Clan);
        StartTimer(nameof(Look), 0, Look, LookTime);
    }

    protected override void OnDestroyed() => ClanManager?.ReadAllMessage();

    private void Look()
    {
        ClanActionHelper.PullPlayerClanInfo(blockUI: false);
        ClanManager!.RefreshClubMessages();
    }

    private void PopUpFresh(PageEnum page) => FeaturePages.PopUp(page, arg: ClanManager!.Clan);

    /// <summary>A line that doesn't arrive comes back into the field.</summary>
    private void Send(string text)
    {
        chatInput.ClearText();
        ChatManager!.SendChatMsg(text, () =>
        {
            facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("CLAN_CHAT_LOST"));
            if (chatInput.Alive() && chatInput.GetText().Length == 0)
            {
                chatInput.field.Text = text;
            }
        });
    }
}
