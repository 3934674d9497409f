using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Fills a scene that has no light of its own with clear blue water.</summary>
public sealed class UnderWater : Script
{
    private const float Density = 0.0012f;

    private static readonly Vector3 Water = new(0, 0.4f, 0.7f);

    protected override void OnStart()
    {
        DrawingWorld world = Engine.Part<DrawingWorld>();
        world.Light = world.Light with { WaterMiddle = Water, Fog = new FogSetting { Curve = FogCurve.ExponentialSquared, Rate = Density } };
    }
}
