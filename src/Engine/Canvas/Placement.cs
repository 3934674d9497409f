using System.Numerics;

namespace Vantor;

/// <summary>Where an object lies within the rectangle of its parent. Without further words it fills the parent.</summary>
/// <remarks>
/// Pages name edges and sizes: <see cref="Left"/>, <see cref="Top"/>, <see cref="Width"/> and so on hold the object to the
/// edges that are given; a size alone centres it. Underneath lie anchors, which are shares of the parent counted from its
/// lower left corner, and offsets from them. The object's local position follows from the placement; whoever moves it by
/// hand moves the offsets.
/// </remarks>
public sealed class Placement : Script, IAfterCopy
{
    private AxisPlacement across = AxisPlacement.Filling;
    private AxisPlacement up = AxisPlacement.Filling;
    private Vector2 pivot = new(.5f, .5f);
    private Vector2 size;
    private Vector2 written;
    private Vector2 slide;
    private bool fitWidth;
    private bool fitHeight;
    private float grow;
    private bool free;

    /// <summary>The point round which the object turns and grows, as a share of its size from its lower left corner.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Change(ref pivot, value);
    }

    public Vector2 AnchorLow
    {
        get => new(across.AnchorLow, up.AnchorLow);
        set
        {
            across = across.AnchorLow == value.X ? across : across.Unnamed with { AnchorLow = value.X };
            up = up.AnchorLow == value.Y ? up : up.Unnamed with { AnchorLow = value.Y };
            Changed();
        }
    }

    public Vector2 AnchorHigh
    {
        get => new(across.AnchorHigh, up.AnchorHigh);
        set
        {
            across = across.AnchorHigh == value.X ? across : across.Unnamed with { AnchorHigh = value.X };
            up = up.AnchorHigh == value.Y ? up : up.Unnamed with { AnchorHigh = value.Y };
            Changed();
        }
    }

    /// <summary>The lower left corner, from the lower anchor.</summary>
    public Vector2 OffsetLow
    {
        get => new(across.OffsetLow, up.OffsetLow);
        set
        {
            across = across.OffsetLow == value.X ? across : across.Unnamed with { OffsetLow = value.X };
            up = up.OffsetLow == value.Y ? up : up.Unnamed with { OffsetLow = value.Y };
            Changed();
        }
    }

    /// <summary>The upper right corner, from the upper anchor.</summary>
    public Vector2 OffsetHigh
    {
        get => new(across.OffsetHigh, up.OffsetHigh);
        set
        {
            across = across.OffsetHigh == value.X ? across : across.Unnamed with { OffsetHigh = value.X };
            up = up.OffsetHigh == value.Y ? up : up.Unnamed with { OffsetHigh = value.Y };
            Changed();
        }
    }

    /// <summary>Distance from the parent's left edge; null when the object does not hold to it.</summary>
    public float? Left
    {
        get => across.Near;
        set => Change(ref across, across.WithNear(value));
    }

    /// <summary>Distance from the parent's right edge, inwards.</summary>
    public float? Right
    {
        get => across.Far;
        set => Change(ref across, across.WithFar(value));
    }

    /// <summary>Distance from the parent's upper edge, downwards.</summary>
    public float? Top
    {
        get => up.Far;
        set => Change(ref up, up.WithFar(value));
    }

    /// <summary>Distance from the parent's lower edge.</summary>
    public float? Bottom
    {
        get => up.Near;
        set => Change(ref up, up.WithNear(value));
    }

    /// <summary>The width asked for; <see cref="Size"/> tells the one that layout gave.</summary>
    public float? Width
    {
        get => across.OwnSize;
        set => Change(ref across, across.WithLength(value, pivot.X));
    }

    public float? Height
    {
        get => up.OwnSize;
        set => Change(ref up, up.WithLength(value, pivot.Y));
    }

    /// <summary>How far the middle lies to the right of the parent's middle.</summary>
    public float? CentreX
    {
        get => across.Centre;
        set => Change(ref across, across.WithCentre(value));
    }

    /// <summary>How far the middle lies below the parent's middle.</summary>
    public float? CentreY
    {
        get => -up.Centre;
        set => Change(ref up, up.WithCentre(-value));
    }

    /// <summary>Takes the width that the content asks for: text, icons, rows and columns.</summary>
    public bool FitWidth
    {
        get => fitWidth;
        set => Change(ref fitWidth, value);
    }

    public bool FitHeight
    {
        get => fitHeight;
        set => Change(ref fitHeight, value);
    }

    /// <summary>In a row or column: the share of the room left over that this object takes.</summary>
    public float Grow
    {
        get => grow;
        set => Change(ref grow, value);
    }

    /// <summary>Rows, columns and grids pass over this object.</summary>
    public bool Free
    {
        get => free;
        set => Change(ref free, value);
    }

    /// <summary>Width and height after layout.</summary>
    public Vector2 Size => Settled().size;

    /// <summary>The rectangle after layout, counted from the upper left corner of the parent's.</summary>
    public Area Area
    {
        get
        {
            Settled();
            Placement? parent = SceneObject.Parent?.GetScriptInParents<Placement>();
            Vector2 corner = written - (pivot * size) + (parent is null ? Vector2.Zero : parent.pivot * parent.size);
            return new(corner.X, (parent?.size.Y ?? 0) - corner.Y - size.Y, size.X, size.Y);
        }
    }

    /// <summary>The size as the last layout left it; for those who take part in it.</summary>
    public Vector2 SettledSize => size;

    private CanvasSystem System => Engine.Part<CanvasSystem>();

    /// <summary>The middle on the screen, in pixels from the lower left.</summary>
    public Vector2 ScreenMiddle => ScreenPoint(new(.5f, .5f));

    /// <summary>A point on the screen, given as a share of the size from the lower left corner.</summary>
    public Vector2 ScreenPoint(Vector2 share)
    {
        Vector3 world = Settled().Transform.PointToWorld(new(size * (share - pivot), 0));
        return new(world.X, world.Y);
    }

    /// <summary>Takes fixed anchors at one point of the parent, a size, and the way from the anchor to the pivot (y up).</summary>
    public void Set(Vector2 anchor, Vector2 position, Vector2 newSize)
    {
        Vector2 low = position - (pivot * newSize);
        Vector2 high = low + newSize;
        across = new AxisPlacement(anchor.X, anchor.X, low.X, high.X);
        up = new AxisPlacement(anchor.Y, anchor.Y, low.Y, high.Y);
        Changed();
    }

    /// <summary>Brings sizes and places up to date at once, as reading any of them does.</summary>
    public Placement Settled()
    {
        if (SceneObject is not null)
        {
            System.Settle();
        }

        return this;
    }

    void IAfterCopy.AfterCopy(object original, CopyTwins twins)
    {
        var from = (Placement)original;
        pivot = from.pivot;
        across = from.across;
        up = from.up;
        fitWidth = from.fitWidth;
        fitHeight = from.fitHeight;
        grow = from.grow;
        free = from.free;
        written = from.written;
        Changed();
    }

    protected override void OnEnabled() => Changed();

    /// <summary>Takes the size and place that anchors and offsets give.</summary>
    internal void Arrange(Vector2 parentSize, Vector2 parentPivot)
    {
        Vector2 content = fitWidth || fitHeight ? LayoutMeasure.Content(SceneObject, fitWidth ? 0 : across.Length(parentSize.X)) : default;
        var (x, width) = across.Resolve(parentSize.X, fitWidth ? content.X : null, pivot.X);
        var (y, height) = up.Resolve(parentSize.Y, fitHeight ? content.Y : null, pivot.Y);
        Vector3 local = Transform.LocalPosition;
        var moved = new Vector2(local.X, local.Y) - written;
        Vector2 place = new Vector2(x, y) - (parentPivot * parentSize);
        if (moved != Vector2.Zero)
        {
            // Someone moved the object by hand: what they set is where it belongs.
            Vector2 shift = new Vector2(local.X, local.Y) - (place + (pivot * new Vector2(width, height)) + slide);
            across = across.Shift(shift.X);
            up = up.Shift(shift.Y);
            place += shift;
        }

        Put(place, new(width, height));
    }

    /// <summary>Takes a place that a row, column or grid decided; the corner is the lower left one, from the parent's pivot.</summary>
    internal void Put(Vector2 corner, Vector2 newSize)
    {
        size = newSize;
        Vector2 local = corner + (pivot * size) + slide;
        if (local != written || Transform.LocalPosition.X != local.X || Transform.LocalPosition.Y != local.Y)
        {
            written = local;
            Transform.LocalPosition = new(local, Transform.LocalPosition.Z);
        }
    }

    /// <summary>Moves the object aside from its place, without any new layout: how lists scroll.</summary>
    public void SlideTo(Vector2 by)
    {
        written += by - slide;
        slide = by;
        Transform.LocalPosition = new(written, Transform.LocalPosition.Z);
    }

    /// <summary>The size that the object would like to have in a row, column or grid.</summary>
    internal Vector2 Wanted(float widthLimit)
    {
        Vector2 content = fitWidth || fitHeight
            ? LayoutMeasure.Content(SceneObject, fitWidth || across.OwnLength == 0 ? widthLimit : across.OwnLength)
            : default;
        return new(fitWidth ? content.X : across.OwnLength, fitHeight ? content.Y : up.OwnLength);
    }

    private void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Changed();
        }
    }

    private void Changed()
    {
        if (SceneObject is not null)
        {
            System.LayoutChanged();
        }
    }
}
