namespace ZOLT.Art.Sharks;

/// <summary>How finely a model is built.</summary>
/// <param name="Nose">Rings before the mouth; the others follow along the body.</param>
/// <param name="Upper">Faces from the back down to the lips, on each side.</param>
/// <param name="Lower">Faces from there to the belly.</param>
/// <param name="FinAlong">Faces from a fin's root to its tip.</param>
/// <param name="Eye">Sides of the eyeballs.</param>
/// <param name="Tooth">Sides of a tooth; 0 leaves the teeth out.</param>
internal sealed record SharkDetail(
    int Nose, int Mouth, int Trunk, int Upper, int Lower, int FinAlong, int FinAcross, int Eye, int Tooth, int Teeth, int SkinSize)
{
    public static readonly SharkDetail Stage = new(8, 16, 34, 14, 8, 13, 7, 16, 5, 99, 1024);

    public static readonly SharkDetail Village = new(3, 5, 10, 6, 3, 5, 2, 8, 3, 5, 512);

    public static readonly SharkDetail Crowd = new(2, 2, 6, 3, 2, 2, 1, 5, 0, 0, 128);

    /// <summary>Tongue, gums and a second row of teeth are seen from close up alone.</summary>
    public bool IsFine => this == Stage;

    public static SharkDetail Of(SharkQuality quality) => quality switch
    {
        SharkQuality.High => Stage,
        SharkQuality.Mid => Village,
        SharkQuality.Low => Crowd,
        _ => throw new ArgumentOutOfRangeException(nameof(quality)),
    };
}

/// <summary>High for stages and pages, middle for the village, low for crowds.</summary>
public enum SharkQuality
{
    High,
    Mid,
    Low,
}
