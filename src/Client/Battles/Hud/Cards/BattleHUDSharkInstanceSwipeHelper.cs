using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A card that can be tapped, or thrown into the battle by a quick movement upwards that leaves it.</summary>
public sealed class BattleHUDSharkInstanceSwipeHelper : Widget, IPointerDown, IPointerUp, IPointerExit, IPointerClick
{
    private Vector2 pressDownPosition;
    private double pressDownTime;
    private bool pressDown;

    public BattleHUDSharkInstanceSwipeHelper() => TakesTouches = true;

    /// <summary>Seconds from the touch to leaving the card.</summary>
    public float InputTimeLimit { get; set; } = 0.3f;

    /// <summary>The first whole degree from straight up that counts, and how many do.</summary>
    public Vector2 InputAngleRange { get; set; } = new(0, 45);

    [NotAuthored]
    public Action? OnSwipeTrigger { get; set; }

    void IPointerDown.OnPointerDown(PointerEvent e) => (pressDownPosition, pressDownTime, pressDown) = (e.Position, Now, true);

    void IPointerUp.OnPointerUp(PointerEvent e) => pressDown = false;

    void IPointerClick.OnPointerClick(PointerEvent e) => OnSwipeTrigger?.Invoke();

    void IPointerExit.OnPointerExit(PointerEvent e)
    {
        int beyondFirst = (int)AngleFromUp(e.Position - pressDownPosition) - (int)InputAngleRange.X;
        if (pressDown && Now - pressDownTime < InputTimeLimit && beyondFirst >= 0 && beyondFirst < (int)InputAngleRange.Y)
        {
            pressDown = false;
            OnSwipeTrigger?.Invoke();
        }
    }

    private static float AngleFromUp(Vector2 way) => MathF.Abs(MathF.Atan2(way.X, way.Y)) * 180 / MathF.PI;
}
