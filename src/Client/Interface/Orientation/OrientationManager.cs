using Vantor;

namespace ZOLT;

/// <summary>Knows whether the game stands upright or lies on its side, and sends "OrientationChanged" when it turns.</summary>
/// <remarks>Locked, as it is from the start, the game stands upright in a window of any shape.</remarks>
[ManagerKey(ManagerName.Orientation)]
public sealed class OrientationManager : Manager
{
    public bool IsOriLocked { get; private set; } = true;

    public DeviceOrientation Orientation { get; private set; } = DeviceOrientation.Portrait;

    public void SetOrientationLockPortrait(bool locked) => IsOriLocked = locked;

    protected override void OnUpdate()
    {
        IWindow window = Engine.Platform.Window;
        DeviceOrientation now = !IsOriLocked && window.Width > window.Height ? DeviceOrientation.LandscapeLeft : DeviceOrientation.Portrait;
        if (now != Orientation)
        {
            Orientation = now;
            facade.SendMessageCommand(NotiConst.ORIENTATION_CHANGED, now);
        }
    }
}
