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

    /// <summary>That of whoever acts, as it is now.</summary>
    public static PublicProfile Of(ActionTurn turn) => new(
        turn.Player.ProfileId,
        turn.Account.Name,
        turn.World.Player.GetPlayerStatus().Level,
        turn.World.Player.GetArena().Tier,
        turn.World.Player.GetArena().CurrentScore - turn.World.ConfigCollection.GetArenaConfig().GetTotalScore(turn.World.Player.GetArena().Tier, 0));
}
