using System.Globalization;
using Vantor;
using ZOLT.DTO.ClanNext;

namespace ZOLT;

/// <summary>The members in the order of the food that they have given this week.</summary>
public sealed class ClubMemberPanel : PopupUIPanel
{
    public UIList listObj { get; set; } = null!;

    /// <summary>Takes the clan.</summary>
    public override void SetArg(object? argObj)
    {
        ClanInfoDTO clan = argObj as ClanInfoDTO ?? throw new ArgumentException("The page needs a clan", nameof(argObj));
        listObj.Fill(clan.members
            .Select(member => new ClanMemberItemViewData(member, clan.statistics.donation.GetMemberDonateCount(member.profileId!), canManage: false))
            .OrderByDescending(static row => row.donate)
            .Index());
    }
}

public sealed class ClubMemberItemView : UIListItemView<(int Index, ClanMemberItemViewData Item)>
{
    public ITextWidget seqText { get; set; } = null!;

    public ClanMemberInfo memberInfo { get; set; } = null!;

    /// <summary>Marks the player's own row.</summary>
    public SceneObject me { get; set; } = null!;

    public override void SetData((int Index, ClanMemberItemViewData Item) item)
    {
        seqText.SetRawText((item.Index + 1).ToString(CultureInfo.InvariantCulture));
        memberInfo.SetData(item.Item.member, item.Item.donate);
        me.Active = item.Item.member.profileId == Client.DataManager.ProfileId;
    }
}
