using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A chest on a page, out of the pictures of its box and its lid. Clips move its numbers.</summary>
public sealed class ChestPicture : Widget
{
    /// <summary>Up to here one sees the lid from above, from here on from below.</summary>
    private const float OnEdge = 0.4f;

    private const float GroundLine = 0.93f;
    private const float SeamLine = 0.56f;
    private const int Beams = 5;

    private static readonly Rgba Shine = Rgba.Hex(0xFFC24A);
    private static readonly Rgba Beam = Rgba.Hex(0xFFE9A0);

    private static readonly (Vector2 Place, float Phase)[] Glints = [(new(0.3f, 0.44f), 0), (new(0.53f, 0.36f), 0.37f), (new(0.7f, 0.46f), 0.71f)];

    public string Chest { get; set; } = "";

    /// <summary>0 shut, 1 wide open; a little more lets it swing.</summary>
    public float Lid { get; set; }

    /// <summary>How high it hangs above its ground, as a share of its size.</summary>
    public float Height { get; set; }

    /// <summary>Degrees, clockwise.</summary>
    public float Tilt { get; set; }

    /// <summary>Its height as a share of the usual one; its breadth makes up for it.</summary>
    public float Stretch { get; set; } = 1;

    protected override void Paint(Painter painter)
    {
        float size = MathF.Min(Bounds.Width, Bounds.Height);
        Vector2 corner = Bounds.Centre - new Vector2(size / 2);
        Vector2 At(float x, float y) => corner + (new Vector2(x, y) * size);
        PaintPose pose = Tilt == 0 ? painter.Pose : painter.Pose.Turn(At(0.5f, GroundLine), Tilt);
        pose = pose with { Origin = pose.Origin - (pose.Down * (Height * size)) };
        using Painter.PoseScope whole = painter.With(Squeezed(pose, At(0.5f, GroundLine), new Vector2(1 / MathF.Max(Stretch, 0.1f), Stretch)));
        if (Lid > OnEdge)
        {
            float open = (Lid - OnEdge) / (1 - OnEdge);
            painter.Glow(At(0.5f, 0.36f), size * 0.72f * open, Shine.Fade(0.55f), adds: true);
            using Painter.PoseScope raised = painter.With(Squeezed(painter.Pose, At(0.5f, SeamLine), new Vector2(1, open)));
            painter.Icon($"chest-{Chest}-back", Bounds.Centre, size);
        }
        else
        {
            painter.Icon($"chest-{Chest}-back", Bounds.Centre, size, alpha: 0); // it takes a while to paint
        }

        painter.Icon($"chest-{Chest}-box", Bounds.Centre, size);
        if (Lid <= OnEdge)
        {
            float shut = 1 - (Lid / OnEdge);
            Vector2 hinge = At(0.5f, SeamLine - (0.3f * (1 - shut)));
            using Painter.PoseScope lifted = painter.With(Lid == 0 ? painter.Pose : Squeezed(painter.Pose, hinge, new Vector2(1, MathF.Max(shut, 0.02f))));
            painter.Icon($"chest-{Chest}-lid", Bounds.Centre, size);
            return;
        }

        PaintBeams(painter, At(0.5f, SeamLine), size, (MathF.Min(1, Lid) - OnEdge) / (1 - OnEdge));

        float breath = 0.85f + (0.15f * (float)Math.Sin(Now * 2.6));
        painter.Glow(At(0.5f, 0.5f), size * 0.42f, Shine.Fade(0.3f * breath), adds: true, squash: 0.5f);
        foreach ((Vector2 place, float phase) in Glints)
        {
            float share = (float)(((Now * 0.55) + phase) % 1);
            float bright = MathF.Sin(MathF.PI * Math.Clamp(share * 2.5f, 0, 1));
            painter.Icon("spark", At(place.X, place.Y), size * 0.13f, new IconTweak(bright, Turn: share * 50, Zoom: 0.3f + (0.7f * bright), Adds: true));
        }
    }

    /// <summary>Light falls out of the open chest in slow beams.</summary>
    private void PaintBeams(Painter painter, Vector2 seam, float size, float open)
    {
        for (int i = 0; i < Beams; i++)
        {
            float lean = (i - ((Beams - 1) / 2f)) * 19;
            float bright = 0.5f + (0.5f * (float)Math.Sin((Now * 0.9) + (i * 2.4)));
            using Painter.PoseScope turned = painter.With(painter.Pose.Turn(seam, lean + (4 * (float)Math.Sin((Now * 0.5) + i))));
            painter.Glow(seam - new Vector2(0, size * 0.41f), size * 0.055f, Beam.Fade((0.16f + (0.2f * bright)) * open), adds: true, squash: 7.5f);
        }
    }

    private static PaintPose Squeezed(PaintPose pose, Vector2 about, Vector2 share)
    {
        (Vector2 across, Vector2 down) = (pose.Across * share.X, pose.Down * share.Y);
        return new PaintPose(pose.ToScreen(about) - (across * about.X) - (down * about.Y), across, down);
    }
}
