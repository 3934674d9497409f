using Vantor;

namespace ZOLT;

/// <summary>Water that rises beside the list of tiers up to the player's score. It scrolls and stretches with the list.</summary>
public sealed class ArenaScoreBar : Base
{
    private Routine? growth;

    public ITextWidget _tScoreValue { get; set; } = null!;

    /// <summary>The part that grows; the score rides on its top.</summary>
    public Placement _oScoreBarContent { get; set; } = null!;

    public ScrollArea _tScrollRect { get; set; } = null!;

    /// <param name="barY">Where the water begins, above the list's lower end.</param>
    /// <param name="duration">Seconds in which it rises; 0 for at once.</param>
    public void SetScore(int score, float barHeight, float barY, float duration)
    {
        growth?.Stop();
        _oScoreBarContent.Bottom = barY;
        _tScoreValue.SetRawText(Amounts.Write(score));
        growth = StartRoutine(Grow(_oScoreBarContent.Height ?? 0, barHeight, duration));
    }

    protected override void OnLateUpdate()
    {
        Placement bar = SceneObject.GetScript<Placement>()!;
        if (_tScrollRect.Content is { } list && (bar.Top, bar.Height) != (-_tScrollRect.Offset, list.Size.Y))
        {
            (bar.Top, bar.Height) = (-_tScrollRect.Offset, list.Size.Y);
        }
    }

    private IEnumerator<Wait?> Grow(float from, float to, float duration)
    {
        yield return Wait.Over(duration, Easing.Linear, share => _oScoreBarContent.Height = float.Lerp(from, to, share));
    }
}
