using Vantor;

namespace ZOLT;

/// <summary>Gives a place its own bloom. Without a bloom on any camera it does nothing.</summary>
public sealed class BattleSceneHolder : Script
{
    public float m_BloomIntensity { get; set; }

    public float m_BloomThreshold { get; set; } = 1;

    protected override void OnStart()
    {
        if (Engine.Objects.FindScripts<BloomEffect>() is [{ } bloom, ..])
        {
            bloom.Enabled = true;
            bloom.Intensity = m_BloomIntensity;
            bloom.Threshold = m_BloomThreshold;
        }
    }
}
