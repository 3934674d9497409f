using System.Numerics;

namespace Vantor;

/// <summary>The round that a small fish swims for ever: a flat eight around a middle.</summary>
/// <param name="Phase">Where on the round it is at the beginning, 0 to 2π.</param>
/// <param name="Speed">Rounds in 2π seconds; a negative one swims the other way.</param>
public readonly record struct SwimRound(Vector3 Center, float Radius, float Phase, float Speed);
