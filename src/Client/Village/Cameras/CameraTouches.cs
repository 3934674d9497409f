using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>What all cameras in the player's hand read from the fingers.</summary>
internal static class CameraTouches
{
    /// <summary>Gains of drags are tuned for a screen of this height.</summary>
    private const float TunedHeight = 1136;

    /// <summary>A touch's way in this frame, as if touches were read as often as frames pass.</summary>
    public static Vector2 FixedTouchDelta(GameEngine engine, Touch touch)
    {
        float ratio = engine.Time.FrameTime / touch.DeltaTime;
        return touch.Delta * (ratio == 0 || !float.IsFinite(ratio) ? 1 : ratio);
    }

    /// <summary>Pixels by which two fingers have parted in this frame; 0 with more or fewer fingers.</summary>
    public static float Spread(GameEngine engine)
    {
        if (engine.Input.Touches is not [{ } first, { } second])
        {
            return 0;
        }

        Vector2 now = first.Position - second.Position;
        return now.Length() - (now - FixedTouchDelta(engine, first) + FixedTouchDelta(engine, second)).Length();
    }

    /// <summary>The only finger's way, the same on screens of any height, times the frame's seconds; zero unless exactly one is down.</summary>
    public static Vector2 Drag(GameEngine engine) => engine.Input.Touches is [{ } touch]
        ? FixedTouchDelta(engine, touch) * (engine.Platform.Window.Height is > 0 and var height ? TunedHeight / height : 1) * engine.Time.FrameTime
        : Vector2.Zero;

    /// <summary>One finger is down, and neither a page nor a building has it.</summary>
    public static bool IsFree(Base camera) => camera.Engine.Input is { Touches.Count: 1, IsOverUi: false }
        && camera.PutBuilding is not ({ Dragging: true } or { Decorating: true });
}
