using System.Numerics;

namespace ZOLT.Art;

/// <summary>
/// A building while it is drawn: in cells, standing on y = 0 with its front towards the viewer, its footprint around x = 0.
/// </summary>
internal sealed class BuildingSketch
{
    /// <summary>What never moves by itself.</summary>
    public ShapePen Body { get; } = new(5);

    public List<BuildingPart> Parts { get; } = [];

    /// <summary>Where bubbles rise.</summary>
    public List<Vector3> Vents { get; } = [];

    /// <summary>Begins a part that moves around its own middle.</summary>
    public ShapePen Part(string name, PartMotion motion, Vector3 place, float phase = 0)
    {
        BuildingPart part = new(name, motion, place, phase, new ShapePen(Parts.Count + 2));
        Parts.Add(part);
        return part.Pen;
    }
}

/// <summary>How a part of a building moves for ever.</summary>
public enum PartMotion
{
    /// <summary>Swells and sinks like something asleep.</summary>
    Breathe,

    /// <summary>Licks upwards.</summary>
    Flicker,

    /// <summary>Turns around the upright axis.</summary>
    Spin,

    /// <summary>Turns like a wheel that faces the viewer.</summary>
    Whirl,

    /// <summary>Hangs and swings to both sides.</summary>
    Swing,

    /// <summary>Floats up and down.</summary>
    Bob,
}

/// <param name="Place">Its middle, as seen in the building.</param>
/// <param name="Phase">Keeps neighbours from moving as one.</param>
internal sealed record BuildingPart(string Name, PartMotion Motion, Vector3 Place, float Phase, ShapePen Pen);
