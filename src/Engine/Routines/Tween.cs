namespace Vantor;

/// <summary>The motion that a routine waits for in <see cref="Wait.Over"/>.</summary>
internal sealed class Tween(float seconds, Easing easing, Action<float> step, bool inRealTime)
{
    private float passed;

    /// <returns>Whether the motion goes on.</returns>
    public bool Begin() => MoveTo(0);

    /// <inheritdoc cref="Begin"/>
    public bool Advance(GameTime time) => MoveTo(passed + (inRealTime ? time.RealFrameTime : time.FrameTime));

    private bool MoveTo(float moment)
    {
        passed = moment;
        bool goesOn = passed < seconds;
        step(goesOn ? easing.At(passed / seconds) : 1);
        return goesOn;
    }
}
