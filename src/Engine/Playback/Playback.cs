namespace Vantor;

/// <summary>Something with a length that plays, pauses and can be put to any place of it.</summary>
public abstract class Playback : Script
{
    private float fraction;

    public bool PlaysAtStart { get; set; } = true;

    public bool Loops { get; set; }

    /// <summary>Goes on while game time stands.</summary>
    public bool UsesRealTime { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>The place reached, from 0 to 1.</summary>
    public float Fraction => fraction;

    /// <summary>Seconds from beginning to end.</summary>
    public abstract float Seconds { get; }

    /// <summary>Comes once each time the end is reached, or at once when there is nothing to play.</summary>
    public event Action? Finished;

    /// <summary>Goes on from where it stands; from the beginning after the end.</summary>
    public void Play()
    {
        fraction = fraction >= 1 ? 0 : fraction;
        IsPlaying = true;
        if (Seconds <= 0)
        {
            Finish();
            return;
        }

        Show(fraction);
    }

    public void Pause() => IsPlaying = false;

    /// <summary>Goes to a place without playing what lies between, playing or not.</summary>
    public void Seek(float place)
    {
        fraction = Math.Clamp(place, 0, 1);
        Show(fraction);
    }

    /// <summary>Back to the beginning, paused.</summary>
    public void Stop()
    {
        Pause();
        Seek(0);
    }

    internal void Advance(float seconds)
    {
        if (!IsPlaying || Seconds <= 0)
        {
            return;
        }

        float from = fraction;
        float to = from + (seconds / Seconds);
        if (!Loops || to < 1)
        {
            fraction = MathF.Min(to, 1);
            Show(fraction);
            Pass(from, fraction, from == 0);
        }
        else
        {
            // However long the frame, a round is told to its end before the next begins.
            int rounds = (int)to;
            fraction = to - rounds;
            Show(fraction);
            Pass(from, 1, from == 0);
            for (int i = 1; i < rounds; i++)
            {
                Pass(0, 1, true);
            }

            Pass(0, fraction, true);
        }

        if (!Loops && fraction >= 1 && IsPlaying)
        {
            Finish();
        }
    }

    /// <summary>Puts everything to its state at a place.</summary>
    protected abstract void Show(float place);

    /// <summary>Tells what lies on the way, the end included; the beginning only when asked.</summary>
    protected abstract void Pass(float from, float to, bool withStart);

    /// <summary>Whether a moment lies on a way that <see cref="Pass"/> was called for.</summary>
    protected static bool IsPassed(float moment, float from, float to, bool withStart) =>
        (moment > from || (withStart && moment == from)) && moment <= to;

    protected override void OnEnabled() => Engine.Part<PlaybackClock>().Add(this);

    protected override void OnStart()
    {
        if (PlaysAtStart && !IsPlaying)
        {
            Play();
        }
    }

    protected override void OnDisabled() => Engine.Part<PlaybackClock>().Remove(this);

    private void Finish()
    {
        IsPlaying = false;
        Finished?.Invoke();
    }
}
