/*
 * Plays one endless motion on the object that carries it. Each frame computes the pose afresh from
 * the world's time and the phase, so nothing adds up or drifts, and writes scale, angles or
 * position outright. Whatever else sets that same property is overwritten, so a fixed size or tilt
 * belongs in the mesh.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Moves a part of a building: an egg that breathes, a flame, a sign in the current.</summary>
public sealed class MovingPart : Script
{
    private Vector3 rest;

    public PartMotion Motion { get; set; }

    /// <summary>Keeps neighbours from moving as one.</summary>
    public float Phase { get; set; }

    /// <summary>
    /// The object must have its place before this runs; BuildingWorkshop sets it before it adds the
    /// script.
    /// </summary>
    protected override void OnCreated() => rest = Transform.LocalPosition;

    protected override void OnUpdate()
    {
        float time = Engine.Part<DrawingWorld>().Time + (Phase * 1.7f);
        switch (Motion)
        {
            case PartMotion.Breathe:
                float breath = 0.025f * MathF.Sin(time * 1.9f);
                Transform.LocalScale = new Vector3(1 + breath, 1 - (breath * 0.7f), 1 + breath);
                break;
            case PartMotion.Flicker:
                // Two waves of unrelated speed hide the repetition. Together they stay within
                // ±0.15, so the height runs from 0.85 to 1.15.
                float lick = (0.09f * MathF.Sin(time * 9)) + (0.06f * MathF.Sin(time * 14.3f));
                Transform.LocalScale = new Vector3(1 - (lick * 0.4f), 1 + lick, 1 - (lick * 0.4f));
                break;
            case PartMotion.Spin:
                Transform.LocalAngles = new Vector3(0, time * 24 % 360, 0);
                break;
            case PartMotion.Whirl:
                Transform.LocalAngles = new Vector3(0, 0, time * 70 % 360);
                break;
            case PartMotion.Swing:
                Transform.LocalAngles = new Vector3(0, 0, 7 * MathF.Sin(time * 1.3f));
                break;
            // Bob lands here, as does each motion without a case of its own.
            default:
                Transform.LocalPosition = rest + new Vector3(0, 0.25f * MathF.Sin(time * 1.1f), 0);
                break;
        }
    }
}
