using Vantor;

namespace ZOLT;

/// <summary>Puts a camera's holder between the two rails that lie above and below it.</summary>
public sealed class FreeCameraPathHandler : Script, IAuthoredCheck
{
    /// <summary>So far below the last rail nothing holds the camera any more.</summary>
    private const float Reach = 3000;

    /// <summary>From the top down.</summary>
    public List<VillageHorizontalCamPathGroup> HorizontalCameraPathList { get; } = [];

    public Transform CameraHolder { get; set; } = null!;

    /// <summary>Its height chooses the rails; exactly beside one, the holder stays where it is.</summary>
    public Transform CameraMan { get; set; } = null!;

    /// <param name="progress">The place on all rails, from 0 to 1.</param>
    public void Seek(float progress)
    {
        List<VillageHorizontalCamPathGroup> rails = HorizontalCameraPathList;
        rails.ForEach(rail => rail.CamPath.Seek(progress));
        float height = CameraMan.Position.Y;
        if (height <= rails[^1].Transform.Position.Y - Reach || rails.Exists(rail => rail.Transform.Position.Y == height))
        {
            return;
        }

        int below = rails.FindIndex(rail => rail.Transform.Position.Y < height);
        if (below <= 0)
        {
            // Beyond the outermost rails it keeps its own height.
            Transform anchor = rails[below == 0 ? 0 : ^1].CamAnchor;
            (CameraHolder.Position, CameraHolder.Rotation) = (anchor.Position with { Y = CameraHolder.Position.Y }, anchor.Rotation);
            return;
        }

        (VillageHorizontalCamPathGroup upper, VillageHorizontalCamPathGroup lower) = (rails[below - 1], rails[below]);
        float share = Blend.Part(upper.Transform.Position.Y, lower.Transform.Position.Y, CameraHolder.Position.Y);
        CameraHolder.Position = Blend.Lerp(upper.CamAnchor.Position, lower.CamAnchor.Position, share);
        CameraHolder.Rotation = Blend.Lerp(upper.CamAnchor.Rotation, lower.CamAnchor.Rotation, share);
    }

    void IAuthoredCheck.Check(Action<string> report)
    {
        if (HorizontalCameraPathList.Count == 0)
        {
            report("a camera on rails needs at least one");
        }
    }
}
