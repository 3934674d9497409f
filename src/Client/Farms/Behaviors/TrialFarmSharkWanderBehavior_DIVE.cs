using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The team that has worked so far leaves; the new one gathers, plunges down, and lands where it will work.</summary>
public sealed class TrialFarmSharkWanderBehavior_DIVE : TrialFarmSharkWanderBehavior
{
    private const float LeaveSeconds = 1.1f;
    private const float LandSeconds = 1.2f;

    protected override IEnumerator<Wait?> Play()
    {
        WanderDiveSetting setting = Config.Dive;
        float speed = WanderView.BackgroundSlider.Speed;
        WanderView.BackgroundSlider.Speed = 0;
        foreach (TrialFarmSharkVisual shark in Sharks)
        {
            Vector3 away = shark.Transform.Position + new Vector3(8, 1, 0);
            shark.TrialFarmBehaviorDash(() => away, static () => { }, biting: false, pace: 10);
            yield return Wait.Seconds(Draw(setting.DiveDelayToPreparePosition));
        }

        yield return Wait.Seconds(LeaveSeconds);
        WanderView.GenerateSharks(TrialFarmSharkWanderView.eState.DIVING, intro: false, skipSharkAni: false);
        yield return Wait.Until(() => WanderView.State == TrialFarmSharkWanderView.eState.DIVING);
        yield return Wait.Seconds(setting.DiveDelayIntroDuration);

        SceneObject? rush = setting.DiverBackgroundPrefab?.Copy(WanderView.SceneContainer);
        if (rush is not null)
        {
            Bring(rush);
        }

        AudioManager?.Play("SNDFX_SeaDive");
        List<int> variants = [.. Enumerable.Range(0, Sharks.Count)];
        List<Routine> ways = [];
        for (int i = 0; i < Sharks.Count; i++)
        {
            int variant = Draw(variants);
            variants.Remove(variant);
            List<TRialFarmSharkWanderDiveTimelineLine> lines = setting.DiveTimeline!.Timelines;
            ways.Add(Sharks[i].StartRoutine(Sharks[i].LaunchDiveTimeline(lines[i % lines.Count], variant)));
            yield return Wait.Seconds(Draw(setting.DiveDelayToPreparePosition));
        }

        foreach (Routine way in ways)
        {
            yield return way;
        }

        WanderView.UpdateBackground();
        rush?.Destroy();
        yield return StartRoutine(Land(setting));
        Sharks.ForEach(static shark => shark.OnCelebrate());
        WanderView.BackgroundSlider.Speed = speed;
        yield return Wait.Seconds(setting.DiveResetDuration);
    }

    protected override void CleanUp()
    {
        base.CleanUp();
        if (WanderView.BackgroundSlider.Alive())
        {
            WanderView.BackgroundSlider.Speed = Config.LandmarkBackgroundSpeed;
        }
    }

    /// <summary>They sink to their places, which now lie deeper.</summary>
    private IEnumerator<Wait?> Land(WanderDiveSetting setting)
    {
        foreach (TrialFarmSharkVisual shark in Sharks)
        {
            shark.Animator.SetTrigger("ToIdle");
            ShowEffect(setting.DiveLandingVFX, shark.WanderAnchor!.Position, lifetime: 2.5f);
        }

        yield return Wait.Over(LandSeconds, Easing.Linear, share =>
        {
            float left = 1 - share;
            foreach (TrialFarmSharkVisual shark in Sharks)
            {
                shark.Transform.Position = shark.WanderAnchor!.Position + new Vector3(0, setting.DiveLandHeight * left * left, 0);
                shark.Transform.Rotation = Blend.Lerp(shark.WanderAnchor.Rotation, Angles.LookRotation(new Vector3(0.5f, -1, -0.4f)), left);
            }
        });
    }
}
