/*
 * Takes the farm to another depth by exchanging its sharks and sending the new ones through a
 * dive. Play runs the stages strictly in turn: change of team, run-up, plunge, landing. Sharks is
 * read from the view at each stage, so after ChangeTeam it means the new team. The anchors,
 * rotations and timelines in Setting are taken by a shark's index, so they need an entry for each.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>The team that has worked so far leaves; the new one gathers, plunges down a chasm, and lands where it will work.</summary>
public sealed class TrialFarmSharkWanderBehavior_DIVE : TrialFarmSharkWanderBehavior
{
    private const float LandSeconds = 1;
    private const float LandingEffectSeconds = 2.5f;

    private static readonly Vector2 LeaveDelay = new(0, 0.5f);

    private WanderDiveSetting Setting => Config.Dive;

    protected override IEnumerator<Wait?> Play()
    {
        TrialFarmWanderSceneData data = WanderView.WanderData;
        FarmGround? walls = Config.Find(data.SectionId)?.DiveBackgroundAsset;
        // Both grounds are asked for now, well before the plunge and the landing.
        walls?.Prepare(this);
        Config.FindLevel(data.SectionId, data.Level)?.Backgrounds?.Prepare(this);
        WanderView.BackgroundSlider.Speed = 0;
        yield return StartRoutine(ChangeTeam());
        yield return Wait.Seconds(Setting.DiveDelayIntroDuration);
        yield return StartRoutine(Prepare());
        yield return StartRoutine(Plunge(walls));
        // The land is updated while the dive is still on; only then is the dive stopped.
        WanderView.UpdateBackground();
        WanderView.BackgroundDive.Stop();
        yield return StartRoutine(Land());
        Sharks.ForEach(static shark => shark.OnCelebrate());
        yield return Wait.Seconds(Setting.DiveResetDuration);
    }

    protected override void CleanUp()
    {
        base.CleanUp();
        // When the scene is torn down, either may already be gone. The stop below matters when the
        // dive is cut short; a full run has already made it.
        if (WanderView.BackgroundSlider.Alive() && WanderView.BackgroundDive.Alive())
        {
            WanderView.BackgroundSlider.Speed = Config.LandmarkBackgroundSpeed;
            WanderView.BackgroundDive.Stop();
        }
    }

    private IEnumerator<Wait?> ChangeTeam()
    {
        for (int i = 0; i < Sharks.Count; i++)
        {
            yield return Wait.Seconds(Engine.Random.Range(LeaveDelay));
            Sharks[i].TrialFarmBehaviorDash(Mark($"dive_motion_anchor_{i}", Setting.LeaveAnchor[i]), static () => { });
        }

        // The view has let go of the old sharks, so Bring makes this behaviour take them away if
        // it is cleared midway. They stay until the new team has reached its diving state.
        List<SceneObject> leaving = WanderView.ReleaseSharks().ConvertAll(shark => Bring(shark.SceneObject));
        WanderView.GenerateSharks(TrialFarmSharkWanderView.eState.DIVING, intro: false, skipSharkAni: false);
        yield return Wait.Until(() => WanderView.State == TrialFarmSharkWanderView.eState.DIVING);
        leaving.ForEach(static shark => shark.Destroy());
    }

    /// <summary>They take their run-up out of the picture.</summary>
    private IEnumerator<Wait?> Prepare()
    {
        int ready = 0;
        foreach (TrialFarmSharkVisual shark in Sharks)
        {
            shark.Animator.SetLayerWeight(TrialFarmSharkVisual.FeedingLayer, 0);
            shark.TrialFarmBehaviorDash(Mark("Run-up", shark.m_wanderAnchor!.Transform.LocalPosition + Setting.RunUp), () => ready++);
            yield return Wait.Seconds(Engine.Random.Range(Setting.DiveDelayToPreparePosition));
        }

        // The dashes start at random intervals, and the plunge must not place a shark that is
        // still on its run-up.
        yield return Wait.Until(() => ready == Sharks.Count);
    }

    private IEnumerator<Wait?> Plunge(FarmGround? walls)
    {
        Vector3 water = WanderView.BackgroundSlider.GetCurrentVFXBackgroundColor();
        // The colour is read before the load and passed back in, so the water keeps it while the
        // land is emptied.
        WanderView.BackgroundSlider.Load(null, null, water);
        yield return Wait.Until(() => !WanderView.BackgroundSlider.IsInitializing);
        WanderView.BackgroundDive.Dive(walls, water, Setting);
        AudioManager.Play("SNDFX_SeaDive");
        List<int> variants = [.. Enumerable.Range(0, Sharks.Count)];
        List<Routine> ways = [];
        for (int i = 0; i < Sharks.Count; i++)
        {
            int variant = Engine.Random.Pick(variants);
            // Taken out once drawn, so no two sharks dive with the same variant.
            variants.Remove(variant);
            (Sharks[i].Transform.LocalPosition, Sharks[i].Transform.LocalAngles) = (Setting.DiveStartAnchors[i], Setting.DiveRotation[i]);
            ways.Add(StartRoutine(Sharks[i].LaunchDiveTimeline(Setting.DiveTimeline!.Timelines[i], variant)));
        }

        foreach (Routine way in ways)
        {
            yield return way;
        }
    }

    /// <summary>They sink to their places, which now lie deeper.</summary>
    private IEnumerator<Wait?> Land()
    {
        foreach (TrialFarmSharkVisual shark in Sharks)
        {
            shark.Animator.SetTrigger("ToIdle");
            ShowEffect(Setting.DiveLandingVFX, shark.m_wanderAnchor!.Transform.Position, LandingEffectSeconds);
        }

        Quaternion sinking = Angles.LookRotation(new Vector3(0.5f, -1, -0.4f));
        yield return Wait.Over(LandSeconds, Easing.Linear, share =>
        {
            float left = 1 - share;
            foreach (TrialFarmSharkVisual shark in Sharks)
            {
                Transform home = shark.m_wanderAnchor!.Transform;
                // The height falls with the square of what is left: from 4 units it is down to 1
                // at half time, so they slow towards the end. At share 1 they are exactly at home.
                shark.Transform.Position = home.Position + new Vector3(0, Setting.DiveLandHeight * left * left, 0);
                shark.Transform.Rotation = Blend.Lerp(home.Rotation, sinking, left);
            }
        });
    }
}
