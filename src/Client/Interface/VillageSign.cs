using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A sign that floats over something in the village. It is drawn on the interface, so that it always stays readable.</summary>
public abstract class VillageSign : Script
{
    /// <summary>It goes on as ever, but is not drawn.</summary>
    [NotAuthored]
    public bool IsMuted { get; set; }

    /// <summary>The room that it takes around its middle. One without a height keeps its own, whatever lies there.</summary>
    public virtual Area Extent => Area.Around(Vector2.Zero, 162, 0);

    /// <summary>Draws the sign around a point, in units of the interface.</summary>
    public abstract void Paint(Painter painter, Vector2 middle);

    /// <summary>Hears at which place of the scene the sign is seen, now that it has made way for the menu.</summary>
    protected internal virtual void OnShownAt(Vector3 place)
    {
    }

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
    /// <summary>A sign makes way by so much; pushed farther, it shrinks away.</summary>
    private const float LongestPush = 260;

    private const float ShrinkWay = 120;

    /// <summary>What the menu covers at the left, top, right and bottom edge.</summary>
    public Vector4 Margins { get; set; } = new(165, 240, 165, 440);

    /// <summary>Where a sign is drawn so that no button covers it, and at which share of its size.</summary>
    public static (Vector2 Middle, float Size) MakeWay(Vector2 middle, Area extent, Area free)
    {
        Vector2 place = new(
            Within(middle.X, free.Left - extent.Left, free.Right - extent.Right),
            extent.Height > 0 ? Within(middle.Y, free.Top - extent.Top, free.Bottom - extent.Bottom) : middle.Y);
        return (place, Blend.Part(LongestPush + ShrinkWay, LongestPush, Vector2.Distance(place, middle)));

        static float Within(float value, float least, float most) => Math.Clamp(value, least, MathF.Max(least, most));
    }

    protected override void Paint(Painter painter)
    {
        VillageSignList list = Engine.Part<VillageSignList>();
        if (list.Camera is not { IsRunning: true } camera)
        {
            return;
        }

        CanvasSystem canvases = Engine.Part<CanvasSystem>();
        Area free = Bounds.Inset(Margins.X, Margins.Y, Margins.Z, Margins.W);
        Area seen = Bounds.Inset(-LongestPush);
        float zoom = list.Zoom;
        foreach ((VillageSign sign, Vector3 place) in list.Signs
            .Select(sign => (sign, camera.WorldToScreen(sign.Transform.Position))).OrderByDescending(static s => s.Item2.Z))
        {
            Area extent = sign.Extent;
            (Vector2 middle, float size) = MakeWay(
                canvases.ToWidget(Placement, new Vector2(place.X, place.Y)),
                new Area(extent.Left * zoom, extent.Top * zoom, extent.Width * zoom, extent.Height * zoom), free);
            if (sign.IsMuted || place.Z <= 0 || size <= 0 || !seen.Contains(middle))
            {
                sign.OnShownAt(sign.Transform.Position);
                continue;
            }

            Vector2 pixel = painter.Pose.ToScreen(middle);
            sign.OnShownAt(camera.ScreenToWorld(new Vector3(pixel.X, painter.WindowSize.Y - pixel.Y, place.Z)));
            using (painter.With(painter.Pose.Turn(middle, 0, zoom * size)))
            {
                sign.Paint(painter, middle);
            }
        }
    }
}
