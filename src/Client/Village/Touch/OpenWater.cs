/*
 * Puts a wide, thin collider behind the scene and shows the tap effect where the player touches
 * it.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Answers taps that meet nothing else: bubbles rise.</summary>
public sealed class OpenWater : Base
{
    private const float Behind = 330;
    private const float EffectDistance = 110;

    protected override void OnCreated()
    {
        Transform.LocalPosition = new Vector3(0, 0, Behind);
        SceneObject.AddScript<BoxCollider>(box => box.Size = new Vector3(900, 900, 1));
        SceneObject.AddScript<TouchEventListener>(listener =>
        {
            // Minus one loses to a listener's default of 0, so this plane gets a tap only when
            // nothing of higher priority is hit.
            listener.Priority = TouchEventListener.Surroundings;
            listener.onClick += Answer;
        });
    }

    private void Answer(TouchEventData data)
    {
        if (CameraManager?.VillageCamera.OrNull() is { } camera)
        {
            // The effect appears at depth 110 under the finger, well before the plane at 330.
            VillageEffects.Show(Engine, VillageEffects.Tap, camera.ScreenToWorld(new Vector3(data.mouseDownPosition, EffectDistance)));
        }
    }
}
