using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets the pointer lead its camera around a point: dragging turns, the wheel or two fingers come closer, and two fingers shift the point.</summary>
public sealed class SimpleCameraControl : Script
{
    private const float DegreesPerPixel = 0.002f;
    private const float PanPerPixel = 0.1f;

    /// <summary>At this rate the distance follows the fingers one to one.</summary>
    private const float EvenZoomRate = 40;

    private TouchHelper finger = null!;
    private Vector2 pointer;
    private float xDeg;
    private float yDeg;
    private float desiredDistance;
    private float currentDistance;
    private Quaternion rotation = Quaternion.Identity;

    /// <summary>What the camera looks at; without one, a point in front of it.</summary>
    public SceneObject? target { get; set; }

    public Vector3 targetOffset { get; set; }

    public float distance { get; set; } = 5;

    public float maxDistance { get; set; } = 20;

    public float minDistance { get; set; } = 0.6f;

    public float xSpeed { get; set; } = 200;

    public float ySpeed { get; set; } = 200;

    /// <summary>How far down and up the camera turns, in degrees.</summary>
    public int yMinLimit { get; set; } = -80;

    public int yMaxLimit { get; set; } = 80;

    public int zoomRate { get; set; } = 40;

    public float panSpeed { get; set; } = 0.3f;

    /// <summary>How soon the camera follows the pointer.</summary>
    public float zoomDampening { get; set; } = 5;

    private Quaternion Desired => Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(xDeg), float.DegreesToRadians(yDeg), 0);

    protected override void OnCreated()
    {
        finger = new TouchHelper(Engine.Input);
        finger.OnTouchPressed += at => pointer = at;
        finger.OnTouchMoved += Turn;
    }

    protected override void OnEnabled()
    {
        if (target is null)
        {
            target = new SceneObject("Cam Target");
            target.Transform.Position = Transform.Position + (Transform.Forward * distance);
        }

        Vector3 way = target.Transform.Position + targetOffset - Transform.Position;
        distance = currentDistance = desiredDistance = way.Length();
        xDeg = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        yDeg = float.RadiansToDegrees(MathF.Asin(Math.Clamp(-way.Y / MathF.Max(distance, 1e-3f), -1, 1)));
        rotation = Desired;
    }

    protected override void OnLateUpdate()
    {
        finger.Update();
        IReadOnlyList<Touch> touches = Engine.Input.Touches;
        if (touches.Count == 2)
        {
            float now = Vector2.Distance(touches[0].Position, touches[1].Position);
            float before = Vector2.Distance(touches[0].Position - touches[0].Delta, touches[1].Position - touches[1].Delta);
            desiredDistance = Math.Clamp(desiredDistance * MathF.Pow(before / MathF.Max(now, 1), zoomRate / EvenZoomRate), minDistance, maxDistance);
            Vector2 shift = (touches[0].Delta + touches[1].Delta) / 2 * panSpeed * PanPerPixel;
            target!.Transform.Position -= Vector3.Transform(new Vector3(shift, 0), rotation);
        }

        float share = Math.Clamp(Engine.Time.FrameTime * zoomDampening, 0, 1);
        rotation = Quaternion.Normalize(Quaternion.Lerp(rotation, Desired, share));
        currentDistance += (desiredDistance - currentDistance) * share;
        Transform.Rotation = rotation;
        Transform.Position = target!.Transform.Position + targetOffset - (Vector3.Transform(Vector3.UnitZ, rotation) * currentDistance);
    }

    private void Turn(Vector2 at)
    {
        xDeg += (at.X - pointer.X) * xSpeed * DegreesPerPixel;
        yDeg = Math.Clamp(yDeg - ((at.Y - pointer.Y) * ySpeed * DegreesPerPixel), yMinLimit, yMaxLimit);
        pointer = at;
    }
}
