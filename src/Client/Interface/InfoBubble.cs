using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Puts a bubble above or below something on the screen, so that its tail points there and nothing leaves the page.</summary>
public sealed class InfoBubble : Script
{
    private const float Margin = 36;
    private const float TailLength = 78;
    private const float TailRoom = 84;

    /// <param name="point">Pixels of the screen from the lower left.</param>
    public void PointAt(Vector2 point)
    {
        Placement bubble = SceneObject.GetScript<Placement>()!;
        Placement page = SceneObject.Parent!.GetScript<Placement>()!;
        Vector2 target = Engine.Part<CanvasSystem>().ToWidget(page, point);
        Vector2 size = bubble.Size;
        HintBubble shape = SceneObject.GetScript<HintBubble>()!;
        shape.TailOnTop |= target.Y - size.Y - TailLength < Margin;
        Vector2 corner = new(target.X - (size.X / 2), shape.TailOnTop ? target.Y + TailLength : target.Y - size.Y - TailLength);
        corner = Vector2.Clamp(corner, new(Margin), Vector2.Max(new(Margin), page.Size - size - new Vector2(Margin)));
        (bubble.Left, bubble.Top) = (corner.X, corner.Y);
        shape.Tail = Math.Clamp(target.X - corner.X, TailRoom, MathF.Max(TailRoom, size.X - TailRoom));
    }
}
