using Vantor;

namespace ZOLT;

/// <summary>The swarm comes by itself and stays for a while; no reward waits at its end.</summary>
public sealed class TrialFarmSharkWanderBehavior_BOOST_FULL_FLOCK : TrialFarmSharkWanderBehavior_BOOST
{
    protected override IEnumerator<Wait?> Play()
    {
        double end = Engine.Time.Now + Boost.BoostFullFlockBehaviorDuration;
        yield return StartRoutine(Hunt(() => Engine.Time.Now > end));
    }
}
