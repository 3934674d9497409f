using System.Numerics;

namespace ZOLT;

/// <summary>A background for one orientation of the screen. In the other it has no size, and goes on running.</summary>
public sealed class BackGroundView : OrientationView
{
    public enum OriEnum
    {
        PORTRAIT,
        LANDSCAPE,
    }

    public OriEnum ActiveOri { get; set; } = OriEnum.LANDSCAPE;

    protected override void Turn(DeviceOrientation orientation) =>
        Transform.LocalScale = (orientation == DeviceOrientation.Portrait) == (ActiveOri == OriEnum.PORTRAIT) ? Vector3.One : Vector3.Zero;
}
