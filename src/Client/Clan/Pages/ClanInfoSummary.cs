/*
 * Writes one clan record into whichever widgets the layout has. A page passes the clan to SetData;
 * with autoRefresh set before OnCreated, the view also listens for CLAN_STATE_REFRESH and refills
 * itself from ClanManager.Clan, whichever clan it showed before. The emblem goes on to ClanBadge,
 * which takes both icon names from ClanLocHelper.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.DTO.ClanNext;

namespace ZOLT;

/// <summary>Fills in what a layout shows of a clan; every widget may be missing.</summary>
public sealed class ClanInfoSummary : View
{
    public ITextWidget? clanName { get; set; }

    public ITextWidget? clanDesc { get; set; }

    public ITextWidget? clanType { get; set; }

    public ITextWidget? clanMemberCount { get; set; }

    public ITextWidget? totolScore { get; set; }

    public ITextWidget? requireTier { get; set; }

    public ITextWidget? donation { get; set; }

    public ClanBadge? badge { get; set; }

    /// <summary>It follows the player's own clan.</summary>
    public bool autoRefresh { get; set; }

    /// <summary>Null leaves what shows.</summary>
    public void SetData(ClanInfoDTO? clan)
    {
        if (clan is null)
        {
            return;
        }

        clanName?.SetPlayerText(clan.clanData.clanName);
        clanDesc?.SetPlayerText(clan.clanData.description);
        clanType?.SetRawText(ClanLocHelper.ClanType(clan.clanData.type));
        clanMemberCount?.SetRawText($"[friends] {clan.members.Count}/{DataManager.ConfigClan.GetMaxMember()}");
        // Scores are widened to long before adding, for Enumerable.Sum throws OverflowException
        // when an int total passes 2,147,483,647.
        totolScore?.SetRawText($"[trophy] {Amounts.Write(clan.members.Sum(static member => (long)member.score))}");
        // minTier counts from 0, so 0 looks up ARENA_1.
        requireTier?.SetRawText(ClanLocHelper.TierCondition(clan.clanData.minTier));
        donation?.SetRawText($"[gift] {Amounts.Write(clan.statistics.donation.memberWeeklyfoodDonations.Values.Sum(static amount => (long)amount))}");
        badge?.Show(clan.clanData.badgeId, clan.clanData.badgeBgId);
    }

    /// <summary>
    /// The message only triggers the refill; when the player's record has become null, the old
    /// texts stay.
    /// </summary>
    public override void OnMessage(IMessage message) => SetData(ClanManager.Clan);

    protected override void OnCreated()
    {
        // The flag is read just this once, so setting it later adds no subscription.
        if (autoRefresh)
        {
            MessageList.Add(NotiConst.CLAN_STATE_REFRESH);
        }

        base.OnCreated();
    }
}

/// <summary>A clan's emblem on its shield.</summary>
public sealed class ClanBadge : Base
{
    public IconView clanIcon { get; set; } = null!;

    public IconView clanIconBg { get; set; } = null!;

    public void Show(int badgeId, int badgeBgId) =>
        (clanIcon.Icon, clanIconBg.Icon) = (ClanLocHelper.BadgeIcon(badgeId), ClanLocHelper.BadgeBackgroundIcon(badgeBgId));
}
