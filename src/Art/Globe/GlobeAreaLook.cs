using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Colours of a part of the sea on a globe, as on a screen.</summary>
[Authored]
public sealed class GlobeAreaLook
{
    /// <summary>Where it meets the open sea.</summary>
    public Vector3 Water { get; set; }

    public Vector3 Shallow { get; set; }

    public Vector3 Shore { get; set; }

    /// <summary>How much the water shines by itself, 0 to 1.</summary>
    public float Glow { get; set; }
}
