using Vantor;

namespace ZOLT;

/// <summary>Shows one of several models to whoever tries them out; a tap makes it move. Sits beside a widget that takes touches.</summary>
public sealed class TapMeshHandler : Script, IPointerClick
{
    public List<Animator> m_MeshAnimators { get; } = [];

    /// <summary>The trigger that a tap sets.</summary>
    public string Trigger { get; set; } = "Tap";

    /// <summary>Shows a model from the beginning.</summary>
    public bool PlaysAtStart { get; set; }

    /// <summary>Number of the model that is shown.</summary>
    public int m_fishType { get; set; }

    /// <param name="index">Past the last model the first one comes again.</param>
    public void ChooseFish(int index)
    {
        m_fishType = index % m_MeshAnimators.Count;
        Show(m_MeshAnimators[m_fishType]);
    }

    public void OnPointerClick(PointerEvent e) => m_MeshAnimators.Find(static model => model.SceneObject.Active)?.SetTrigger(Trigger);

    protected override void OnStart()
    {
        Show(null);
        if (PlaysAtStart)
        {
            ChooseFish(m_fishType);
        }
    }

    private void Show(Animator? chosen) => m_MeshAnimators.ForEach(model => model.SceneObject.Active = model == chosen);
}
