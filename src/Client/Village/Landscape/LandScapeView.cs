using Vantor;

namespace ZOLT;

/// <summary>Shows an object only while the screen is held sideways. Laying the screen flat changes nothing.</summary>
public sealed class LandScapeView : OrientationView
{
    public SceneObject landScape { get; set; } = null!;

    protected override void Turn(DeviceOrientation orientation) => landScape.Active = orientation switch
    {
        DeviceOrientation.LandscapeLeft or DeviceOrientation.LandscapeRight => true,
        DeviceOrientation.Portrait => false,
        _ => landScape.Active,
    };
}
