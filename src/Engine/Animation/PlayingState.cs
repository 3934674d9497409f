namespace Vantor;

/// <summary>A state that a layer plays or fades out of.</summary>
internal sealed class PlayingState(AnimationState state, float fraction, float fadeIn)
{
    private float eventsTold = fraction - 1e-6f;
    private float faded;

    public AnimationState State { get; } = state;

    /// <summary>Rounds played; the part after the point is the place in the clip.</summary>
    public float Fraction { get; private set; } = fraction;

    /// <summary>How far it covers what was played before.</summary>
    public float Fade => fadeIn <= 0 ? 1 : Math.Min(faded / fadeIn, 1);

    public float Length => State.Clip.OrNull()?.Length is > 0 and var length ? length : 1;

    /// <summary>Place in the clip from 0 to 1; a clip that does not loop stays at its end.</summary>
    public float Place => State.Clip is { Loops: true } ? Fraction - MathF.Floor(Fraction) : Math.Clamp(Fraction, 0, 1);

    public void Advance(float seconds)
    {
        Fraction += seconds * State.Speed / Length;
        faded += seconds;
    }

    /// <summary>Calls what the clip asks for since the last time, once each and in order.</summary>
    public void TellEvents(SceneObject thing, bool isHeard)
    {
        if (State.Clip is not { Events: { Count: > 0 } events } clip)
        {
            return;
        }

        float from = eventsTold;
        eventsTold = Math.Max(Fraction, from);
        if (!isHeard)
        {
            return;
        }

        int lastRound = clip.Loops ? (int)MathF.Floor(Fraction) : 0;
        for (int round = clip.Loops ? (int)MathF.Floor(Math.Max(from, 0)) : 0; round <= lastRound; round++)
        {
            for (int i = 0; i < events.Count; i++)
            {
                float moment = round + (events[i].Time / Length);
                if (moment > from && moment <= Fraction)
                {
                    thing.Call(events[i].Operation, events[i].Argument);
                }
            }
        }
    }
}
