using System.Numerics;

namespace Vantor;

/// <summary>Dust that drifts slowly upwards: it makes water visible.</summary>
public sealed class Motes : SparkleRenderer
{
    public int Count { get; set; } = 90;

    /// <summary>The box around the object that they fill.</summary>
    public Vector3 Space { get; set; } = new(15, 24, 14);

    public override void Collect(List<Sparkle> into, float time)
    {
        Vector3 corner = Transform.Position - (Space / 2);
        for (int i = 0; i < Count; i++)
        {
            Vector3 share = new(SteadyChance.At(i, 1), SteadyChance.At(i, 2), SteadyChance.At(i, 4));
            Vector3 place = share * Space;
            place.Y = (place.Y + (time * (0.05f + (0.1f * SteadyChance.At(i, 3))))) % Space.Y;
            place.X += 0.3f * MathF.Sin((time * 0.4f) + i);
            float size = 0.03f + (0.05f * SteadyChance.At(i, 5));
            float strength = 0.28f + (0.3f * SteadyChance.At(i, 6));
            into.Add(new Sparkle(corner + place, size, Color32.FromVector(new Vector4(0.7f, 0.95f, 1, strength)), (int)SparkleShape.Mote));
        }
    }
}
