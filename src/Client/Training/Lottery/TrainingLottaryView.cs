using Vantor;

namespace ZOLT;

/// <summary>Spins the strip of skills and lets it come to rest on the one that was drawn. It decides nothing.</summary>
public sealed class TrainingLottaryView : Base
{
    private const int FieldsPerDistance = 6;
    private const float AtRest = 0.01f;

    public TrainingLottarySkillListView skillList { get; set; } = null!;

    /// <summary>Twinkles while the strip is fast, and then dies away.</summary>
    public SparkField particleEffect { get; set; } = null!;

    /// <summary>Shines from the stop on.</summary>
    public SceneObject finishParticle { get; set; } = null!;

    /// <summary>The share of the way at which the twinkling ends.</summary>
    public float particleEmissionRatio { get; set; } = 0.7f;

    /// <summary>Fields a second at most.</summary>
    public float animSpeed { get; set; } = 10;

    /// <summary>Seconds over which the strip's speed is smoothed.</summary>
    public float decreaseDuration { get; set; } = 2;

    /// <summary>How far the strip runs, in sixes of fields.</summary>
    public int decreaseDistance { get; set; } = 2;

    public void Init(IReadOnlyList<SkillItemViewData> skills) => skillList.Init(skills);

    public void RunLottaryAnim(TrainSkillData result, Action stopped)
    {
        StopRoutines();
        StartRoutine(Spin(result, stopped));
    }

    private IEnumerator<Wait?> Spin(TrainSkillData result, Action stopped)
    {
        AudioManager.Play("ZOLT_UI_Training_Lottary_Os");
        finishParticle.Active = false;
        particleEffect.SceneObject.Active = true;
        float target = skillList.AnimStart(result, FieldsPerDistance * decreaseDistance);
        float current = skillList.ViewPosition;
        float speed = 0;
        while (target - current > AtRest)
        {
            current = SmoothDamp.Step(current, target, ref speed, decreaseDuration, Engine.Time.FrameTime, animSpeed);
            skillList.UpdateViewPosition(current);
            particleEffect.Emits = current / target <= particleEmissionRatio;
            yield return null;
        }

        skillList.UpdateViewPosition(target);
        skillList.AnimFinish();
        finishParticle.Active = true;
        stopped();
    }
}
