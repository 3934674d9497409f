using Vantor;

namespace ZOLT;

/// <summary>A boss's effects, by their number.</summary>
public sealed class BossVFXActionClass : VFXPlaySender
{
    public List<Template> m_VFXList { get; } = [];

    public void PlayParticle(int index) => Play(m_VFXList.ElementAtOrDefault(index));
}
