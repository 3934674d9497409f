using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shakes its object, as a rule a camera, in swings that die away.</summary>
public sealed class BattleCameraShake : Script
{
    private Routine? shaking;
    private Vector3 home;

    /// <summary>Begins anew when it shakes already; it always ends where the first shake began.</summary>
    /// <param name="activeMotionBlur">Switches the object's motion blur on meanwhile.</param>
    public void StartShake(BattleCameraShakeConfig config, bool activeMotionBlur = false)
    {
        if (shaking is { HasEnded: false })
        {
            shaking.Stop();
            Transform.LocalPosition = home;
        }

        home = Transform.LocalPosition;
        SetBlur(activeMotionBlur);
        shaking = StartRoutine(Shake(config));
    }

    /// <summary>How wide a swing still is after a share of the time.</summary>
    public static float DampingCurve(float x, float dampingPercent) =>
        MathF.Pow(1 - MathF.Pow(Math.Clamp(x, 0, 1), 2 - (1.75f * Math.Clamp(dampingPercent, 0, 1))), 3);

    private IEnumerator<Wait?> Shake(BattleCameraShakeConfig config)
    {
        float noise = Math.Clamp(config.CAMSHAKE_NOISE_PRECENT, 0, 1);
        float heading = float.DegreesToRadians(config.CAMSHAKE_ANGLE) - MathF.PI;
        float done = 0, moved = 1;
        Vector3 from = home, to = home;
        while (true)
        {
            if (moved >= 1)
            {
                heading += ((Engine.Random.Value - 0.5f) * MathF.PI * noise) + MathF.PI;
                (float sin, float cos) = MathF.SinCos(heading);
                from = Transform.LocalPosition;
                to = home + (new Vector3(cos, sin, 0) * (config.CAMSHAKE_STRENGTH * DampingCurve(done, config.CAMSHAKE_DAMPING_PRECENT)));
                moved = 0;
                if (from == to)
                {
                    break;
                }
            }

            done += Engine.Time.FrameTime / config.CAMSHAKE_DURATION;
            moved += Engine.Time.FrameTime * config.CAMSHAKE_SPEED / Vector3.Distance(from, to);
            Transform.LocalPosition = Blend.Lerp(from, to, moved);
            yield return Wait.FixedStep;
        }

        SetBlur(false);
    }

    private void SetBlur(bool isOn) => SceneObject.GetScript<MotionBlurEffect>()?.Enabled = isOn;
}
