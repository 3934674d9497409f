using System.Numerics;

namespace Vantor;

/// <summary>A little picture that faces the camera.</summary>
/// <param name="Size">Width and height in world units.</param>
/// <param name="Color">Multiplies the picture; alpha is its strength.</param>
/// <param name="Cell">
/// Which cell of the material's picture it shows, row by row; without a picture one of <see cref="SparkleShape"/>.
/// </param>
/// <param name="Along">When not zero, the picture is drawn out along this line instead, as long as the line.</param>
public readonly record struct Sparkle(Vector3 Position, float Size, Color32 Color, int Cell = 0, Vector3 Along = default);

/// <summary>The built-in pictures of sparkles.</summary>
public enum SparkleShape
{
    /// <summary>Brightest in the middle: halos of lamps.</summary>
    Glow,

    Bubble,

    /// <summary>A soft disc: drifting motes.</summary>
    Mote,

    /// <summary>A line that fades to its ends.</summary>
    Streak,
}
