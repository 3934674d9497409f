using Vantor;

namespace ZOLT;

/// <summary>Lets a camera shake while a path carries it. Sits beside the path, whose events call it.</summary>
public sealed class PathShakeCameraHelper : Base
{
    private const float Blur = 0.8f;

    private double started = double.NegativeInfinity;

    /// <summary>Swings in the camera's place, for the path would put the camera itself back in every frame.</summary>
    private BattleCameraShake? swing;

    public Camera ShakeCamera { get; set; } = null!;

    public BattleCameraShakeConfig Shake { get; set; } = new();

    private float Share => (float)(Engine.Time.Now - started) / Shake.CAMSHAKE_DURATION;

    public void OnShakeCamera()
    {
        if (Share < 1)
        {
            Engine.Log.Warning("Camera is shaking");
            return;
        }

        started = Engine.Time.Now;
        swing ??= new SceneObject("Swing", SceneObject).AddScript<BattleCameraShake>();
        swing.StartShake(new(Shake));
        SetBlur(Blur);
    }

    /// <remarks>The path has put the camera to its place in this frame, so nothing of the swing stays.</remarks>
    public override void ManageLateUpdate()
    {
        if (double.IsInfinity(started) || !ShakeCamera.Alive())
        {
            return;
        }

        if (Share >= 1)
        {
            started = double.NegativeInfinity;
            SetBlur(0);
            return;
        }

        Transform eye = ShakeCamera.Transform;
        eye.Position += eye.DirectionToWorld(swing!.Transform.LocalPosition);
    }

    protected override void OnStart() => RegisterLateUpdateScript();

    private void SetBlur(float amount)
    {
        if (ShakeCamera.OrNull()?.SceneObject is { } eye)
        {
            MotionBlurEffect blur = eye.GetScript<MotionBlurEffect>() ?? eye.AddScript<MotionBlurEffect>();
            (blur.Amount, blur.Enabled) = (amount, amount > 0);
        }
    }
}
