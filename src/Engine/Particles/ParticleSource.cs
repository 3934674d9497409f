using System.Numerics;

namespace Vantor;

/// <summary>Where and in which directions particles come out.</summary>
[Authored]
public sealed class ParticleSource
{
    /// <summary>Half the sides of a box, or the radii of a ball.</summary>
    public Vector3 Reach { get; set; }

    public bool IsBall { get; set; }

    /// <summary>Particles leave along this way, or away from the middle when it is zero.</summary>
    public Vector3 Way { get; set; } = Vector3.UnitY;

    /// <summary>Degrees by which they stray from it.</summary>
    public float Stray { get; set; }

    public (Vector3 Position, Vector3 Direction) Pick(SceneRandom random)
    {
        Vector3 place = Reach * (IsBall ? random.InBall : new Vector3(random.Range(-1f, 1f), random.Range(-1f, 1f), random.Range(-1f, 1f)));
        Vector3 way = Way != Vector3.Zero ? Way : place != Vector3.Zero ? place : random.InBall + new Vector3(0, 1e-6f, 0);
        way = Vector3.Normalize(way);
        if (Stray > 0)
        {
            Vector3 aside = Vector3.Cross(way, random.InBall + new Vector3(1e-6f, 0, 0));
            way = aside.LengthSquared() < 1e-12f
                ? way
                : Vector3.Transform(way, Quaternion.CreateFromAxisAngle(Vector3.Normalize(aside), random.Range(0, Stray) * MathF.PI / 180));
        }

        return (place, way);
    }
}
