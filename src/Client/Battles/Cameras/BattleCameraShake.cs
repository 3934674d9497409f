using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shakes its object, as a rule a camera, in swings that die away.</summary>
public sealed class BattleCameraShake : Script
{
    private Routine? shaking;
    private Vector3 home;

    /// <summary>Begins anew when it shakes already; it always ends where the first shake began.</summary>
    /// <param name="activeMotionBlur">Switches the object's motion blur on meanwhile; otherwise the blur is left to others.</param>
    public void StartShake(Properties properties, bool activeMotionBlur = false)
    {
        if (shaking is { HasEnded: false })
        {
            shaking.Stop();
            Transform.LocalPosition = home;
        }

        home = Transform.LocalPosition;
        shaking = StartRoutine(Shake(properties, activeMotionBlur ? SceneObject.GetScript<MotionBlurEffect>() : null));
    }

    /// <summary>How wide a swing still is after a share of the time.</summary>
    public static float DampingCurve(float x, float dampingPercent) =>
        MathF.Pow(1 - MathF.Pow(Math.Clamp(x, 0, 1), 2 - (1.75f * Math.Clamp(dampingPercent, 0, 1))), 3);

    private IEnumerator<Wait?> Shake(Properties properties, MotionBlurEffect? blur)
    {
        blur?.Enabled = true;
        float heading = float.DegreesToRadians(properties.angle) - MathF.PI;
        float done = 0, moved = 1;
        Vector3 from = home, to = home;
        while (true)
        {
            if (moved >= 1)
            {
                heading += ((Engine.Random.Value - 0.5f) * MathF.PI * properties.noisePercent) + MathF.PI;
                (float sin, float cos) = MathF.SinCos(heading);
                from = Transform.LocalPosition;
                to = home + (new Vector3(cos, sin, 0) * (properties.strength * DampingCurve(done, properties.dampingPercent)));
                moved = 0;
                if (from == to)
                {
                    break;
                }
            }

            done += Engine.Time.FrameTime / properties.duration;
            moved += Engine.Time.FrameTime * properties.speed / Vector3.Distance(from, to);
            Transform.LocalPosition = Blend.Lerp(from, to, moved);
            yield return Wait.FixedStep;
        }

        blur?.Enabled = false;
    }

    /// <summary>One shake; <see cref="BattleCameraShakeConfig"/> explains the numbers.</summary>
    public sealed record Properties(float angle, float strength, float speed, float duration, float noisePercent, float dampingPercent)
    {
        public Properties(BattleCameraShakeConfig config)
            : this(
                config.CAMSHAKE_ANGLE, config.CAMSHAKE_STRENGTH, config.CAMSHAKE_SPEED, config.CAMSHAKE_DURATION,
                config.CAMSHAKE_NOISE_PRECENT, config.CAMSHAKE_DAMPING_PRECENT)
        {
        }

        public float noisePercent { get; } = Math.Clamp(noisePercent, 0, 1);

        public float dampingPercent { get; } = Math.Clamp(dampingPercent, 0, 1);
    }
}
