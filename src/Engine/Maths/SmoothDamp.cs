using System.Numerics;

namespace Vantor;

/// <summary>Follows a target like a critically damped spring: quick, soft at the end, never past it.</summary>
public static class SmoothDamp
{
    /// <summary>The value after <paramref name="seconds"/>; the velocity is kept by the caller.</summary>
    /// <param name="time">About how long the way takes.</param>
    public static float Step(
        float current, float target, ref float velocity, float time, float seconds, float maxSpeed = float.PositiveInfinity)
    {
        (float omega, float decay) = Factors(ref time, seconds);
        float reach = maxSpeed * time;
        float change = Math.Clamp(current - target, -reach, reach);
        float pull = (velocity + (omega * change)) * seconds;
        velocity = (velocity - (omega * pull)) * decay;
        float result = current - change + ((change + pull) * decay);
        if ((target - current) * (result - target) > 0)
        {
            velocity = 0;
            return target;
        }

        return result;
    }

    /// <inheritdoc cref="Step(float, float, ref float, float, float, float)"/>
    public static Vector3 Step(Vector3 current, Vector3 target, ref Vector3 velocity, float time, float seconds)
    {
        (float omega, float decay) = Factors(ref time, seconds);
        Vector3 change = current - target;
        Vector3 pull = (velocity + (omega * change)) * seconds;
        velocity = (velocity - (omega * pull)) * decay;
        Vector3 result = target + ((change + pull) * decay);
        if (Vector3.Dot(target - current, result - target) > 0)
        {
            velocity = Vector3.Zero;
            return target;
        }

        return result;
    }

    private static (float Omega, float Decay) Factors(ref float time, float seconds)
    {
        time = MathF.Max(time, 0.0001f);
        float omega = 2 / time;
        float x = omega * seconds;
        return (omega, 1 / (1 + x + (0.48f * x * x) + (0.235f * x * x * x)));
    }

    /// <summary>A step that begins at rest: in equal frames the way that is left shrinks by the same share.</summary>
    public static float FromRest(float current, float target, float smoothTime, float seconds)
    {
        float speed = 0;
        return Step(current, target, ref speed, smoothTime, seconds);
    }

    /// <inheritdoc cref="FromRest(float, float, float, float)"/>
    public static Vector3 FromRest(Vector3 current, Vector3 target, float smoothTime, float seconds)
    {
        Vector3 speed = default;
        return Step(current, target, ref speed, smoothTime, seconds);
    }
}
