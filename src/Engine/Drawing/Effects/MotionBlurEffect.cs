namespace Vantor;

/// <summary>Lets something of the last pictures show in the new one.</summary>
public sealed class MotionBlurEffect : CameraEffect
{
    /// <summary>Share of the old picture, 0 to 0.95.</summary>
    public float Amount { get; set; }
}
