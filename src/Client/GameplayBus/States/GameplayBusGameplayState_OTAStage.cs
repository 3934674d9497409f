using ZOLT.Client;

namespace ZOLT;

/// <summary>Which stages of the update the player has been led through.</summary>
public sealed class GameplayBusGameplayState_OTAStage : GameplayBusGameplayState
{
    private uint reached;

    public void Update(int stage) => reached |= 1u << stage;

    public override bool Match(object? input) => input is MatchDataOTAStage wanted && (reached & (1u << wanted.otastage)) != 0;

    public override void Reset() => reached = (uint)(DataManager.PlayerStatus?.PlayerOTAStage ?? 0);
}

/// <summary>Asks whether a stage has been reached.</summary>
public sealed record MatchDataOTAStage(int otastage);
