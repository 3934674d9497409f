using Vantor;

namespace ZOLT;

/// <summary>The line that the player climbs, with the prosperity on a tag at its head. It scrolls with the ladder, behind the steps.</summary>
public sealed class ProsperityBar : Base
{
    private Routine? growing;

    /// <summary>The part that is behind the player.</summary>
    public Placement ExpBarContent { get; set; } = null!;

    public Label ExpValue { get; set; } = null!;

    /// <param name="prosperity">What the tag says.</param>
    /// <param name="height">From the ladder's foot.</param>
    /// <param name="duration">Seconds in which the line grows there.</param>
    public void SetProsperity(int prosperity, float height, float duration)
    {
        growing?.Stop();
        ExpValue.SetRawText(Amounts.Fitting(prosperity));
        if (duration > 0)
        {
            growing = StartRoutine(Grow(ExpBarContent.Height ?? 0, height, duration));
        }
        else
        {
            ExpBarContent.Height = height;
        }
    }

    private IEnumerator<Wait?> Grow(float from, float to, float duration)
    {
        yield return Wait.Over(duration, Easing.Linear, share => ExpBarContent.Height = float.Lerp(from, to, share));
    }
}
