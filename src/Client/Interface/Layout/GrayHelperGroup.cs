using Vantor;

namespace ZOLT;

/// <summary>Greys all widgets of a tree together, as an animation says.</summary>
public sealed class GrayHelperGroup : Script
{
    private readonly List<Widget> widgets = [];

    public bool m_ControlledByAnimation { get; set; }

    /// <summary>0 to 1; animations write it.</summary>
    public float m_GrayRatio { get; set; }

    protected override void OnCreated() => SceneObject.CollectScripts(widgets);

    protected override void OnLateUpdate()
    {
        if (m_ControlledByAnimation)
        {
            m_GrayRatio = Math.Clamp(m_GrayRatio, 0, 1);
            widgets.ForEach(widget => widget.Grey = m_GrayRatio);
        }
    }
}
