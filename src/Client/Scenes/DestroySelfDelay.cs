using Vantor;

namespace ZOLT;

/// <summary>Takes its object away some time after it came, for effects that end by themselves.</summary>
public sealed class DestroySelfDelay : Script
{
    /// <summary>Seconds of game time.</summary>
    public float DelayTime { get; set; } = 2;

    /// <summary>Where on a model the effect belongs when a clip asks for it: a path of children.</summary>
    public string m_TransformParent { get; set; } = "";

    protected override void OnStart() => SceneObject.Destroy(DelayTime);
}
