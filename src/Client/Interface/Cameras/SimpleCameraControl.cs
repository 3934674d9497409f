/*
 * Orbits a camera around a point, keeping the wanted angles and distance apart from the eased
 * values that are shown. OnEnabled reads them all from where the camera stands. Touches and the
 * right button then change only the wanted ones, or move the target object itself. OnLateUpdate
 * takes input first, eases the shown values towards the wanted ones and places the camera from
 * them, so a position set from elsewhere lasts only until then.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets the pointer lead its camera around a point.</summary>
/// <remarks>
/// A finger turns, two shift the point and come closer. The mouse's right button shifts the point, with Alt it turns, and the wheel comes closer.
/// </remarks>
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
        finger.OnTouchMoved += at =>
        {
            Turn(at - pointer);
            pointer = at;
        };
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
        // A positive pitch looks down, hence the minus: a camera 3 above and 4 behind its point
        // has the way (0, -3, 4), a distance of 5 and a pitch of about 37 degrees. The floor under
        // the divisor covers a camera that stands on the point itself.
        yDeg = float.RadiansToDegrees(MathF.Asin(Math.Clamp(-way.Y / MathF.Max(distance, 1e-3f), -1, 1)));
        rotation = Desired;
    }

    protected override void OnLateUpdate()
    {
        finger.Update();
        FollowRightButton();
        IReadOnlyList<Touch> touches = Engine.Input.Touches;
        if (touches.Count == 2)
        {
            float now = Vector2.Distance(touches[0].Position, touches[1].Position);
            float before = Vector2.Distance(touches[0].Position - touches[0].Delta, touches[1].Position - touches[1].Delta);
            // Fingers that part from 100 to 200 pixels at a zoomRate of 40 halve the distance. The
            // floor of 1 keeps the division finite when both fingers meet.
            desiredDistance = Math.Clamp(desiredDistance * MathF.Pow(before / MathF.Max(now, 1), zoomRate / EvenZoomRate), minDistance, maxDistance);
            Pan((touches[0].Delta + touches[1].Delta) / 2);
        }

        // At 60 frames a second and a dampening of 5, a frame covers about a twelfth of the
        // remaining way. The upper limit keeps a long frame from overshooting.
        float share = Math.Clamp(Engine.Time.FrameTime * zoomDampening, 0, 1);
        rotation = Quaternion.Normalize(Quaternion.Lerp(rotation, Desired, share));
        currentDistance += (desiredDistance - currentDistance) * share;
        Transform.Rotation = rotation;
        Transform.Position = target!.Transform.Position + targetOffset - (Vector3.Transform(Vector3.UnitZ, rotation) * currentDistance);
    }

    private void FollowRightButton()
    {
        PlayerInput input = Engine.Input;
        Vector2 way = input.Pointer - pointer;
        // Kept up to date without the button too, so that a press does not count the way the
        // pointer went before it.
        pointer = input.Pointer;
        bool turns = input.IsDown(GameKey.Alt);
        if (!input.IsDown(GameKey.RightMouseButton) || (turns && input.IsDown(GameKey.Control)))
        {
            return;
        }

        if (turns)
        {
            Turn(way);
        }
        else
        {
            Pan(way);
        }
    }

    private void Turn(Vector2 way)
    {
        // At a speed of 200, a drag of 100 pixels turns by 40 degrees.
        xDeg += way.X * xSpeed * DegreesPerPixel;
        yDeg = Math.Clamp(yDeg - (way.Y * ySpeed * DegreesPerPixel), yMinLimit, yMaxLimit);
    }

    /// <summary>
    /// Moves the target object itself, along the axes of the shown rotation and not the wanted one,
    /// so a drag fits the picture even while a turn still eases.
    /// </summary>
    private void Pan(Vector2 way) =>
        target!.Transform.Position -= Vector3.Transform(new Vector3(way * panSpeed * PanPerPixel, 0), rotation);
}
