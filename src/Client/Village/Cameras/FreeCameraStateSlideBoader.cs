using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The view scrolls by itself while a building is dragged to the edge of the screen.</summary>
public sealed class FreeCameraStateSlideBoader(FollowModelCamera cameraControl) : FreeCameraState(cameraControl)
{
    private const float MaxSpeedMultiply = 3.5f;

    public override void Update()
    {
        if (CameraControl.PutBuilding?.DraggedPlace is not { } place)
        {
            return;
        }

        Camera camera = CameraControl.camera;
        Vector2 pointer = CameraControl.Engine.Input.Pointer / camera.PixelSize;
        Vector3 building = camera.WorldToViewport(place);
        if (Speed(pointer.X, building.X) is var x and not 0)
        {
            CameraControl.SlideHorizontal(x);
        }

        if (Speed(pointer.Y, building.Y) is var y and not 0)
        {
            CameraControl.SlideVertical(y);
        }
    }

    /// <summary>Positive towards the lower edge. It rests once the building has come far enough to the middle.</summary>
    private float Speed(float pointer, float building)
    {
        float border = CameraControl.ForceMoveBorder;
        float rest = CameraControl.BuildingBorder;
        float speed = CameraControl.ForceMoveSpeed;
        return pointer < border && building < 1 - rest ? speed * Blend.Lerp(1, MaxSpeedMultiply, 1 - (pointer / border))
            : pointer > 1 - border && building > rest ? -speed * Blend.Lerp(1, MaxSpeedMultiply, (pointer - 1 + border) / border)
            : 0;
    }
}
