namespace ZOLT;

/// <summary>Which parts of the game's files are here.</summary>
public sealed class GameplayBusGameplayState_Download : GameplayBusGameplayState
{
    private uint m_checkpoint;

    public void Update(int checkpoint, bool pass) =>
        m_checkpoint = pass ? m_checkpoint | (1u << checkpoint) : m_checkpoint & ~(1u << checkpoint);

    public override bool Match(object? input) =>
        input is MatchDataDownloadCheckpoint wanted && (m_checkpoint & (1u << wanted.checkpoint)) != 0 == wanted.pass;
}

/// <summary>Asks whether a part has arrived.</summary>
public sealed record MatchDataDownloadCheckpoint(int checkpoint, bool pass);
