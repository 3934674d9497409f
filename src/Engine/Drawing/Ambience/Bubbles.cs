using System.Numerics;

namespace Vantor;

/// <summary>Bubbles that rise in thin columns from a few places and vanish at the top.</summary>
public sealed class Bubbles : SparkleRenderer
{
    /// <summary>Where columns begin, in the space of this script's object.</summary>
    public List<Vector3> Springs { get; } = [];

    public int PerSpring { get; set; } = 6;

    /// <summary>How far they rise.</summary>
    public float Rise { get; set; } = 8;

    /// <summary>Diameter of a small one; large ones are nearly three times as wide.</summary>
    public float Size { get; set; } = 0.1f;

    public override void Collect(List<Sparkle> into, float time)
    {
        for (int i = 0; i < Springs.Count * PerSpring; i++)
        {
            float way = (SteadyChance.At(i, 13) + (time * 7.2f * Size / Rise)) % 1;
            Vector3 wobble = new((0.25f * MathF.Sin((time * 1.3f) + i)) + (0.35f * (SteadyChance.At(i, 14) - 0.5f)), 0, 0);
            float size = Size * (1 + (1.6f * SteadyChance.At(i, 15) * (0.6f + (0.6f * way))));
            float strength = 0.85f * MathF.Min(way / 0.1f, 1) * MathF.Min((1 - way) / 0.2f, 1);
            Vector3 place = Transform.PointToWorld(Springs[i / PerSpring]) + (wobble * (Size * 10)) + new Vector3(0, way * Rise, 0);
            into.Add(new Sparkle(place, size, Color32.FromVector(new Vector4(0.8f, 0.97f, 1, strength)), (int)SparkleShape.Bubble));
        }
    }
}
