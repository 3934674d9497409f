using Vantor;

namespace ZOLT;

/// <summary>Lets one entry of a long list shrink away. Sits beside the list, which multiplies sizes by <see cref="SizeOf"/>.</summary>
public sealed class AnimatedList : Script
{
    private int shrinking = -1;
    private float size = 1;

    /// <summary>Keeps touches off the list meanwhile.</summary>
    public SceneObject raycastBlocker { get; set; } = null!;

    /// <summary>The part of its size that an entry has now.</summary>
    public float SizeOf(int index) => index == shrinking ? size : 1;

    /// <param name="finished">The time to take the entry out of the data.</param>
    public void RemoveSingleItem(int index, float startDuration, float sizeTransformDuration, float endDuration, Easing tweenType, Action? finished)
    {
        if (shrinking < 0)
        {
            StartRoutine(Shrink(index, startDuration, sizeTransformDuration, endDuration, tweenType, finished));
        }
    }

    protected override void OnDisabled() => Finish();

    private IEnumerator<Wait?> Shrink(int index, float start, float duration, float end, Easing easing, Action? finished)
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

        Finish();
        finished?.Invoke();
    }

    private void Finish()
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
