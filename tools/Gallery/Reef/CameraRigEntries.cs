/*
 * Tries three ways of moving the camera in front of the village. VillageEntry builds the reef and
 * then hands its camera to Equip, where each class here attaches its own control. CameraRails
 * builds a rig with three curved paths, one above the other; CameraOrbit needs a single script
 * with limits; CameraFlight runs an endless routine along a curve and adds a second, small camera.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT.Gallery.Reef;

public sealed class CameraRails : VillageEntry
{
    public override string Name => "village-rails";

    public override string Summary => "A camera on rails: drag it up, down and round the reef; the wheel narrows its view.";

    protected override LightSetting Light => VillageLight.Day;

    protected override void Equip(Camera camera)
    {
        SceneObject rig = new("Rig");
        rig.Transform.Position = new Vector3(0, -10, -170);
        SceneObject holder = new("Holder", rig);
        // The camera becomes a child of the holder, and the holder of the rig. Dropping the world
        // pose and clearing the local one puts the camera exactly where the holder is, so that
        // moving the holder or the rig moves the view.
        camera.SceneObject.SetParent(holder, keepWorldPose: false);
        camera.Transform.LocalPose = new TransformPose(Vector3.Zero, Quaternion.Identity, Vector3.One);
        FreeCameraPathHandler rails = rig.AddScript<FreeCameraPathHandler>(
            handler => (handler.CameraHolder, handler.CameraMan) = (holder.Transform, rig.Transform));
        // The rails go in from the highest to the lowest.
        rails.HorizontalCameraPathList.AddRange([Rail(30), Rail(-20), Rail(-70)]);
        rig.AddScript<VillageCameraFreeController>(free =>
        {
            (free.VillageCamera, free.FreeHorizontalHandler) = (camera, rails);
            free.minYBase = -70;
            free.maxYBase = 35;
            free.minControlZ = -220;
            free.zSpeed = 0.5f;
            free.CameraFOVFactor = 45;
        });
    }

    /// <summary>
    /// Builds one rail: an arc of five points at the given height, with an anchor for the mover to
    /// carry. The depth grows with the height by ReefPlan.Lean, so the rails are set back by the
    /// same slope.
    /// </summary>
    private static VillageHorizontalCamPathGroup Rail(float height)
    {
        SceneObject rail = new("Rail");
        rail.Transform.Position = new Vector3(0, height, ReefPlan.Lean * height);
        Transform anchor = new SceneObject("Anchor", rail).Transform;
        PathMover path = rail.AddScript<PathMover>(mover =>
        {
            (mover.PlaysAtStart, mover.Moved) = (false, anchor);
            foreach (float turn in (float[])[-24, -12, 0, 12, 24])
            {
                // Turning the point (0, 0, -170) about the vertical axis keeps it at a distance of
                // 170: at a turn of 0 it stays in the middle, at 24 it lies about 69 to the side
                // and 155 in front. The same turn goes into the point's angles, so the view swings
                // along with the place.
                Vector3 place = Vector3.Transform(new Vector3(0, 0, -170), Angles.ToRotation(0, turn, 0));
                mover.Points.Add(new PathPoint(place, new Vector3(VillageView.Tilt, turn, 0)));
            }
        });
        return rail.AddScript<VillageHorizontalCamPathGroup>(group => (group.CamPath, group.CamAnchor) = (path, anchor));
    }
}

public sealed class CameraOrbit : VillageEntry
{
    public override string Name => "village-orbit";

    public override string Summary => "The simplest camera for fingers: up and down, round the reef, nearer with the wheel.";

    protected override LightSetting Light => VillageLight.Day;

    protected override void Equip(Camera camera) => camera.SceneObject.AddScript<CameraControl>(control =>
    {
        // The starting values of z and y must lie within their limits: 0 is between -30 and 90,
        // and between -50 and 30.
        control.z = 0;
        control.minZ = -30;
        control.maxZ = 90;
        control.zRate = 600;
        control.y = 0;
        control.minY = -50;
        control.maxY = 30;
        control.ySpeed = 12;
        control.yDecelarate = 0.2f;
        control.minRotate = -22;
        control.maxRotate = 22;
        control.rotateSpeed = 10;
    });
}

public sealed class CameraFlight : VillageEntry
{
    public override string Name => "village-flight";

    public override string Summary => "A camera's bow to the arena and back; the small picture never loses sight of it.";

    protected override LightSetting Light => VillageLight.Nightfall;

    protected override void Equip(Camera camera)
    {
        // The three keys are set before the routine starts, because Fly asks the curve for a place
        // as soon as it runs.
        CameraCurve curve = new SceneObject("Curve").AddScript<CameraCurve>(keys => (keys.p0, keys.p1, keys.p2) = (
            Key(new(0, 10, -170), new(11, 0, 0), 40), Key(new(30, -20, -130), default, 50), Key(new(14, -55, -95), new(10, -12, 0), 32)));
        curve.StartRoutine(Fly(curve, camera));

        SceneObject arena = new("Arena");
        arena.Transform.Position = ReefPlan.PlaceOf(0, -14);
        SceneObject watcher = new("Watcher", camera.SceneObject);
        // The small camera hangs on the large one and so travels with it, while its own script has
        // the arena as its target.
        watcher.AddScript<Camera>(small => (small.Viewport, small.Depth, small.FieldOfView) = (new Viewport(0.64f, 0.78f, 0.33f, 0.2f), 1, 14));
        watcher.AddScript<TargetCamera>(target => target.m_Target = arena);
    }

    /// <summary>
    /// Packs a camera's pose into one Transform, with the field of view stored as the scale.
    /// Anything hung under a key would therefore be drawn many times too large, 40 times under the
    /// first.
    /// </summary>
    private static Transform Key(Vector3 place, Vector3 turn, float fieldOfView)
    {
        Transform key = new SceneObject("Key").Transform;
        key.LocalPose = new TransformPose(place, Angles.ToRotation(turn), new Vector3(fieldOfView));
        return key;
    }

    private static IEnumerator<Wait?> Fly(CameraCurve curve, Camera camera)
    {
        while (true)
        {
            // The cosine turns time into a swing between 0 and 1 that slows at both ends: t is 0
            // at the start, 1 after about 5.2 seconds and 0 again after about 10.5.
            float t = 0.5f - (0.5f * MathF.Cos((float)camera.Engine.Time.Now * 0.6f));
            camera.Transform.Position = curve.GetPosition(t);
            camera.Transform.WorldAngles = curve.GetRotation(t);
            camera.FieldOfView = curve.GetFov(t);
            // Hands control back after one pose; without it the endless loop would never return.
            yield return null;
        }
    }
}
