using System.Globalization;
using Vantor;
using ZOLT.Client;
using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;

namespace ZOLT;

/// <summary>A row of the <see cref="ClanMemberListView"/>.</summary>
public sealed class ClanMemberItemView : Cell
{
    /// <summary>From one role to the next.</summary>
    private const int RoleStep = ClanMemberRoleType.ELDER - ClanMemberRoleType.MEMBER;

    private ClanMemberItemViewData viewData = null!;
    private ClanMemberListView list = null!;

    public ClanMemberInfo memberInfo { get; set; } = null!;

    /// <summary>Marks the player's own row.</summary>
    public SceneObject me { get; set; } = null!;

    public PressWidget select { get; set; } = null!;

    /// <summary>Holds the master's buttons.</summary>
    public SceneObject detailView { get; set; } = null!;

    public PressWidget promote { get; set; } = null!;

    public PressWidget demote { get; set; } = null!;

    public PressWidget kick { get; set; } = null!;

    public string MemberId => Member.profileId!;

    private ClanMemberDTO Member => viewData.member;

    public void SetData(ClanMemberItemViewData row, bool isOpen, ClanMemberListView owner)
    {
        (viewData, list) = (row, owner);
        memberInfo.SetData(row.member, row.donate);
        me.Active = MemberId == DataManager.ProfileId;
        select.SceneObject.Active = row.canManage;
        detailView.Active = isOpen;
        demote.Disabled = Member.roleType <= ClanMemberRoleType.MEMBER;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        select.AddButtonClickEvent(() => list.Toggle(viewData));
        promote.AddButtonClickEvent(Promote);
        demote.AddButtonClickEvent(() => ClanActionHelper.SetMember(MemberId, Member.roleType - RoleStep));
        kick.AddButtonClickEvent(() => AskFirst("CLAN_KICK_TITLE", "CLAN_KICK_TEXT", ClanActionHelper.KickMember));
    }

    private void Promote()
    {
        if (Member.roleType == ClanMemberRoleType.VISE_MASTER)
        {
            AskFirst("CLAN_HAND_OVER_TITLE", "CLAN_HAND_OVER_TEXT", static id => ClanActionHelper.SetMember(id, ClanMemberRoleType.MASTER));
        }
        else
        {
            ClanActionHelper.SetMember(MemberId, Member.roleType + RoleStep);
        }
    }

    /// <remarks>The cell may show another member by the time the player answers.</remarks>
    private void AskFirst(string titleKey, string textKey, Action<string> deed)
    {
        string id = MemberId;
        ClanQuestion.Ask(list, titleKey, textKey, Member.name, () => deed(id));
    }
}

/// <summary>Fills in what a layout shows of a member or a candidate; every widget may be missing.</summary>
public sealed class ClanMemberInfo : Base
{
    public ITextWidget? level { get; set; }

    public ITextWidget? memberName { get; set; }

    public ITextWidget? position { get; set; }

    public ITextWidget? donate { get; set; }

    public ITextWidget? arena { get; set; }

    public ITextWidget? score { get; set; }

    public void SetData(ClanMemberDTO member, int donateCount)
    {
        level?.SetRawText(member.level.ToString(CultureInfo.InvariantCulture));
        memberName?.SetPlayerText(member.name);
        position?.SetRawText((member.roleType == ClanMemberRoleType.MASTER ? "[crown] " : "") + ClanLocHelper.Role(member.roleType));
        donate?.SetRawText($"[gift] {Amounts.Write(donateCount)}");
        arena?.SetRawText(ClanLocHelper.TierCondition(member.arena));
        score?.SetRawText($"[trophy] {Amounts.Write(member.score)}");
    }
}
