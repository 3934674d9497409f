/*
 * Moves the object each frame by three sums of sines, one for each axis, added to the local
 * position it had when it was last enabled.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets an object drift softly around the place where it was put.</summary>
public sealed class RandomMotion : Script
{
    private const float Largest = 4f / 3;

    private Vector3 initialPosition;
    private Vector3 time;

    public float positionFrequency { get; set; } = 0.2f;

    public float positionAmplitude { get; set; } = 0.5f;

    public Vector3 positionScale { get; set; } = Vector3.One;

    protected override void OnCreated()
    {
        SceneRandom random = new(Engine.Random.Range(0, int.MaxValue));
        // Random start times keep the axes, and several such objects, from drifting in step.
        time = new Vector3(random.Range(-10000f, 0f), random.Range(-10000f, 0f), random.Range(-10000f, 0f));
    }

    protected override void OnEnabled() => initialPosition = Transform.LocalPosition;

    protected override void OnUpdate()
    {
        time += new Vector3(Engine.Time.FrameTime * positionFrequency);
        Vector3 drift = new(Noise(time.X), Noise(time.Y), Noise(time.Z));
        // Noise spans 0 to 1, so by default each axis runs from its start to 0.5 × 4/3 ≈ 0.67
        // units beyond it.
        Transform.LocalPosition = initialPosition + (drift * positionScale * (positionAmplitude * Largest));
    }

    /// <summary>Wanders between 0 and 1 without a jump.</summary>
    private static float Noise(float time) =>
        0.5f + (0.2f * MathF.Sin(time * 2.1f)) + (0.18f * MathF.Sin(time * 3.7f)) + (0.12f * MathF.Sin(time * 5.9f));
}
