/*
 * Fits its rectangle to the pop-up canvas again in each late update, and waits while there is
 * none.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Makes its rectangle as large as the canvas of the pop-ups, or as wide while it keeps its shape.</summary>
public sealed class AutoFillScreen : Base
{
    private Vector2 original;

    public enum eMode
    {
        FULL_STRETCH,
        HORIZONTAL_STRETCH,
    }

    public eMode Mode { get; set; }

    protected override void OnStart()
    {
        // Kept before the first fit overwrites the size.
        original = SceneObject.GetScript<Placement>()!.Size;
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        if (PageManager?.PopUpCanvas?.SceneObject.GetScript<Placement>() is not { } canvas)
        {
            return;
        }

        Placement place = SceneObject.GetScript<Placement>()!;
        Vector2 size = canvas.Size;
        // An original width of 0 has no ratio and gets the full height; 200 by 100 on a canvas
        // 1000 wide becomes 1000 by 500.
        bool keepsShape = Mode == eMode.HORIZONTAL_STRETCH && original.X > 0;
        (place.Width, place.Height) = (size.X, keepsShape ? original.Y / original.X * size.X : size.Y);
        Transform.Position = canvas.Transform.Position with { Z = Transform.Position.Z };
    }
}
