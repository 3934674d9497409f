namespace ZOLT;

/// <summary>Why a species was unlocked, as records and tracking name it.</summary>
public static class BreedUnlockReason
{
    public const string PlayerLevelUp = "player_level_up";
    public const string TierLevelUp = "tier_level_up";
    public const string Event = "event";
    public const string FamilyPedia = "family_pedia";
    public const string SocialPoint = "social_point";
    public const string Chest = "chest";

    /// <summary>Unlocked before reasons were kept.</summary>
    public const string OldVersion = "old_version";
}
