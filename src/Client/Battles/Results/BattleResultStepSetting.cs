using Vantor;

namespace ZOLT;

/// <summary>A part of a result page that appears after the one before it.</summary>
[Authored]
public sealed class BattleResultStepSetting
{
    /// <summary>Seconds until the next step.</summary>
    public float Duration { get; set; } = 0.5f;

    /// <summary>A tap may cut it short.</summary>
    public bool Skipable { get; set; } = true;

    /// <summary>What appears.</summary>
    public List<SceneObject> Parts { get; } = [];
}
