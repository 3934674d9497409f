using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets a camera shake while a path carries it. Sits beside the path, whose events call it.</summary>
public sealed class PathShakeCameraHelper : Base
{
    private const float Blur = 0.8f;

    private double started = double.NegativeInfinity;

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
        SetBlur(Blur);
    }

    /// <remarks>The path has put the camera to its place in this frame, so nothing of the swing stays.</remarks>
    public override void ManageLateUpdate()
    {
        if (double.IsInfinity(started) || !ShakeCamera.Alive())
        {
            return;
        }

        float share = Share;
        if (share >= 1)
        {
            started = double.NegativeInfinity;
            SetBlur(0);
            return;
        }

        float width = Shake.CAMSHAKE_STRENGTH * BattleCameraShake.DampingCurve(share, Shake.CAMSHAKE_DAMPING_PRECENT);
        float swings = share * Shake.CAMSHAKE_DURATION * Shake.CAMSHAKE_SPEED / Shake.CAMSHAKE_STRENGTH;
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(Shake.CAMSHAKE_ANGLE) + (swings * Shake.CAMSHAKE_NOISE_PRECENT));
        Transform eye = ShakeCamera.Transform;
        eye.Position += ((eye.Right * cos) + (eye.Up * sin)) * (width * MathF.Sin(swings * MathF.PI));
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
