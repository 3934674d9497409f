namespace ZOLT;

/// <summary>How a camera shakes.</summary>
[Authored]
public sealed record BattleCameraShakeConfig
{
    /// <summary>Degrees of the first swing: 0 to the right, 90 up.</summary>
    public float CAMSHAKE_ANGLE { get; init; }

    /// <summary>The farthest swing, in units of the world.</summary>
    public float CAMSHAKE_STRENGTH { get; init; } = 1;

    /// <summary>Units a second.</summary>
    public float CAMSHAKE_SPEED { get; init; } = 5;

    /// <summary>Seconds until it has died away.</summary>
    public float CAMSHAKE_DURATION { get; init; } = 0.3f;

    /// <summary>0 swings to and fro on one line, 1 strays up to a quarter turn from it.</summary>
    public float CAMSHAKE_NOISE_PRECENT { get; init; }

    /// <summary>0 dies away slowly at first, 1 quickly.</summary>
    public float CAMSHAKE_DAMPING_PRECENT { get; init; }
}
