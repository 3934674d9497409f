using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Draws all signs of the village where neither the menu nor another sign covers them. Fills the screen below the menu.</summary>
/// <remarks>
/// There are none while the camera dives down to the village, or sees it blurred. The menu is whatever can be pressed or lies over all else,
/// on any canvas, and the bands at the top and the foot.
/// </remarks>
public sealed class VillageSigns : Widget
{
    private const float MenuSeconds = 0.5f;
    private const float GlideSeconds = 0.08f;

    /// <summary>Round buttons carry their names below them.</summary>
    private const float Caption = 45;

    private const float Gap = 9;

    private readonly List<Area> taken = [];
    private List<Widget> menu = [];

    /// <summary>Where signs were drawn last, in units of the interface.</summary>
    public List<Area> Shown { get; } = [];

    /// <remarks>Hidden buttons are listed too, so that one is avoided from the frame in which it appears.</remarks>
    protected override void OnStart() => StartTimer("Menu", 0, () => menu = [.. Engine.Objects.Roots
        .SelectMany(static root => root.GetScriptsInTree<Widget>(includeInactive: true))
        .Where(static widget => widget is PressWidget or ClickArea or TutorialRing || (widget is Panel or IconView && LiesOverAll(widget)))], MenuSeconds);

    protected override void Paint(Painter painter)
    {
        Shown.Clear();
        VillageSignList list = Engine.Part<VillageSignList>();
        if (list.Camera is not { IsRunning: true } camera)
        {
            return;
        }

        FindMenu();
        Area free = VillageView.Free(Bounds);
        float zoom = list.Zoom;
        bool isClear = CameraManager.IntroFinish && camera.SceneObject.GetScript<BlurEffect>() is null;
        foreach (VillageSign sign in list.Signs)
        {
            Vector3 place = camera.WorldToScreen(sign.Transform.Position);
            Vector2 own = ToWidget(place.AsVector2());
            Area wanted = new(own.X + (sign.Extent.Left * zoom), own.Y + (sign.Extent.Top * zoom), sign.Extent.Width * zoom, sign.Extent.Height * zoom);
            Vector2? push = sign.IsMuted || place.Z <= 0 || !isClear ? null
                : wanted.Height == 0 ? Vector2.Zero
                : SignRoom.Find(wanted, free, taken, sign.LongestPush);
            if (push is { } way && wanted.Height > 0)
            {
                Shown.Add(wanted with { Left = wanted.Left + way.X, Top = wanted.Top + way.Y });
                taken.Add(Shown[^1].Inset(-Gap));
            }

            sign.Glide(push, Engine.Time.RealFrameTime / GlideSeconds);
            Draw(painter, camera, sign, own + sign.Push, zoom, place.Z);
        }
    }

    private static bool LiesOverAll(Widget widget) => widget.SceneObject.GetScript<LiesOver>() is not null;

    private static void Draw(Painter painter, Camera camera, VillageSign sign, Vector2 middle, float zoom, float depth)
    {
        if (sign.Size <= 0)
        {
            sign.OnShownAt(sign.Transform.Position, Vector2.Zero, camera.Transform.Rotation);
            return;
        }

        Area room = sign.Extent;
        float scale = zoom * sign.Size;
        Vector2 centre = middle + (room.Centre * scale);
        Vector3 place = InScene(centre);
        float width = 2 * Vector3.Distance(place, InScene(centre + new Vector2(room.Width / 2 * scale, 0)));
        sign.OnShownAt(place, new Vector2(width, room.Height > 0 ? width * room.Height / room.Width : width), camera.Transform.Rotation);
        using (painter.With(painter.Pose.Turn(middle, 0, scale)))
        {
            sign.Paint(painter, middle);
        }

        Vector3 InScene(Vector2 point)
        {
            Vector2 pixel = painter.Pose.ToScreen(point);
            return camera.ScreenToWorld(new Vector3(pixel.X, painter.WindowSize.Y - pixel.Y, depth));
        }
    }

    private void FindMenu()
    {
        taken.Clear();
        foreach (Widget button in menu)
        {
            if (!button.Alive() || !button.IsRunning || button is TutorialRing { KeepsSignsAway: false })
            {
                continue;
            }

            Vector2 low = ToWidget(button.Placement.ScreenPoint(Vector2.Zero));
            Vector2 high = ToWidget(button.Placement.ScreenPoint(Vector2.One));
            (Vector2 corner, Vector2 size) = (Vector2.Min(low, high), Vector2.Abs(high - low));
            if (size.X > 0 && size.Y < Bounds.Height / 2)
            {
                taken.Add(new Area(corner.X, corner.Y, size.X, size.Y + (button is RoundButton ? Caption : 0)).Inset(-Gap));
            }
        }
    }

    private Vector2 ToWidget(Vector2 pixel) => Engine.Part<CanvasSystem>().ToWidget(Placement, pixel);
}
