using Vantor;

namespace ZOLT;

/// <summary>What lies pressed into a page's sand below a short list. A list that needs the room keeps clean ground.</summary>
public sealed class SandFloor : Widget
{
    private const float StarRoom = 240;
    private const float BonesRoom = 372;

    protected override void Paint(Painter painter)
    {
        float room = Room(SceneObject);
        if (float.IsInfinity(room))
        {
            return;
        }

        if (room >= BonesRoom)
        {
            painter.Icon("print-bones", new(Bounds.Centre.X - 96, Bounds.Bottom - 186), 600, new IconTweak(Turn: -8));
        }

        if (room >= StarRoom)
        {
            painter.Icon("print-star", new(Bounds.Right - 186, Bounds.Bottom - 102), 156);
        }
    }

    /// <summary>What the longest list leaves free; infinite where no list stands.</summary>
    private static float Room(SceneObject place)
    {
        float least = float.PositiveInfinity;
        foreach (SceneObject child in place.Children)
        {
            if (child.IsActive)
            {
                least = MathF.Min(least, child.GetScript<ScrollArea>() is { Content: { } rows } list ? list.Placement.Size.Y - rows.Size.Y : Room(child));
            }
        }

        return least;
    }
}
