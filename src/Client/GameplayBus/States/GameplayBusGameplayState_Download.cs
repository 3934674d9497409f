namespace ZOLT;

/// <summary>Which parts of the game's files are here.</summary>
public sealed class GameplayBusGameplayState_Download : GameplayBusGameplayState
{
    private uint reached;

    public void Update(int checkpoint, bool pass) =>
        reached = pass ? reached | (1u << checkpoint) : reached & ~(1u << checkpoint);

    public override bool Match(object? input) =>
        input is MatchDataDownloadCheckpoint wanted && (reached & (1u << wanted.checkpoint)) != 0 == wanted.pass;
}

/// <summary>Asks whether a part has arrived.</summary>
public sealed record MatchDataDownloadCheckpoint(int checkpoint, bool pass);
