namespace Vantor;

/// <summary>A bubble of sand whose tail points at something below it, or above. Words and pictures are its children.</summary>
public sealed class HintBubble : Widget
{
    /// <summary>Where the tail hangs, from the left edge.</summary>
    public float Tail { get; set; } = 120;

    public bool TailOnTop { get; set; }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        painter.Panel(area, Skin.Hint);
        if (TailOnTop)
        {
            painter.Icon("hint-tail", new(Tail, area.Top - 32), 84, new IconTweak(1, Turn: 180));
        }
        else
        {
            painter.Icon("hint-tail", new(Tail, area.Bottom + 38), 84);
        }
    }
}
