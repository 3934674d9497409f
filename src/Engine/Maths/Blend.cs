using System.Numerics;

namespace Vantor;

/// <summary>Values between two others. Parts below 0 and above 1 give the ends.</summary>
public static class Blend
{
    public static float Lerp(float from, float to, float part) => from + ((to - from) * Math.Clamp(part, 0, 1));

    public static Vector2 Lerp(Vector2 from, Vector2 to, float part) => Vector2.Lerp(from, to, Math.Clamp(part, 0, 1));

    public static Vector3 Lerp(Vector3 from, Vector3 to, float part) => Vector3.Lerp(from, to, Math.Clamp(part, 0, 1));

    /// <summary>Turns the shortest way.</summary>
    public static Quaternion Lerp(Quaternion from, Quaternion to, float part) =>
        Quaternion.Slerp(from, to, Math.Clamp(part, 0, 1));

    /// <summary>Between two angles in degrees, the shortest way round.</summary>
    public static float LerpAngle(float from, float to, float part) => from + (Angles.Between(from, to) * Math.Clamp(part, 0, 1));

    /// <summary>Where a value lies between two others, from 0 to 1.</summary>
    public static float Part(float from, float to, float value) => from == to ? 0 : Math.Clamp((value - from) / (to - from), 0, 1);

    /// <summary>0 before the first value, 1 after the second, soft between; the first may be the larger one.</summary>
    public static float Step(float from, float to, float value) => Soft(Part(from, to, value));

    /// <summary>Makes the way from 0 to 1 begin and end gently.</summary>
    public static float Soft(float part) => part * part * (3 - (2 * part));

    /// <summary>Moves towards a target by at most a step.</summary>
    public static float Towards(float current, float target, float step) =>
        MathF.Abs(target - current) <= step ? target : current + MathF.CopySign(step, target - current);

    /// <inheritdoc cref="Towards(float, float, float)"/>
    public static Vector3 Towards(Vector3 current, Vector3 target, float step)
    {
        Vector3 way = target - current;
        float length = way.Length();
        return length <= step || length == 0 ? target : current + (way * (step / length));
    }

    /// <summary>Turns towards a rotation by at most so many degrees.</summary>
    public static Quaternion Towards(Quaternion current, Quaternion target, float degrees)
    {
        float angle = 2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(current, target)), 0, 1)) * 180 / MathF.PI;
        return angle <= degrees ? target : Quaternion.Slerp(current, target, degrees / angle);
    }
}
