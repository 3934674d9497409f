namespace Vantor;

/// <summary>Makes the whole picture soft.</summary>
public sealed class BlurEffect : CameraEffect
{
    /// <summary>How often the picture is halved before it is blurred: more blur for less work.</summary>
    public int Downsampling { get; set; } = 1;

    public int Iterations { get; set; } = 2;

    /// <summary>Pixels that each iteration reaches.</summary>
    public float Size { get; set; } = 3;
}
