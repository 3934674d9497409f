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
    public static readonly SharkDetail Stage = new(9, 18, 38, 16, 9, 14, 7, 18, 5, 99, 1024);

    /// <summary>For pictures of a few hundred pixels.</summary>
    public static readonly SharkDetail Portrait = new(6, 12, 22, 11, 6, 10, 5, 14, 4, 99, 512);

    public static readonly SharkDetail Village = new(3, 6, 13, 7, 4, 6, 2, 9, 3, 5, 512);

    public static readonly SharkDetail Crowd = new(2, 2, 8, 4, 2, 3, 1, 6, 0, 0, 128);

    /// <summary>Tongue, gums and a second row of teeth are seen from close up alone.</summary>
    public bool IsFine => Tooth > 3;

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
