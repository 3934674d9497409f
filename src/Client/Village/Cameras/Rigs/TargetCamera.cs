using Vantor;

namespace ZOLT;

/// <summary>Keeps its object looking at another one.</summary>
public sealed class TargetCamera : Script
{
    public SceneObject? m_Target { get; set; }

    protected override void OnLateUpdate()
    {
        if (m_Target.Alive())
        {
            Transform.LookAt(m_Target.Transform.Position);
        }
    }
}
