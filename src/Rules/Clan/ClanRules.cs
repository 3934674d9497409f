/*
 * Checks a clan's settings against fixed length and badge limits and the arena table's top tier,
 * and returns the ErrorCode of the first rule broken, or SUCCESS.
 */
using Dorvane.BaseGame.Core.Config;
using ZOLT.Data.ClanNext;

namespace ZOLT;

/// <summary>What a clan's settings may be.</summary>
public static class ClanRules
{
    public const int LongestName = 20;
    public const int LongestDescription = 80;

    /// <summary>Emblems and shields are numbered from 1.</summary>
    public const int Badges = 16;
    public const int BadgeBackgrounds = 12;

    /// <summary>
    /// The arms run top down, so null must stay first: the later ones read data. A name of 20
    /// characters passes, 21 gives CLAN_NAME_TOO_LONG; a null description matches neither
    /// description arm and is let through.
    /// </summary>
    public static ErrorCode Validate(GameConfigCollection tables, ClanData? data) => data switch
    {
        null => ErrorCode.FAILED,
        _ when !PlayerText.IsLine(data.clanName) => ErrorCode.CLAN_NAME_EMPTY,
        { clanName.Length: > LongestName } => ErrorCode.CLAN_NAME_TOO_LONG,
        { description.Length: > LongestDescription } => ErrorCode.CLAN_DESC_TOO_LONG,
        { description: { } about } when !PlayerText.HidesNothing(about) => ErrorCode.FAILED,
        { badgeId: < 1 or > Badges } or { badgeBgId: < 1 or > BadgeBackgrounds } => ErrorCode.CLAN_BADGE_ID_INVALID,
        _ when !Enum.IsDefined(data.type) => ErrorCode.CLAN_TYPE_INVALID,
        _ when data.minTier < 0 || data.minTier > tables.GetArenaConfig().GetMaxTier() => ErrorCode.CLAN_MINTIER_INVALID,
        _ => ErrorCode.SUCCESS,
    };
}
