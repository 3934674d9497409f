/*
 * Advances the playbacks that OnEnabled added and OnDisabled has not removed, in the animation
 * phase.
 */
namespace Vantor;

/// <summary>Lets time pass for all playbacks at work.</summary>
internal sealed class PlaybackClock
{
    private readonly List<Playback> playing = [];

    public PlaybackClock(GameEngine engine) => engine.Phases.Add(FramePhase.Animation, () =>
    {
        // Backwards, because a playback may remove itself while advancing; the check inside skips
        // indexes lost when several go at once.
        for (int i = playing.Count - 1; i >= 0; i--)
        {
            if (i < playing.Count)
            {
                engine.Guard.Run(playing[i], static p =>
                    p.Advance(p.UsesRealTime ? p.Engine.Time.RealFrameTime : p.Engine.Time.FrameTime));
            }
        }
    }, order: 1);

    public void Add(Playback playback) => playing.Add(playback);

    public void Remove(Playback playback) => playing.Remove(playback);
}
