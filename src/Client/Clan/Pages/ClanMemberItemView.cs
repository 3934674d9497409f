using Vantor;
using ZOLT.Client;
using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;

namespace ZOLT;

/// <summary>A row of the <see cref="ClanMemberListView"/>.</summary>
public sealed class ClanMemberItemView : Cell
{
    private ClanMemberItemViewData viewData = null!;

    public ClanMemberInfo memberInfo { get; set; } = null!;

    /// <summary>Marks the player's own row.</summary>
    public SceneObject me { get; set; } = null!;

    public PressWidget kick { get; set; } = null!;

    public string MemberId => viewData.member.profileId!;

    public void SetData(ClanMemberItemViewData row)
    {
        viewData = row;
        memberInfo.SetData(row.member, row.donate);
        me.Active = MemberId == DataManager.ProfileId;
        kick.SceneObject.Active = row.canKick;
    }

    protected override void OnCreated() => kick.AddButtonClickEvent(() =>
    {
        // The cell may show another member by the time the player answers.
        ClanMemberItemViewData row = viewData;
        ClanQuestion.Ask(memberInfo, "CLAN_KICK_TITLE", "CLAN_KICK_TEXT", row.member.name, () => row.onKick(row.member.profileId!));
    });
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
        level?.SetRawText(member.level.ToString());
        memberName?.SetPlayerText(member.name);
        position?.SetRawText((member.roleType == ClanMemberRoleType.MASTER ? "[crown] " : "") + ClanLocHelper.Role(member.roleType));
        donate?.SetRawText($"[gift] {Amounts.Write(donateCount)}");
        arena?.SetRawText(ClanLocHelper.TierCondition(member.arena));
        score?.SetRawText($"[trophy] {Amounts.Write(member.score)}");
    }
}
