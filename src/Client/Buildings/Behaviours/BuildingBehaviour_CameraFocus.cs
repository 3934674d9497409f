/*
 * Sends the camera setting for its building when it is attached, when the map has loaded and when
 * the building is claimed. It leaves taps to the next behaviour.
 */
namespace ZOLT;

/// <summary>Tells the building that selecting it may take the camera along.</summary>
public sealed class BuildingBehaviour_CameraFocus : BuildingBehaviourBase
{
    public override void Init(BuildingData data)
    {
        base.Init(data);
        UpdateCameraFocusSetting();
    }

    public override void OnVisualCreated() => UpdateCameraFocusSetting();

    public override void OnBuildingClaimed() => UpdateCameraFocusSetting();

    private void UpdateCameraFocusSetting() =>
        facade.SendMessageCommand(NotiConst.BUILDING_SETTING_FOCUS_CAMERA, new SimpleObject<string?, bool>(Id, true));
}
