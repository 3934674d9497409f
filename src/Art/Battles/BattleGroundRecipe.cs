using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A place where sharks fight, seen from one side: a round of sand with whatever stands around it.</summary>
public sealed class BattleGroundRecipe : DataAsset
{
    /// <summary>Colours of the sand in the middle and far away.</summary>
    public Color32 Sand { get; set; } = new(0x7a, 0x6a, 0x98);

    public Color32 FarSand { get; set; } = new(0x4a, 0x42, 0x88);

    /// <summary>What stands there, in any order.</summary>
    public List<GroundPart> Parts { get; set; } = [];

    /// <summary>Points to the sun, as baked into the shadows.</summary>
    public Vector3 TowardsSun { get; set; } = new(0.1f, 0.95f, 0.25f);
}

/// <summary>Something that stands on a battle ground.</summary>
[Authored]
public abstract record GroundPart
{
    /// <summary>Degrees to both sides of the middle that stay free, such as those before a gate.</summary>
    public float Clear { get; init; }

    internal abstract void Draw(GroundSketch sketch);
}
