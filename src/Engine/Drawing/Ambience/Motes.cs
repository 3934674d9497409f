using System.Numerics;

namespace Vantor;

/// <summary>Dust that drifts slowly upwards: it makes water visible.</summary>
public sealed class Motes : SparkleRenderer
{
    public int Count { get; set; } = 90;

    /// <summary>The box around the object that they fill.</summary>
    public Vector3 Space { get; set; } = new(15, 24, 14);

    /// <summary>Diameter of the smallest; large ones are nearly three times as wide. They drift in the same measure.</summary>
    public float Size { get; set; } = 0.03f;

    public override void Collect(List<Sparkle> into, float time)
    {
        Vector3 corner = Transform.Position - (Space / 2);
        float measure = Size / 0.03f;
        for (int i = 0; i < Count; i++)
        {
            Vector3 share = new(SteadyChance.At(i, 1), SteadyChance.At(i, 2), SteadyChance.At(i, 4));
            Vector3 place = share * Space;
            place.Y = (place.Y + (time * measure * (0.05f + (0.1f * SteadyChance.At(i, 3))))) % Space.Y;
            place.X += 0.3f * measure * MathF.Sin((time * 0.4f) + i);
            float size = Size + (0.05f * measure * SteadyChance.At(i, 5));
            float strength = 0.28f + (0.3f * SteadyChance.At(i, 6));
            into.Add(new Sparkle(corner + place, size, Color32.FromVector(new Vector4(0.7f, 0.95f, 1, strength)), (int)SparkleShape.Mote));
        }
    }
}
