using System.Numerics;

namespace Vantor;

/// <summary>The soft shine around lamps. It flickers a little, follows the strength of lamp light, and is gone by day.</summary>
public sealed class LampHalos : SparkleRenderer
{
    /// <summary>In the space of this script's object.</summary>
    public List<BakedLamp> Lamps { get; } = [];

    public override void Collect(List<Sparkle> into, float time)
    {
        DrawingWorld world = Engine.Part<DrawingWorld>();
        float strength = world.SwitchedOff.HasFlag(LightParts.Lamps) ? 0 : Math.Clamp((world.Light.Lamps - LightSetting.Day.Lamps) * 1.7f, 0, 1);
        foreach (BakedLamp lamp in Lamps)
        {
            float flicker = 1 + (0.08f * MathF.Sin((time * 5) + (lamp.Position.X * 9)));
            Vector4 color = new(lamp.Color * 0.62f, 0.42f * strength * flicker);
            into.Add(new Sparkle(Transform.PointToWorld(lamp.Position), lamp.Reach * 1.25f * flicker, Color32.FromVector(color)));
        }
    }
}
