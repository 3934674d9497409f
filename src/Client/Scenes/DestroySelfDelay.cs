using Vantor;

namespace ZOLT;

/// <summary>Takes its object away some time after it came, for effects that end by themselves.</summary>
public sealed class DestroySelfDelay : Script
{
    /// <summary>Seconds of game time.</summary>
    public float DelayTime { get; set; } = 2;

    protected override void OnStart() => SceneObject.Destroy(DelayTime);
}
