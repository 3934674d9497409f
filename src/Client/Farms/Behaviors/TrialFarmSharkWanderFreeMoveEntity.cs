/*
 * Swings its object along a short slanted line around the position it had at start, y rising as z
 * falls. A random phase and animator speed keep neighbours out of step.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Bobs in its own time.</summary>
public sealed class TrialFarmSharkWanderFreeMoveEntity : Script
{
    private Vector3 home;
    private float phase;

    public float waveAmplitude { get; set; } = 0.05f;

    public float animatorSpeed { get; set; } = 1;

    protected override void OnStart()
    {
        (home, phase) = (Transform.LocalPosition, Engine.Random.Range(0, MathF.Tau));
        SceneObject.GetScriptInTree<Animator>()?.Speed = animatorSpeed * Engine.Random.Range(0.5f, 1.5f);
    }

    protected override void OnUpdate()
    {
        float wave = MathF.Sin(((float)Engine.Time.Now * 2.4f) + phase) * waveAmplitude;
        Transform.LocalPosition = home + new Vector3(0, wave, -wave);
    }
}
