namespace Vantor;

/// <summary>One direction of a placement: from an anchor and offset to another, both counted from the lower or left edge.</summary>
internal readonly record struct AxisPlacement(float AnchorLow, float AnchorHigh, float OffsetLow, float OffsetHigh)
{
    public static readonly AxisPlacement Filling = new(0, 1, 0, 0) { IsNamed = true };

    /// <summary>The same line, held by its anchors alone.</summary>
    public AxisPlacement Unnamed => new(AnchorLow, AnchorHigh, OffsetLow, OffsetHigh);

    /// <summary>Set while anchors follow from named edges; setting anchors or offsets themselves ends that.</summary>
    public bool IsNamed { get; init; }

    public float? Near { get; init; }

    public float? Far { get; init; }

    public float? OwnSize { get; init; }

    public float? Centre { get; init; }

    /// <summary>The length without any parent.</summary>
    public float OwnLength => OffsetHigh - OffsetLow;

    public AxisPlacement WithNear(float? value) => value == Near ? this : Name(this with { Near = value });

    public AxisPlacement WithFar(float? value) => value == Far ? this : Name(this with { Far = value });

    public AxisPlacement WithCentre(float? value) => value == Centre ? this : Name(this with { Centre = value });

    /// <summary>Another length: named edges stay where they are, plain anchors keep the pivot in place.</summary>
    public AxisPlacement WithLength(float? value, float pivot)
    {
        if (value == OwnSize)
        {
            return this;
        }

        if (IsNamed || value is not { } length)
        {
            return Name(this with { OwnSize = value });
        }

        float at = OffsetLow + (OwnLength * pivot);
        return this with { OffsetLow = at - (length * pivot), OffsetHigh = at + (length * (1 - pivot)) };
    }

    public AxisPlacement Shift(float by) => this with
    {
        OffsetLow = OffsetLow + by,
        OffsetHigh = OffsetHigh + by,
        Near = Near + by,
        Far = Far - by,
        Centre = Centre + by,
    };

    public float Length(float parent) => ((AnchorHigh - AnchorLow) * parent) + OwnLength;

    /// <summary>Where the object begins and how long it is; content of its own length grows round the pivot or from the named edge.</summary>
    public (float Start, float Length) Resolve(float parent, float? content, float pivot)
    {
        float start = (AnchorLow * parent) + OffsetLow;
        float length = Length(parent);
        if (content is not { } own)
        {
            return (start, length);
        }

        float held = !IsNamed ? pivot : Near is not null ? 0 : Far is not null ? 1 : .5f;
        return (start + ((length - own) * held), own);
    }

    private static AxisPlacement Name(AxisPlacement axis)
    {
        float length = axis.OwnSize ?? 0;
        var (anchorLow, anchorHigh, low, high) = axis switch
        {
            { Near: { } near, Far: { } far } => (0f, 1f, near, -far),
            { Near: { } near, OwnSize: null } => (0, 1, near, 0),
            { Near: { } near } => (0, 0, near, near + length),
            { Far: { } far, OwnSize: null } => (0, 1, 0, -far),
            { Far: { } far } => (1, 1, -far - length, -far),
            { OwnSize: null, Centre: null } => (0, 1, 0, 0),
            _ => (.5f, .5f, (axis.Centre ?? 0) - (length / 2), (axis.Centre ?? 0) + (length / 2)),
        };
        return axis with { AnchorLow = anchorLow, AnchorHigh = anchorHigh, OffsetLow = low, OffsetHigh = high, IsNamed = true };
    }
}
