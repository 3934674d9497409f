namespace Vantor;

/// <summary>Lets a camera's picture step back behind those of later cameras: soft, darker, and sinking into the deep at its foot.</summary>
/// <remarks>The picture is drawn at half its size, which costs less than the softening does.</remarks>
public sealed class BackdropEffect : CameraEffect
{
    /// <summary>How far each point is spread, in thousandths of the picture's height.</summary>
    public float Softness { get; set; } = 3;

    /// <summary>No light of the picture grows beyond this, linear: the brighter, the more it is held back.</summary>
    public float Ceiling { get; set; } = 0.4f;

    /// <summary>Share by which all colours lean to that of the water.</summary>
    public float Wash { get; set; } = 0.4f;

    /// <summary>Up to this share of the height there is only the colour of the deep.</summary>
    public float Foot { get; set; }

    /// <summary>Share of the height over which the picture rises out of its foot.</summary>
    public float FootFade { get; set; } = 0.1f;
}
