using Vantor;

namespace ZOLT;

/// <summary>Lets the stand-in of a service answer late.</summary>
internal static class StandInDelay
{
    /// <param name="seconds">0 answers inside the call.</param>
    public static void Run(GameEngine engine, float seconds, Action answer)
    {
        if (seconds > 0)
        {
            engine.Part<LastingRoutines>().Start(Base.DelayFunc(seconds, answer));
        }
        else
        {
            answer();
        }
    }
}
