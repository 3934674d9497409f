using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Coloured beams that sweep through the water, and the spots that a mirror ball throws around itself.</summary>
public sealed class PartyLights : SparkleRenderer
{
    private static readonly Vector3[] Colors = [new(1, 0.35f, 0.7f), new(0.25f, 0.9f, 1), new(1, 0.8f, 0.3f), new(0.6f, 0.4f, 1)];

    public int Beams { get; set; } = 6;

    /// <summary>Degrees to each side of the object's upward axis over which the beams stand.</summary>
    public float Spread { get; set; } = 50;

    /// <summary>Of a beam, at its far end.</summary>
    public float Width { get; set; } = 9;

    public float Strength { get; set; } = 0.3f;

    public int Spots { get; set; }

    public override void Collect(List<Sparkle> into, float time)
    {
        float bars = time / (PartyStage.Beat * 4);
        for (int i = 0; i < Beams; i++)
        {
            float angle = float.DegreesToRadians(Spread) * ((2f * (i + 0.5f) / Beams) - 1 + (0.45f * MathF.Sin((bars * MathF.PI) + (i * 2.1f))));
            Vector3 way = Transform.DirectionToWorld(new Vector3(MathF.Sin(angle), MathF.Cos(angle), 0)) * Reach;
            float pulse = 0.75f + (0.25f * MathF.Cos((bars * 4 * MathF.Tau) + (i * MathF.PI)));

            // A bright core near the lamp within a wide, faint shine makes a cone.
            into.Add(new Sparkle(Transform.Position + (way * 0.5f), Width, ColorOf(i, Strength * pulse), (int)SparkleShape.Streak, Along: way));
            into.Add(new Sparkle(Transform.Position + (way * 0.22f), Width * 0.4f, ColorOf(i, Strength * pulse), (int)SparkleShape.Streak, Along: way * 0.5f));
        }

        for (int i = 0; i < Spots; i++)
        {
            (float sin, float cos) = MathF.SinCos((SteadyChance.At(i, 1) * MathF.Tau) - (time * 0.35f));
            float along = SteadyChance.At(i, 2);
            Vector3 place = Transform.Position + (Transform.DirectionToWorld(new Vector3(sin * 0.42f, along * 0.9f, cos * 0.3f)) * Reach);
            float twinkle = 0.5f + (0.5f * MathF.Sin((time * 3) + i));
            into.Add(new Sparkle(place, 0.6f + (0.9f * SteadyChance.At(i, 3)), ColorOf(i, 0.2f + (0.5f * twinkle)), (int)SparkleShape.Mote));
        }
    }

    protected override void OnCreated() => SharedMaterial = new Material(Shaders.Sparkle);

    private static Color32 ColorOf(int number, float strength) => Color32.FromVector(new Vector4(Colors[number % Colors.Length], strength));
}
