using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A sign that floats over something in the village. It is drawn on the interface, so that it always stays readable.</summary>
public abstract class VillageSign : Script
{
    /// <summary>It goes on as ever, but is not drawn.</summary>
    [NotAuthored]
    public bool IsMuted { get; set; }

    /// <summary>Draws the sign around a point, in units of the interface.</summary>
    public abstract void Paint(Painter painter, Vector2 middle);

    protected override void OnEnabled() => Engine.Part<VillageSignList>().Signs.Add(this);

    protected override void OnDisabled() => Engine.Part<VillageSignList>().Signs.Remove(this);
}

/// <summary>The signs that are shown now, and how the village's camera sees them.</summary>
public sealed class VillageSignList(GameEngine engine)
{
    /// <summary>The height in world units that the camera usually sees.</summary>
    private const float UsualHeight = 115;

    public List<VillageSign> Signs { get; } = [];

    public Camera? Camera => Cameras?.VillageCamera.OrNull();

    /// <summary>Signs grow with the buildings when the player comes nearer, but less.</summary>
    public float Zoom => Cameras?.VillageFreeController is FollowModelCamera free && free.UnitsPerPixel * free.camera.PixelSize.Y is > 0 and var height
        ? Math.Clamp(MathF.Sqrt(UsualHeight / height), 0.7f, 1.4f)
        : 1;

    private CameraManager? Cameras => engine.Part<AppFacade>().GetManager<CameraManager>(ManagerName.CameraManager);
}

/// <summary>Draws all signs of the village, the farther ones first. Fills the screen below the heads-up display.</summary>
public sealed class VillageSigns : Widget
{
    private const float Beyond = 300;
    private const float ButtonColumn = 234;

    protected override void Paint(Painter painter)
    {
        VillageSignList list = Engine.Part<VillageSignList>();
        if (list.Camera is not { } camera)
        {
            return;
        }

        CanvasSystem canvases = Engine.Part<CanvasSystem>();
        Area area = Bounds.Inset(-Beyond);
        float zoom = list.Zoom;
        foreach ((VillageSign sign, Vector3 place) in list.Signs
            .Select(sign => (sign, camera.WorldToScreen(sign.Transform.Position))).OrderByDescending(static s => s.Item2.Z))
        {
            Vector2 middle = canvases.ToWidget(Placement, new Vector2(place.X, place.Y));
            if (!sign.IsMuted && place.Z > 0 && area.Contains(middle))
            {
                // What calls the player stays beside the buttons at both edges, not below them.
                if (Bounds.Contains(middle))
                {
                    middle.X = Math.Clamp(middle.X, Bounds.Left + ButtonColumn, Math.Max(Bounds.Left + ButtonColumn, Bounds.Right - ButtonColumn));
                }

                using (painter.With(painter.Pose.Turn(middle, 0, zoom)))
                {
                    sign.Paint(painter, middle);
                }
            }
        }
    }
}
