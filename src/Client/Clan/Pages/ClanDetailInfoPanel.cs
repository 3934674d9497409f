using Vantor;
using ZOLT.Client;
using ZOLT.DTO.ClanNext;

namespace ZOLT;

/// <summary>A clan and its members. Strangers can join from here, members leave, and the master sends members away.</summary>
public sealed class ClanDetailInfoPanel : PopupUIPanel
{
    private ClanInfoDTO clanInfo = null!;

    public ClanMemberListView memberList { get; set; } = null!;

    public ClanInfoSummary clanSummary { get; set; } = null!;

    public Button joinBtn { get; set; } = null!;

    public PressWidget leaveBtn { get; set; } = null!;

    private bool IsOwn => ClanManager.ClanId == clanInfo.clanId;

    /// <summary>Takes the clan.</summary>
    public override void SetArg(object? argObj)
    {
        clanInfo = Need<ClanInfoDTO>(argObj);
        Show();
    }

    /// <summary>The page of the player's own clan follows its record, and ends with the membership.</summary>
    public override void OnMessage(IMessage message)
    {
        if (IsValid && IsOwn)
        {
            clanInfo = ClanManager.Clan!;
            Show();
        }
        else if (leaveBtn.SceneObject.Active)
        {
            CloseSelf();
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.CLAN_STATE_REFRESH);
        base.OnCreated();
        joinBtn.AddButtonClickEvent(() => ClanActionHelper.JoinClan(clanInfo.clanId!, _ => CloseSelf()));
        leaveBtn.AddButtonClickEvent(() => ClanQuestion.Ask(this, "CLAN_LEAVE_TITLE", "CLAN_LEAVE_TEXT", null, static () => ClanActionHelper.LeaveClan()));
    }

    private void Kick(string memberId) => ClanActionHelper.KickMember(memberId, isGone =>
    {
        if (isGone && IsValid)
        {
            Show();
        }
    });

    private void Show()
    {
        bool isMaster = IsOwn && ClanManager.IsMaster;
        clanSummary.SetData(clanInfo);
        memberList.Show([.. clanInfo.members.OrderByDescending(static member => member.roleType).Select(member => new ClanMemberItemViewData(
            member, clanInfo.statistics.donation.GetMemberDonateCount(member.profileId!), isMaster && member.profileId != DataManager.ProfileId, Kick))]);
        joinBtn.SceneObject.Active = !IsOwn;
        joinBtn.SetLocalization(clanInfo.clanData.type == Data.ClanNext.ClanType.REQUEST_APPROVE ? "CLAN_ASK_TO_JOIN" : "CLAN_JOIN");
        leaveBtn.SceneObject.Active = IsOwn;
    }
}

/// <summary>Asks before something happens that can't be undone.</summary>
internal static class ClanQuestion
{
    /// <param name="asker">Any script.</param>
    /// <param name="titleKey">Key of the title.</param>
    /// <param name="textKey">Key of the question.</param>
    /// <param name="playerName">Whom it is about.</param>
    /// <param name="onYes">Does it.</param>
    public static void Ask(Base asker, string titleKey, string textKey, string? playerName, Action onYes) => asker.PageManager!.PopUpPage(
        PageEnum.BASIC_CONFIRM,
        PageAnimationType.SHOW_WITHOUT_ANIM,
        new ErrorHandlingUIViewParam(
            LumentaLocalization.TryGet(titleKey),
            LumentaLocalization.TryGet(textKey, ("PLAYER", TextMarkup.Plain(playerName))),
            choice => (choice == ErrorHandlingUIView.Choose.YES ? onYes : null)?.Invoke()),
        single: true);
}
