using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A simple camera for fingers: one raises it and carries it round a centre, two bring it nearer. It keeps its distance from the ground.</summary>
public sealed class CameraControl : Base
{
    private const float PinchPixels = 3000;
    private const float DragShare = 0.25f;

    private float depth;
    private float zDecelarateAmount;
    private float yDecelarateAmount;

    /// <summary>How far it has come along its line of sight.</summary>
    public float z { get; set; } = 5;

    public float minZ { get; set; } = 3;

    public float maxZ { get; set; } = 10;

    public float zRate { get; set; } = 10;

    public float y { get; set; } = 1;

    public float minY { get; set; } = 0.6f;

    public float maxY { get; set; } = 20;

    public float ySpeed { get; set; } = 40;

    /// <summary>Degrees round the centre.</summary>
    public float rotate { get; set; }

    public float minRotate { get; set; } = -100;

    public float maxRotate { get; set; } = 100;

    public float rotateSpeed { get; set; } = 40;

    /// <summary>The world's x and z of the centre.</summary>
    public Vector2 rotateCenter { get; set; }

    public bool checkDepth { get; set; } = true;

    /// <summary>What a swing loses in each frame.</summary>
    public float zDecelarate { get; set; } = 5;

    public float yDecelarate { get; set; } = 2;

    public void zoom(float deltaZoom)
    {
        float desired = Math.Clamp(z + deltaZoom, minZ, maxZ);
        Transform.Position += Transform.Forward * (desired - z);
        (z, zDecelarateAmount) = (desired, deltaZoom);
    }

    public void SlideVertical(float deltaY)
    {
        float desired = Math.Clamp(y + deltaY, minY, maxY);
        Transform.Position += Transform.Up * (desired - y);
        (y, yDecelarateAmount) = (desired, deltaY);
    }

    /// <summary>How far the ground in the middle of the view lies from the world's upright axis; 0 when none is seen.</summary>
    public float GetDepth() => Engine.Part<ColliderWorld>().Meet(new Ray(Transform.Position, Transform.Forward))
        .Where(static hit => hit.SceneObject.Tag == "Terrain").Select(static hit => (hit.Point with { Y = 0 }).Length()).FirstOrDefault();

    protected override void OnStart() => depth = checkDepth ? GetDepth() : 0;

    protected override void OnLateUpdate()
    {
        if (CameraTouches.Spread(Engine) is var spread and not 0)
        {
            zoom(spread * zRate / PinchPixels);
            return;
        }

        zoom(Blend.Towards(zDecelarateAmount, 0, zDecelarate));
        if (CameraTouches.IsFree(this))
        {
            Vector2 way = Engine.Input.Touches[0].Delta * (Engine.Time.FrameTime * DragShare);
            SlideVertical(-way.Y * ySpeed);
            Orbit(Math.Clamp(rotate + (way.X * rotateSpeed), minRotate, maxRotate));
        }
        else
        {
            SlideVertical(Blend.Towards(yDecelarateAmount, 0, yDecelarate));
        }

        if (checkDepth && GetDepth() is var ground and not 0)
        {
            // Ground that is seen for the first time only sets the measure.
            Transform.Position -= Transform.Forward * (depth == 0 ? 0 : ground - depth);
            depth = ground;
        }
    }

    private void Orbit(float desired)
    {
        Quaternion turn = Quaternion.CreateFromAxisAngle(Transform.Up, float.DegreesToRadians(desired - rotate));
        Vector3 centre = new(rotateCenter.X, Transform.Position.Y, rotateCenter.Y);
        Transform.Position = centre + Vector3.Transform(Transform.Position - centre, turn);
        Transform.Rotation = turn * Transform.Rotation;
        rotate = desired;
    }
}
