using System.Numerics;

namespace Vantor;

/// <summary>A place on a path, in the space of the path's object.</summary>
/// <param name="At">Where.</param>
/// <param name="Turn">Degrees; what is moved turns from one to the next.</param>
/// <param name="FieldOfView">For cameras; 0 leaves theirs alone.</param>
[Authored]
public sealed record PathPoint(Vector3 At, Vector3 Turn = default, float FieldOfView = 0);
