using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;

namespace ZOLT.Server;

/// <summary>What others may know of a player.</summary>
internal sealed record PublicProfile(string ProfileId, string? Name, int Level, int Tier, int TierProgress)
{
    /// <summary>Reads it from the stored records, without disturbing the player.</summary>
    public static PublicProfile Load(ServerDatabase database, string profileId)
    {
        PlayerState player = PlayerState.Load(database, profileId);
        var records = player.ReadRecords();
        Arena? arena = records.GetValueOrDefault(nameof(GameDataType.Arena)) as Arena;
        return new(
            profileId,
            player.Account?.Name,
            records.GetValueOrDefault(nameof(GameDataType.Status)) is PlayerStatus status ? status.exp.PlayerLevel : 1,
            arena?.tier ?? 0,
            arena?.tierProgress ?? 0);
    }

    public ClanMemberDTO ToMember() => new()
    {
        profileId = ProfileId,
        name = Name,
        roleType = ClanMemberRoleType.MEMBER,
        arena = Tier,
        score = TierProgress,
        level = Level,
    };
}
