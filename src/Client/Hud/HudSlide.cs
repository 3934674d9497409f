using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets a part of the heads-up display slide out over the edge of the screen and back.</summary>
public sealed class HudSlide : Script
{
    private const float Seconds = 0.28f;

    private float shown = 1;
    private float wanted = 1;
    private Vector2? home;

    /// <summary>Where it goes, in units of the interface; y up.</summary>
    public Vector2 Away { get; set; }

    public bool Visible
    {
        get => wanted > 0;
        set => wanted = value ? 1 : 0;
    }

    /// <summary>How far it is from where it belongs, in pixels of the screen.</summary>
    public Vector2 Distance =>
        (SceneObject.Parent!.Transform.PointToWorld(new(Offset, 0)) - SceneObject.Parent.Transform.PointToWorld(Vector3.Zero)).AsVector2();

    private Vector2 Offset => Away * (1 - Easing.CubicOut.At(shown));

    /// <summary>Goes where it belongs without a way.</summary>
    public void Jump()
    {
        shown = wanted;
        Place();
    }

    protected override void OnUpdate()
    {
        if (shown != wanted)
        {
            shown = Blend.Towards(shown, wanted, Engine.Time.RealFrameTime / Seconds);
            Place();
        }
    }

    private void Place()
    {
        Placement place = SceneObject.GetScript<Placement>()!;
        home ??= place.OffsetLow;
        Vector2 size = place.OffsetHigh - place.OffsetLow;
        Vector2 low = home.Value + Offset;
        (place.OffsetLow, place.OffsetHigh) = (low, low + size);
        SceneObject.GetScript<CanvasGroup>()?.Alpha = MathF.Ceiling(shown); // beyond the edge there is nothing to draw
    }
}
