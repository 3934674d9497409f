namespace Vantor;

/// <summary>Changes the halos around bright parts, which every picture has, for one camera.</summary>
public sealed class BloomEffect : CameraEffect
{
    /// <summary>Multiplies the strength that the light setting gives.</summary>
    public float Intensity { get; set; } = 1;

    /// <summary>Brightness, linear, from which on things get a halo.</summary>
    public float Threshold { get; set; } = 0.8f;
}
