using Vantor;

namespace ZOLT;

/// <summary>Counts down to the hunt, as fast as the sharks get ready.</summary>
public sealed class TrialFarmFoodRushCountDownPanel : PopupUIPanel
{
    private const int From = 3;

    private float progress;
    private int shown;

    public TrialFarmSharkWanderSceneConfig sharkWanderSceneConfig { get; set; } = null!;

    public Label anim { get; set; } = null!;

    protected override void OnUpdate()
    {
        progress = MathF.Max(progress, sharkWanderSceneConfig.BoostConfig!.BosstReadyProgress);
        int left = Math.Max(1, From - (int)(progress * From));
        if (left != shown)
        {
            shown = left;
            anim.SetRawText(Amounts.Write(left));
            AudioManager.Play("ZOLTSFXFXTouchOs");
        }

        // Each number springs up and shrinks away.
        float part = progress * From % 1;
        float size = part < 0.15f ? 0.6f + (part * 4) : 1.2f - (0.35f * part);
        anim.Transform.LocalScale = new System.Numerics.Vector3(size, size, 1);
    }
}
