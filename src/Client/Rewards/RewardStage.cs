using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets a chest drop, shake and open, its gifts fly out, and only then the button that takes them.</summary>
public sealed class RewardStage : Base
{
    private const float TutorialPause = 0.1f;
    private const float ButtonPause = 0.35f;
    private const float RowsLower = 45;
    private const int OneRow = 3;

    /// <summary>All that appears.</summary>
    public SceneObject Stage { get; set; } = null!;

    public GiftFan Fan { get; set; } = null!;

    public SceneObject Collect { get; set; } = null!;

    public string OpeningSound { get; set; } = "ZOLT_Bonus_UnlockBox";

    /// <summary>Waits until the tutorial has said what it has to say.</summary>
    public void Play(IReadOnlyList<Gift> gifts)
    {
        Stage.Active = false;
        Collect.Active = false;
        StartRoutine(Run(gifts));
    }

    /// <summary>Several rows have to share the room between the title and the chest.</summary>
    private static float ScaleFor(int gifts) => gifts switch
    {
        <= OneRow => 1,
        <= 6 => 0.72f,
        _ => 2.1f / ((gifts + 2) / 3 * 1.35f),
    };

    private IEnumerator<Wait?> Run(IReadOnlyList<Gift> gifts)
    {
        while (PageManager?.GetTutorialPopUpPages().Count > 0)
        {
            yield return Wait.Seconds(TutorialPause);
        }

        Stage.Active = true;
        Fan.Show(gifts);
        Fan.Transform.LocalScale = new Vector3(ScaleFor(gifts.Count));
        Fan.SceneObject.GetScript<Placement>()!.Top += gifts.Count > OneRow ? RowsLower : 0;
        AudioManager?.Play(OpeningSound);
        yield return Wait.Seconds(Fan.Delay + (gifts.Count * Fan.Between) + ButtonPause);
        Collect.Active = true;
        Collect.AddScript<PopUpMotion>();
    }
}
