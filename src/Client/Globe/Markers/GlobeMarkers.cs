using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>The markers that stand on a globe now, and the parts of pages that hide it.</summary>
public sealed class GlobeMarkerList
{
    public List<GlobeMarker> Markers { get; } = [];

    public List<Placement> Covers { get; } = [];
}

/// <summary>Draws the markers of a globe below all pages, where they hide neither each other nor get hidden, and hands taps on to them.</summary>
public sealed class GlobeMarkers : Widget, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>How quickly markers make way, grow and shrink.</summary>
    private const float Pace = 14;

    /// <summary>Markers leave well before their place sets, or they would crowd the horizon, see <see cref="GlobeViewer.Facing"/>.</summary>
    private const float Setting = 0.33f;

    private readonly MarkerRoom room = new();
    private readonly List<(GlobeMarker Marker, float Radius, float Facing)> queue = [];
    private GlobeMarker? pressed;

    public GlobeMarkers() => TakesTouches = true;

    /// <summary>The middle of the globe.</summary>
    public SceneObject Globe { get; set; } = null!;

    /// <summary>Where a marker is drawn, in units of this widget; null while it is not.</summary>
    public static Area? AreaOf(GlobeMarker marker) => marker.Radius > 1 ? Area.Disc(marker.Middle, marker.Radius) : null;

    void IPointerDown.OnPointerDown(PointerEvent e) => pressed = MarkerAt(ToOwn(e.Position));

    void IPointerUp.OnPointerUp(PointerEvent e) => pressed = null;

    void IPointerClick.OnPointerClick(PointerEvent e) => MarkerAt(ToOwn(e.Position))?.Clicked?.Invoke();

    protected override bool Hits(Vector2 point) => MarkerAt(point) is not null;

    protected override void OnLateUpdate()
    {
        GlobeViewer viewer = Engine.Part<GlobeViewer>();
        if (viewer.Camera is not { } camera)
        {
            return;
        }

        GlobeMarkerList list = Engine.Part<GlobeMarkerList>();
        room.Clear(Bounds);
        foreach (Placement cover in list.Covers)
        {
            (Vector2 low, Vector2 high) = (ToOwn(cover.ScreenPoint(Vector2.UnitY)), ToOwn(cover.ScreenPoint(Vector2.UnitX)));
            room.Cover(new Area(low.X, low.Y, high.X - low.X, high.Y - low.Y));
        }

        queue.Clear();
        foreach (GlobeMarker marker in list.Markers)
        {
            Vector3 place = marker.Transform.Position;
            marker.Foot = ToOwn(camera.WorldToScreen(place).AsVector2());
            queue.Add((marker, marker.Size / 2 * marker.Transform.WorldScale.X, viewer.Facing(place, Vector3.Normalize(place - Globe.Transform.Position))));
        }

        // The chosen one is the largest, and comes first.
        queue.Sort(static (a, b) => (MathF.Round(b.Radius), b.Facing).CompareTo((MathF.Round(a.Radius), a.Facing)));
        foreach ((GlobeMarker marker, float radius, float facing) in queue)
        {
            bool isInSight = facing > Setting && Bounds.Inset(-radius).Contains(marker.Foot);
            Glide(marker, isInSight ? room.Take(marker.Foot, WishOf(marker, radius), radius) : null, radius);
        }
    }

    protected override void Paint(Painter painter)
    {
        List<GlobeMarker> shown = Engine.Part<GlobeMarkerList>().Markers.FindAll(static marker => marker.Radius > 1);
        shown.ForEach(marker => marker.PaintPointer(painter));
        shown.ForEach(marker => marker.Paint(painter, marker == pressed));
    }

    private static Vector2 WishOf(GlobeMarker marker, float radius) => marker.Foot - new Vector2(0, marker.Lift > 0 ? marker.Lift + radius : 0);

    private void Glide(GlobeMarker marker, Vector2? middle, float radius)
    {
        float share = 1 - MathF.Exp(-Pace * Engine.Time.RealFrameTime);
        if (middle is { } goal)
        {
            marker.Offset = Vector2.Lerp(marker.Offset, goal - marker.Foot, marker.Radius > 1 ? share : 1);
        }

        marker.Radius = float.Lerp(marker.Radius, middle is null ? 0 : radius, share);
    }

    private Vector2 ToOwn(Vector2 pixel) => Engine.Part<CanvasSystem>().ToWidget(Placement, pixel);

    private GlobeMarker? MarkerAt(Vector2 point) =>
        Engine.Part<GlobeMarkerList>().Markers.Find(marker => !marker.IsBare && Vector2.Distance(point, marker.Middle) < marker.Radius);
}
