using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Knows where a place of the farm's scene is on the screen, and brings the scene's picture to the page that shows it.</summary>
public sealed class TrialFarmWanderSpaceTransformation : Script
{
    public Camera WanderSpaceCamera { get; set; } = null!;

    /// <summary>The part of the page that shows what the camera sees.</summary>
    [NotAuthored]
    public TextureView? TargetImage { get; set; }

    /// <returns>In pixels from the lower left.</returns>
    public Vector2 ConvertWanderSpacePosToScreenPos(Vector3 position)
    {
        Vector3 share = WanderSpaceCamera.WorldToViewport(position);
        return TargetImage.Alive() ? TargetImage.Placement.ScreenPoint(new Vector2(share.X, share.Y)) : default;
    }
}
