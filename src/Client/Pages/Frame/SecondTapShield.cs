using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lies where a finger has just left a page, so that the second tap of a double tap doesn't reach what has come to light there.</summary>
public sealed class SecondTapShield : Widget
{
    private const float Seconds = .35f;
    private const float Reach = 75;

    private Vector2 place;
    private float age;

    public SecondTapShield() => TakesTouches = true;

    protected override void OnCreated()
    {
        base.OnCreated();
        place = Engine.Part<CanvasSystem>().ToWidget(Placement, Engine.Input.Pointer);
    }

    protected override void OnUpdate()
    {
        age += Engine.Time.RealFrameTime;
        if (age >= Seconds)
        {
            SceneObject.Destroy();
        }
    }

    protected override bool Hits(Vector2 point) => Vector2.Distance(point, place) < Reach;
}
