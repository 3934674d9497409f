using Vantor;

namespace ZOLT;

/// <summary>Opens the scene's window to the whole page once its sharks hunt, and while a flock passes.</summary>
public sealed class TrialFarmSharkWanderMaskController : Script
{
    private float open;
    private float lowered;

    public TrialFarmSharkWanderSceneConfig ViewConfigSO { get; set; } = null!;

    /// <summary>It moves to the middle of the page only for a hunt: otherwise the sheet stays, and would hide the sharks.</summary>
    public Placement Picture { get; set; } = null!;

    public float TweenDuration { get; set; } = 0.5f;

    /// <summary>What the page covers below the window otherwise.</summary>
    public float BoostOffBottom { get; set; } = 560;

    public bool InBoostView => IsHunting || ViewConfigSO.CurrentWanderData.State is TrialFarmSharkWanderView.eState.BOOST_FULL_FLOCK;

    private bool IsHunting => ViewConfigSO.BoostConfig!.BosstReadyProgress >= 1;

    protected override void OnUpdate()
    {
        float step = Engine.Time.FrameTime / TweenDuration;
        Show(Blend.Towards(open, InBoostView ? 1 : 0, step), Blend.Towards(lowered, IsHunting ? 1 : 0, step));
    }

    protected override void OnDisabled() => Show(0, 0);

    private void Show(float opened, float pictureLowered)
    {
        (open, lowered) = (opened, pictureLowered);
        SceneObject.GetScript<Placement>()!.Bottom = BoostOffBottom * (1 - Easing.Smooth.At(open));
        Picture.CentreY = BoostOffBottom / 2 * (Easing.Smooth.At(lowered) - Easing.Smooth.At(open));
    }
}
