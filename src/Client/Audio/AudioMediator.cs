namespace ZOLT;

/// <summary>Turns what happens in one part of the game into sounds, and lowers the music for it.</summary>
/// <remarks>Several parts may ask for the music at once: the one of the higher type keeps it until it gives it back.</remarks>
public abstract class AudioMediator
{
    private bool isTurningBGM;

    /// <summary>The parts of the game that ask for the music, the strongest last.</summary>
    public enum Type
    {
        UI = 0,
        CAMERA = 1,
        BATTLE_ENTRY = 2,
    }

    internal AudioManager Audio { get; set; } = null!;

    protected abstract Type Rank { get; }

    /// <summary>Hears what happens, by name.</summary>
    public abstract void Trigger(string trigger);

    protected void PlaySound(string eventKey) => Audio.Play(eventKey);

    /// <summary>Takes the music, unless a stronger part has it.</summary>
    protected void TurnUpBGM(string snapshot, float time)
    {
        if (!Audio.Mediators.Any(m => m.isTurningBGM && m.Rank > Rank))
        {
            isTurningBGM = true;
            Audio.TransitionToSnapshot(snapshot, time);
        }
    }

    /// <summary>Gives the music back, unless a weaker part still waits for its turn to do so.</summary>
    protected void TurnDownBGM(string snapshot, float time)
    {
        if (isTurningBGM && !Audio.Mediators.Any(m => m.isTurningBGM && m.Rank < Rank))
        {
            isTurningBGM = false;
            Audio.TransitionToSnapshot(snapshot, time);
        }
    }
}
