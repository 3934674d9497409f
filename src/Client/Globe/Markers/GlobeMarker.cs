using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A round button that marks its place on a globe. <see cref="GlobeMarkers"/> finds room for it on the screen.</summary>
public sealed class GlobeMarker : Script
{
    private const float Pace = 4;

    public string Icon { get; set; } = "";

    public Skin Skin { get; set; } = Skin.Pearl;

    /// <summary>In units of the interface; it grows with its object.</summary>
    public float Size { get; set; } = 138;

    /// <summary>The share of that which the icon takes.</summary>
    public float IconShare { get; set; } = 0.74f;

    /// <summary>How far above its place it likes to be; a pointer leads down.</summary>
    public float Lift { get; set; }

    /// <summary>Only its icon shows, and touches go through it.</summary>
    public bool IsBare { get; set; }

    /// <summary>Share of its size by which it swells, to be noticed.</summary>
    public float Beat { get; set; }

    [NotAuthored]
    public Action? Clicked { get; set; }

    internal List<GlobeMarkerBadge> Badges { get; } = [];

    /// <summary>Where its place is seen.</summary>
    internal Vector2 Foot { get; set; }

    /// <summary>From there to its middle.</summary>
    internal Vector2 Offset { get; set; }

    /// <summary>As it is drawn now: 0 while there is no room for it.</summary>
    internal float Radius { get; set; }

    internal Vector2 Middle => Foot + Offset;

    internal void PaintPointer(Painter painter)
    {
        // It comes and goes with its marker.
        float length = Offset.Length() * MathF.Min(1, Radius * 2 / Size);
        if (IsBare || length < Radius)
        {
            return;
        }

        painter.Glow(Foot, Radius * 0.6f, Rgba.Hex(0x04142F, .55f), squash: 0.45f);
        using (painter.With(painter.Pose.Turn(Foot, float.RadiansToDegrees(MathF.Atan2(Offset.X, -Offset.Y)), 1)))
        {
            painter.Panel(new Area(Foot.X - 8, Foot.Y - length, 16, length), Skin.Flat(Skin.Outline) with { Radius = 8 });
            painter.Panel(new Area(Foot.X - 3.5f, Foot.Y - length, 7, length - 4.5f), Skin.Flat(Rgba.White) with { Radius = 3.5f });
        }
    }

    internal void Paint(Painter painter, bool isPressed)
    {
        // Icons are painted once for each size: the marker is drawn at its own and scaled.
        float radius = Size / 2;
        using Painter.PoseScope _ = painter.With(painter.Pose.Turn(Middle, 0, Radius / radius * Swell(painter, Beat)));
        float face = IsBare ? Middle.Y : Face.Paint(painter, Area.Disc(Middle, radius), Skin with { Radius = radius, LipHeight = 10 }, isPressed ? 1 : 0);
        painter.Icon(Icon, Middle with { Y = face }, Size * IconShare);
        foreach (GlobeMarkerBadge badge in Badges)
        {
            Vector2 place = Middle + (badge.Corner * radius * 0.72f);
            using (painter.With(painter.Pose.Turn(place, 0, Swell(painter, badge.Beat))))
            {
                painter.Disc(place, 31, badge.Skin with { LipHeight = 5 });
                painter.Icon(badge.Icon, place - new Vector2(0, 2), 48);
            }
        }
    }

    protected override void OnEnabled() => Engine.Part<GlobeMarkerList>().Markers.Add(this);

    protected override void OnDisabled()
    {
        Engine.Part<GlobeMarkerList>().Markers.Remove(this);
        Radius = 0;
    }

    private static float Swell(Painter painter, float beat) => 1 + (beat * MathF.Sin((float)(painter.Now % 1000) * Pace));
}

/// <summary>A small sign at the rim of the marker that its object belongs to.</summary>
public sealed class GlobeMarkerBadge : Script
{
    private GlobeMarker? marker;

    public string Icon { get; set; } = "";

    public Skin Skin { get; set; } = Skin.Pearl;

    /// <summary>1, -1 is the upper right.</summary>
    public Vector2 Corner { get; set; } = new(1, -1);

    /// <inheritdoc cref="GlobeMarker.Beat"/>
    public float Beat { get; set; }

    protected override void OnEnabled() => (marker = SceneObject.GetScriptInParents<GlobeMarker>())?.Badges.Add(this);

    protected override void OnDisabled() => marker?.Badges.Remove(this);
}
