using Vantor;

namespace ZOLT;

/// <summary>A bar of water with the amounts written on it. It can count from one amount to another.</summary>
public class ProgressBarWithText : Script
{
    private float from;
    private float target;
    private float maximum;
    private float? share;
    private float effectLeft;

    /// <summary>Seconds of the count; 0 sets the bar at once.</summary>
    public float animationDuration { get; set; }

    /// <summary>Shows for a moment at the end of the water when something is gained.</summary>
    public SceneObject? vfxAnchor { get; set; }

    /// <summary>Is sent to the effect's animator, if it has one.</summary>
    public string vfxAnimatorTrigger { get; set; } = "";

    public float vfxLifeTime { get; set; } = .5f;

    /// <summary>False keeps the amounts off the bar.</summary>
    public bool ShowsText { get; set; } = true;

    protected ITextWidget? Words => SceneObject.GetScript<ITextWidget>();

    /// <summary>Shows how much of the most there is. Without a most the bar is full and says nothing.</summary>
    public void SetProgress(float current, float max, bool triggerVFX = false)
    {
        SetProgress(max == 0 ? 1 : MathF.Min(1, current / max), triggerVFX);
        Words?.SetRawText(ShowsText && max != 0 ? $"{(long)current}/{(long)max}" : "");
    }

    public void SetProgress(float percent, bool triggerVFX = false)
    {
        Fill(percent);
        if (triggerVFX && vfxAnchor is not null)
        {
            vfxAnchor.GetScript<Placement>()!.Left = SceneObject.GetScript<Placement>()!.Size.X * percent;
            vfxAnchor.Active = true;
            effectLeft = vfxLifeTime;
            if (vfxAnimatorTrigger.Length > 0)
            {
                vfxAnchor.GetScriptInTree<Animator>()?.SetTrigger(vfxAnimatorTrigger);
            }
        }
    }

    /// <summary>Counts from one amount to another.</summary>
    public void SetProgressWithAnimation(int last, int current, int max)
    {
        from = last;
        target = current;
        maximum = max;
        share = 0;
        SetProgress(last, max);
    }

    public void SetVisible(bool visible) => SceneObject.Active = visible;

    protected virtual void Fill(float percent) => SceneObject.GetScript<WaterBar>()!.Show(percent);

    protected override void OnCreated()
    {
        if (vfxAnchor is not null)
        {
            vfxAnchor.Active = false;
        }
    }

    protected override void OnUpdate()
    {
        float passed = Engine.Time.FrameTime;
        if (share is { } before)
        {
            float now = animationDuration <= 0 ? 1 : MathF.Min(1, before + (passed / animationDuration));
            SetProgress(float.Lerp(from, target, now), maximum);
            share = now < 1 ? now : null;
        }

        if (effectLeft > 0 && (effectLeft -= passed) <= 0)
        {
            vfxAnchor!.Active = false;
        }
    }
}
