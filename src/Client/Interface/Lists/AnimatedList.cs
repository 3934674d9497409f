using Vantor;

namespace ZOLT;

/// <summary>Lets one entry of a long list shrink away. Sits beside the list, which multiplies sizes by <see cref="SizeOf"/>.</summary>
public sealed class AnimatedList : Script
{
    private int shrinking = -1;
    private float size = 1;
    private Action? finished;

    /// <summary>Keeps touches off the list meanwhile.</summary>
    public SceneObject raycastBlocker { get; set; } = null!;

    /// <summary>The part of its size that an entry has now.</summary>
    public float SizeOf(int index) => index == shrinking ? size : 1;

    /// <param name="onFinished">The time to take the entry out of the data. For a list that is hidden meanwhile, that is when it shows again.</param>
    public void RemoveSingleItem(int index, float startDuration, float sizeTransformDuration, float endDuration, Easing tweenType, Action onFinished)
    {
        if (finished is null)
        {
            finished = onFinished;
            StartRoutine(Shrink(index, startDuration, sizeTransformDuration, endDuration, tweenType));
        }
    }

    protected override void OnEnabled() => Finish();

    protected override void OnDisabled() => Stop();

    private IEnumerator<Wait?> Shrink(int index, float start, float duration, float end, Easing easing)
    {
        CellList list = SceneObject.GetScript<CellList>()!;
        (shrinking, size) = (index, 1);
        Block(true);
        if (list.CellOf(index) is not null)
        {
            yield return Wait.Seconds(start);
            yield return Wait.Over(duration, easing, share =>
            {
                size = 1 - share;
                list.Resize();
            });

            yield return Wait.Seconds(end);
        }

        Stop();
        Finish();
    }

    private void Finish()
    {
        Action? then = finished;
        finished = null;
        then?.Invoke();
    }

    private void Stop()
    {
        shrinking = -1;
        Block(false);
    }

    private void Block(bool on)
    {
        if (raycastBlocker.Alive())
        {
            raycastBlocker.Active = on;
        }
    }
}
