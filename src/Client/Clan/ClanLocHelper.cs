/*
 * Turns clan enums, tiers and badge ids into display text or icon names through stateless lookups;
 * an enum value without a case gives an empty string instead of an exception.
 */
using ZOLT.Data.ClanNext;

namespace ZOLT;

/// <summary>What things of clans are called, and the names of their pictures.</summary>
public static class ClanLocHelper
{
    public static string Role(ClanMemberRoleType roleType) => roleType switch
    {
        ClanMemberRoleType.MEMBER => LumentaLocalization.TryGet("CLAN_ROLE_MEMBER"),
        ClanMemberRoleType.ELDER => LumentaLocalization.TryGet("CLAN_ROLE_ELDER"),
        ClanMemberRoleType.VISE_MASTER => LumentaLocalization.TryGet("CLAN_ROLE_COLEADER"),
        ClanMemberRoleType.MASTER => LumentaLocalization.TryGet("CLAN_ROLE_LEADER"),
        _ => "",
    };

    /// <summary>
    /// The cases spell out Data.ClanNext because inside this class the bare name ClanType means
    /// this method.
    /// </summary>
    public static string ClanType(ClanType type) => type switch
    {
        Data.ClanNext.ClanType.OPEN => LumentaLocalization.TryGet("CLAN_TYPE_OPEN"),
        Data.ClanNext.ClanType.REQUEST_APPROVE => LumentaLocalization.TryGet("CLAN_TYPE_APPLICABLE"),
        Data.ClanNext.ClanType.INVITE_ONLY => LumentaLocalization.TryGet("CLAN_TYPE_CLOSED"),
        _ => "",
    };

    /// <param name="tier">From 0.</param>
    public static string TierCondition(int tier) => LumentaLocalization.TryGet($"ARENA_{tier + 1}");

    /// <summary>
    /// Ids outside 1 to ClanRules.Badges move to the nearest end, so id 0 gives Clan-1.
    /// </summary>
    public static string BadgeIcon(int badgeId) => $"Clan-{Math.Clamp(badgeId, 1, ClanRules.Badges)}";

    public static string BadgeBackgroundIcon(int badgeBgId) => $"ClanBg-{Math.Clamp(badgeBgId, 1, ClanRules.BadgeBackgrounds)}";
}
