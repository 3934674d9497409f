using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets a card be thrown into the battle: by a quick movement upwards that begins anywhere on it, its buttons too, and leaves it.</summary>
public sealed class BattleHUDSharkInstanceSwipeHelper : Script, IPointerExit
{
    /// <summary>Seconds from the touch to leaving the card.</summary>
    public float InputTimeLimit { get; set; } = 0.3f;

    /// <summary>The first whole degree from straight up that counts, and how many do.</summary>
    public Vector2 InputAngleRange { get; set; } = new(0, 45);

    [NotAuthored]
    public Action? OnSwipeTrigger { get; set; }

    void IPointerExit.OnPointerExit(PointerEvent e)
    {
        // A mouse that only passes over the card has no way since its touch.
        Vector2 way = e.Position - e.Touch.Start;
        int beyondFirst = (int)AngleFromUp(way) - (int)InputAngleRange.X;
        if (way != Vector2.Zero && Engine.Time.RealNow - e.Touch.StartTime < InputTimeLimit && beyondFirst >= 0 && beyondFirst < (int)InputAngleRange.Y
            && Engine.Part<CanvasSystem>().WidgetAt(e.Touch.Start)?.GetScriptInParents<BattleHUDSharkInstanceSwipeHelper>() == this)
        {
            OnSwipeTrigger?.Invoke();
        }
    }

    private static float AngleFromUp(Vector2 way) => MathF.Abs(MathF.Atan2(way.X, way.Y)) * 180 / MathF.PI;
}
