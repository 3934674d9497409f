namespace ZOLT;

/// <summary>How the player stood in the arena before a battle, for views that show what it has changed.</summary>
/// <remarks>Each view marks its part as shown.</remarks>
public sealed class ProgressSnapshot(ArenaProxy arena, long now)
{
    public int Tier { get; } = arena.Tier;

    public int Score { get; set; } = arena.CurrentScore;

    public ArenaProxy.ChestState ChestState { get; set; } = arena.GetArenaChestState(now);

    /// <summary>Keys; 0 while the chest is waited for.</summary>
    public int ChestClaim { get; set; } =
        arena.GetArenaChestState(now) == ArenaProxy.ChestState.Waiting ? 0 : arena.ChestClaimProgress;

    public ArenaProxy.ChestState DeluxeChestState { get; set; } = arena.GetArenaDeluxeChestState(now);

    /// <inheritdoc cref="ChestClaim"/>
    public int DeluxeChestClaim { get; set; } =
        arena.GetArenaDeluxeChestState(now) == ArenaProxy.ChestState.Waiting ? 0 : arena.DeluxeChestClaimProgress;

    public bool IsScoreExpired { get; set; }

    public bool IsChestExpired { get; set; }

    public bool IsDeluxeChestExpired { get; set; }
}
