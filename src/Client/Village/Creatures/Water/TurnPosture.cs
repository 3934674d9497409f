/*
 * Keeps a smoothed bend from how far the body's angles changed between one Follow and the next,
 * and writes it to the animator. Begin has to come first, or the first Follow measures from angles
 * of zero.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Bends a body the way it has turned of late.</summary>
internal sealed class TurnPosture
{
    private const float Seconds = 3;

    private Vector3 lastAngles;
    private Vector2 bend;

    /// <summary>Takes the body over as it is.</summary>
    public void Begin(Transform body, Animator? animator) =>
        (lastAngles, bend) = (body.LocalAngles, new Vector2(animator?.GetFloat(AnimalSteering.Aside) ?? 0, animator?.GetFloat(AnimalSteering.Up) ?? 0));

    public void Follow(Transform body, Animator? animator, float strength, float seconds)
    {
        Vector3 angles = body.LocalAngles;
        Vector2 turned = new(Angles.Between(lastAngles.Y, angles.Y), Angles.Between(angles.X, lastAngles.X));
        lastAngles = angles;
        Vector2 factor = VillageSettings.Instance.SharkLayers.RotateBlendingAniFactor;
        // A step of 0.03 seconds closes a hundredth of the gap; strength scales only what the
        // animator gets.
        bend = Vector2.Clamp(Blend.Lerp(bend, factor * turned, seconds / Seconds), -Vector2.One, Vector2.One);
        animator?.Set(AnimalSteering.Aside, strength * bend.X);
        animator?.Set(AnimalSteering.Up, strength * bend.Y);
    }
}
