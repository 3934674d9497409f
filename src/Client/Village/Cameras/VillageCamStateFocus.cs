/*
 * Passes a release on to the focus controller and, when freed, hands control back to the free one.
 */
using Vantor;

namespace ZOLT;

/// <summary>The camera holds something in view until it is released.</summary>
public sealed class VillageCamStateFocus(CameraManager manager) : IVillageCamState<SceneObject>
{
    public void Focus(SceneObject target)
    {
    }

    /// <summary>
    /// The state stays as it is here; Free makes the switch.
    /// </summary>
    public void Release() => manager.ViilageFocusController?.Release();

    public void Free()
    {
        manager.VillageFreeController?.SetEnabled(true);
        manager.ViilageFocusController?.SetEnabled(false);
        manager.SwitchCamState(CameraManager.VILLAGE_CAM_STATE_FREE);
    }

    public string GetStateName() => CameraManager.VILLAGE_CAM_STATE_FOCUS;
}
