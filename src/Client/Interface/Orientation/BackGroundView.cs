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

    /// <summary>On its back or upside down, the screen keeps the background that it has.</summary>
    protected override void Turn(DeviceOrientation orientation)
    {
        OriEnum? now = orientation switch
        {
            DeviceOrientation.Portrait => OriEnum.PORTRAIT,
            DeviceOrientation.LandscapeLeft or DeviceOrientation.LandscapeRight => OriEnum.LANDSCAPE,
            _ => null,
        };
        if (now is not null)
        {
            Transform.LocalScale = now == ActiveOri ? Vector3.One : Vector3.Zero;
        }
    }
}
