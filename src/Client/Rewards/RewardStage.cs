using Vantor;

namespace ZOLT;

/// <summary>Lets a chest drop, shake and open, its gifts fly out, and only then the button that takes them.</summary>
public sealed class RewardStage : Base
{
    private const float TutorialPause = 0.1f;

    /// <summary>All that appears.</summary>
    public SceneObject Stage { get; set; } = null!;

    public GiftFan Fan { get; set; } = null!;

    public SceneObject Collect { get; set; } = null!;

    public string OpeningSound { get; set; } = "ZOLT_Bonus_UnlockBox";

    /// <summary>Waits until the tutorial has said what it has to say.</summary>
    /// <param name="gifts">What the cards of the fan take.</param>
    /// <param name="opened">Runs when the stage appears; the cards are there, and about to fly.</param>
    public void Play(IReadOnlyList<object> gifts, Action? opened = null)
    {
        Stage.Active = false;
        Collect.Active = false;
        StartRoutine(Run(gifts, opened));
    }

    private IEnumerator<Wait?> Run(IReadOnlyList<object> gifts, Action? opened)
    {
        while (PageManager?.GetTutorialPopUpPages().Count > 0)
        {
            yield return Wait.Seconds(TutorialPause);
        }

        Stage.Active = true;
        Fan.Show(gifts);
        AudioManager.Play(OpeningSound);
        opened?.Invoke();
        yield return Wait.Seconds(Fan.Delay + (gifts.Count * Fan.Between));
        Collect.Active = true;
        Collect.AddScript<PopUpMotion>();
    }
}
