using Vantor;

namespace ZOLT;

/// <summary>Thins effects out on slow devices.</summary>
public sealed class ParticleSettingWithLowQuality : Script
{
    public List<ParticleRef> m_Particles { get; } = [];

    protected override void OnCreated()
    {
        if (QualityManager.Instance.QualityLevel is DeviceLevel.Uninit or DeviceLevel.Low)
        {
            m_Particles.ForEach(static effect => effect.m_emitter.MaxCount = effect.m_maximunCount);
        }
    }

    /// <summary>An effect and the most particles that it may have there.</summary>
    [Authored]
    public sealed class ParticleRef
    {
        public ParticleSystem m_emitter { get; set; } = null!;

        public int m_maximunCount { get; set; }
    }
}
