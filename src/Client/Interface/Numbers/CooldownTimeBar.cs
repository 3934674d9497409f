using Vantor;

namespace ZOLT;

/// <summary>Counts a wait down: the time left in words and, where there is a bar, water that drains with it.</summary>
public sealed class CooldownTimeBar : Base
{
    private const float FirstCheck = 0.1f;
    private const float BeforeSaving = 0.5f;
    private const float SavingSeconds = 1;
    private const float SavedSeconds = 1.3f;

    private Func<long>? timeLeft;
    private long needTime;
    private bool hasTime;
    private bool isSaving;

    public ITextWidget timeText { get; set; } = null!;

    public WaterBar? timeBar { get; set; }

    /// <summary>Where a wait can be shortened: says by how much. It is away otherwise.</summary>
    public Label? savedText { get; set; }

    /// <summary>The key of a text that has the time in it as <c>{TIME}</c>; without one the time stands alone.</summary>
    public string TextKey { get; set; } = "";

    /// <summary>Hears the seconds left, at the start and once a second while there are any: the place to set a falling price.</summary>
    [NotAuthored]
    public Action<long>? OnCooldownUpdated { get; set; }

    /// <summary>Runs once when the time is up, never inside <see cref="Init"/>.</summary>
    [NotAuthored]
    public Action? OnCooldownFinished { get; set; }

    /// <summary>Begins to count, in place of any earlier count. Set the two callbacks first.</summary>
    /// <param name="leftTime">Tells the seconds left.</param>
    /// <param name="totalTime">The seconds that a full bar stands for.</param>
    public void Init(Func<long> leftTime, long totalTime = 0)
    {
        (timeLeft, needTime) = (leftTime, totalTime);
        StartTimer(nameof(CheckCooldown), FirstCheck, CheckCooldown, 1);
        Refresh();
    }

    /// <summary>Ends the count without telling anyone; what it shows stays.</summary>
    public void Stop() => StopTimer(nameof(CheckCooldown));

    /// <summary>Shows a time; for owners that have a tick of their own.</summary>
    public void UpdateCooldownView(long leftTime, long totalTime = 0)
    {
        if (!isSaving)
        {
            Show(leftTime, totalTime);
        }
    }

    /// <summary>Shows the wait as it would have been and then as it is, while the bar lets go of what the player is spared.</summary>
    /// <param name="leftTime">Seconds left.</param>
    /// <param name="saved">Seconds that there would be more.</param>
    /// <param name="totalTime">The seconds that a full bar stands for.</param>
    public void ShowSaving(long leftTime, long saved, long totalTime) => StartRoutine(Save(leftTime, saved, totalTime));

    public void SetVisiable(bool visiable) => SceneObject.Active = visiable;

    protected override void OnCreated()
    {
        base.OnCreated();

        // A hidden bar can be given a time before it is shown for the first time.
        if (!hasTime)
        {
            timeText.SetRawText("");
        }
    }

    private IEnumerator<Wait?> Save(long leftTime, long saved, long totalTime)
    {
        (WaterBar bar, Label amount) = (timeBar!, savedText!);
        isSaving = true;
        Show(leftTime + saved, totalTime);
        yield return Wait.Seconds(BeforeSaving);
        Show(leftTime, totalTime);
        yield return Wait.Over(SavingSeconds, Easing.Linear, share => bar.Trail = float.Lerp(leftTime + saved, leftTime, share) / totalTime);
        (bar.Trail, isSaving) = (null, false);
        amount.SetRawText(LumentaLocalization.TryGet("COOLDOWN_SAVED", ("TIME", TimeManager.GetTimeStr(saved))));
        amount.SceneObject.Active = true;
        yield return Wait.Seconds(SavedSeconds);
        amount.SceneObject.Active = false;
    }

    private void Show(long leftTime, long totalTime)
    {
        hasTime = true;
        long left = Math.Max(0, leftTime);
        string time = TimeManager.GetTimeStr(left);
        timeText.SetRawText(TextKey.Length == 0 ? time : LumentaLocalization.TryGet(TextKey, ("TIME", time)));
        timeBar?.Show(left / (float)Math.Max(1, totalTime));
    }

    private void CheckCooldown()
    {
        if (!Refresh())
        {
            Stop();
            OnCooldownFinished?.Invoke();
        }
    }

    /// <returns>Whether there is time left.</returns>
    private bool Refresh()
    {
        long left = timeLeft!();
        UpdateCooldownView(left, needTime);
        if (left > 0)
        {
            OnCooldownUpdated?.Invoke(left);
        }

        return left > 0;
    }
}
