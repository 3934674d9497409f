using System.Numerics;

namespace ZOLT.Art.Sharks;

/// <summary>A skin's colours, ready to be mixed.</summary>
internal sealed class SkinPalette(SkinForm skin)
{
    public Vector3 Back { get; } = Tone.Hex(skin.Back);

    public Vector3 Flank { get; } = Tone.Hex(skin.Flank);

    public Vector3 Belly { get; } = Tone.Hex(skin.Belly);

    public Vector3 Marks { get; } = Tone.Hex(skin.Marks);

    public Vector3 Accent { get; } = Tone.Hex(skin.Accent);

    public Vector3 Tips { get; } = Tone.Hex(skin.Tips);
}

/// <summary>A place on the skin, as patterns see it.</summary>
/// <param name="Along">From the nose to the tail, in body lengths; fins go on where they stand.</param>
/// <param name="Arc">Way around from the middle of the back; on fins below 0.</param>
/// <param name="Height">0 on the back, 1 on the belly.</param>
/// <param name="Noise">Soft chance, about -0.5 to 0.5.</param>
internal readonly record struct SkinSpot(float Along, float Arc, float Height, bool IsFin, float Noise);

/// <summary>What a place is painted with.</summary>
internal struct SkinPaint
{
    public Vector3 Color;

    /// <summary>0 is skin, 1 shines by itself.</summary>
    public float Glow;

    public void Lay(Vector3 color, float share) => Color = Tone.Mix(Color, color, share);

    /// <summary>Lays a colour that also shines.</summary>
    public void Light(Vector3 color, float share)
    {
        Lay(color, share);
        Glow = MathF.Max(Glow, Math.Clamp(share, 0, 1));
    }
}
