/*
 * Builds a small village for tests of cameras and touches, on top of a PageStage that owns the
 * game. The constructor adds the managers first, then the area and the camera with its scripts,
 * and runs two frames so that a test finds them started. Tests place touchable things with Put,
 * act through Game and read the lists that Put returned. Disposing the stage disposes the pages
 * and with them ends its use.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client.Tests.Pages;

namespace ZOLT.Client.Tests.Village;

/// <summary>A camera before a square area, with the village's managers of cameras and touches. The window has 108 × 192 pixels.</summary>
internal sealed class VillageStage : IDisposable
{
    /// <summary>
    /// The eye starts at z = -100 and looks at the origin, so a thing at z = -40 is 60 away and one
    /// at z = 20 is 120 away.
    /// </summary>
    public const float Distance = 100;
    public const float HalfArea = 40;

    private readonly PageStage pages = new();

    /// <param name="dives">The camera comes down from above in four seconds; else it is there at once.</param>
    public VillageStage(bool dives = false)
    {
        Facade = Game.Engine.Part<AppFacade>();
        Manager = Facade.AddManager<CameraManager>(ManagerName.CameraManager, global: false);
        Facade.AddManager<VillageTouchManager>(ManagerName.VillageTouch, global: false);
        SceneObject area = new("Area") { Tag = FollowModelCamera.CameraCollisionTag };
        // The centre lies half the depth behind zero, so the front face is at z = 0, exactly
        // Distance from the eye. Sideways and upwards it reaches from -40 to 40.
        area.AddScript<BoxCollider>(box => (box.Center, box.Size) = (new Vector3(0, 0, 0.5f), new Vector3(HalfArea * 2, HalfArea * 2, 1)));
        SceneObject eye = new("VillageCamera");
        eye.Transform.Position = new Vector3(0, 0, -Distance);
        Camera = eye.AddScript<Camera>(camera => camera.FieldOfView = 40);
        // The mover doesn't play by itself; it is handed to the free camera below. Without a dive
        // that camera gets null.
        PathMover? intro = dives
            ? new SceneObject("Dive").AddScript<PathMover>(path =>
            {
                (path.PlaysAtStart, path.Moved, path.Duration) = (false, eye.Transform, 4);
                // Only the height changes, from 300 to 0, so the dive ends where the eye would
                // otherwise have stood from the start.
                path.Points.AddRange([new PathPoint(new Vector3(0, 300, -Distance)), new PathPoint(new Vector3(0, 0, -Distance))]);
            })
            : null;
        Manager.FreeCameraSetting = new FreeCameraSetting { zMin = -50, zMax = 20 };
        Free = eye.AddScript<VillageFreeCamera>(free => (free.camera, free.introAnim) = (Camera, intro));
        Focus = eye.AddScript<VillageCameraFocusController>(focus => (focus.VillageCamera, focus.FocusingDist) = (Camera, new Vector3(0, 0, 15)));
        Game.Frames(2);
    }

    public HeadlessGame Game => pages.Game;

    public AppFacade Facade { get; }

    public CameraManager Manager { get; }

    public Camera Camera { get; }

    public VillageFreeCamera Free { get; }

    public VillageCameraFocusController Focus { get; }

    public Vector3 Eye => Camera.Transform.Position;

    /// <summary>Something touchable that writes down what it hears.</summary>
    public List<string> Put(string name, Vector3 place, int priority = 0)
    {
        // The handlers keep adding to this list after it has been returned, so a test sees later
        // touches without asking again.
        List<string> heard = [];
        SceneObject thing = new(name);
        thing.Transform.Position = place;
        thing.AddScript<BoxCollider>(box => box.Size = new Vector3(10));
        thing.AddScript<TouchEventListener>(listener =>
        {
            listener.Priority = priority;
            listener.onMouseDown += _ => heard.Add("down");
            listener.onMouseUp += _ => heard.Add("up");
            listener.onClick += _ => heard.Add("click");
            listener.onMouseDrag += _ => heard.Add("drag");
        });
        return heard;
    }

    public void Dispose() => pages.Dispose();
}
