namespace Vantor;

/// <summary>A bubble of sand whose tail points at something below it. Words and pictures are its children.</summary>
public sealed class HintBubble : Widget
{
    /// <summary>Where the tail hangs, from the left edge.</summary>
    public float Tail { get; set; } = 120;

    protected internal override void Paint(Painter painter)
    {
        Area area = Bounds;
        painter.Panel(area, Skin.Hint);
        painter.Icon("hint-tail", new(Tail, area.Bottom + 38), 84);
    }
}
