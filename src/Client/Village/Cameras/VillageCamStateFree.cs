/*
 * Turns a focus request into a flight by putting the focus controller in the free one's place; the
 * other requests are only logged.
 */
using Vantor;

namespace ZOLT;

/// <summary>The player moves the camera.</summary>
public sealed class VillageCamStateFree(CameraManager manager) : IVillageCamState<SceneObject>
{
    public void Focus(SceneObject target)
    {
        // Leaving before anything is switched keeps the free controller enabled when there is none
        // to take over.
        if (manager.ViilageFocusController is not { } focus)
        {
            return;
        }

        manager.VillageFreeController?.SetEnabled(false);
        focus.SetEnabled(true);
        focus.MoveTo(target);
        manager.SwitchCamState(CameraManager.VILLAGE_CAM_STATE_FOCUS);
    }

    public void Release() =>
        manager.Engine.Log.Info("[Camera Manager] : The camera is in free control state. Nothing can be released");

    public void Free() => manager.Engine.Log.Info("[Camera Manager] : The camera is already in free control!!");

    public string GetStateName() => CameraManager.VILLAGE_CAM_STATE_FREE;
}
