using System.Numerics;

namespace Vantor;

/// <summary>
/// Fills the rectangle of the <see cref="IconView"/> beside it with the picture and its mirror images: ornaments and frames
/// need only a half or a quarter drawn. A picture that fills up is shown as it is.
/// </summary>
public sealed class MirrorImage : Script
{
    public enum MirrorType
    {
        /// <summary>The picture on the left, its mirror image on the right.</summary>
        Horizontal,

        /// <summary>The picture above, its mirror image below.</summary>
        Vertical,

        /// <summary>The picture at the upper left, mirrored into all corners.</summary>
        Quarter,
    }

    public MirrorType mirrorType { get; set; } = MirrorType.Quarter;

    private Vector2 Copies => new(mirrorType == MirrorType.Vertical ? 1 : 2, mirrorType == MirrorType.Horizontal ? 1 : 2);

    /// <summary>Makes the rectangle so large that each copy has the picture's own size.</summary>
    public void SetNativeSize()
    {
        if (SceneObject.GetScript<IconView>() is { } view)
        {
            Vector2 size = Copies * (view.Picture is { } picture ? new Vector2(picture.Width, picture.Height) : view.Measure(0));
            (view.Placement.Width, view.Placement.Height) = (size.X, size.Y);
        }
    }

    /// <summary>Draws the upper left part of a rectangle, and again across the lines through its middle.</summary>
    internal void Paint(Painter painter, Area whole, Action<Painter, Area> paintPart)
    {
        Vector2 copies = Copies;
        Area part = whole with { Width = whole.Width / copies.X, Height = whole.Height / copies.Y };
        PaintPose pose = painter.Pose;
        for (int row = 0; row < copies.Y; row++)
        {
            for (int column = 0; column < copies.X; column++)
            {
                Vector2 origin = pose.ToScreen(2 * whole.Centre * new Vector2(column, row));
                using (painter.With(new PaintPose(origin, pose.Across * (1 - (2 * column)), pose.Down * (1 - (2 * row)))))
                {
                    paintPart(painter, part);
                }
            }
        }
    }

    protected override void OnEnabled() => SceneObject.GetScript<IconView>()?.Mirror = this;

    protected override void OnDisabled() => SceneObject.GetScript<IconView>()?.Mirror = null;
}
