/*
 * Shake only stores the setting and the rest position; OnLateUpdate then offsets the object from
 * there each frame until the duration has passed, and puts it back.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shakes its object, which carries a camera.</summary>
public sealed class SceneShake : Script
{
    private BattleCameraShakeConfig? setting;
    private Vector3 home;
    private float passed;

    public void Shake(BattleCameraShakeConfig how)
    {
        // During a running shake the position is already displaced, so the first rest position is
        // kept; otherwise the camera would drift.
        home = setting is null ? Transform.LocalPosition : home;
        (setting, passed) = (how, 0);
    }

    protected override void OnLateUpdate()
    {
        if (setting is not { } how)
        {
            return;
        }

        passed += Engine.Time.FrameTime;
        float left = 1 - (passed / how.CAMSHAKE_DURATION);
        if (left <= 0)
        {
            (Transform.LocalPosition, setting) = (home, null);
            return;
        }

        // Fades to nothing: halfway through, a damping of 1 leaves 0.5 squared, a quarter of the
        // strength.
        float swing = how.CAMSHAKE_STRENGTH * MathF.Pow(left, 1 + how.CAMSHAKE_DAMPING_PRECENT);
        float time = passed * how.CAMSHAKE_SPEED / how.CAMSHAKE_STRENGTH;
        (float sin, float cos) = MathF.SinCos(how.CAMSHAKE_ANGLE * MathF.PI / 180);
        Vector3 along = new(cos, sin, 0);
        Vector3 aside = new(-sin, cos, 0);
        Transform.LocalPosition = home + (swing * ((along * MathF.Sin(time)) + (aside * (how.CAMSHAKE_NOISE_PRECENT * MathF.Sin((time * 1.7f) + 1)))));
    }
}
