using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Whoever runs into an obstacle swims away from it for a while, whatever it was about.</summary>
internal sealed class ObstacleTurn(float seconds)
{
    private float left;

    /// <summary>Level, and of length one.</summary>
    public Vector3 Way { get; private set; }

    public bool IsOn => left > 0;

    /// <returns>False when the other is no obstacle, or a turn is under way.</returns>
    public bool Begin(Transform body, Collider other)
    {
        if (IsOn || other.SceneObject.Tag != VillageObstacle.Tag)
        {
            return false;
        }

        Vector3 apart = (body.Position - other.Transform.Position) with { Y = 0 };
        Way = apart == Vector3.Zero ? -body.Forward : Vector3.Normalize(apart);
        left = seconds;
        return true;
    }

    /// <returns>Whether the turn is over with this step.</returns>
    public bool Pass(float time) => IsOn && (left -= time) <= 0;
}
