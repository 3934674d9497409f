namespace ZOLT;

/// <summary>A behaviour that moves the creature.</summary>
public abstract class SwimBehaviour : BaseBehaviour
{
    /// <summary>World units a second.</summary>
    public float Speed { get; set; } = 2;

    public float RotateSpeed { get; set; } = 0.1f;
}
