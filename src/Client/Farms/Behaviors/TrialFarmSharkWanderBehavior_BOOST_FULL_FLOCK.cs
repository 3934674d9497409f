using Vantor;

namespace ZOLT;

/// <summary>A great flock passes through, and the sharks let it.</summary>
public sealed class TrialFarmSharkWanderBehavior_BOOST_FULL_FLOCK : TrialFarmSharkWanderBehavior
{
    protected override IEnumerator<Wait?> Play()
    {
        TrialFarmSharkWanderBoostConfig boost = Config.BoostConfig!;
        if (boost.FullFlockController is { } flock)
        {
            Bring(flock.Copy(WanderView.SceneContainer));
            yield return Wait.Seconds(boost.BoostFullFlockBehaviorDuration);
        }
    }
}
