using Vantor;

namespace ZOLT;

/// <summary>Shows one of several animals to whoever tries them out; a tap makes it move. Sits beside a widget that takes touches.</summary>
public sealed class TapMeshHandler : Script, IPointerClick
{
    public List<Animator> m_MeshAnimators { get; } = [];

    /// <summary>The trigger that a tap sets.</summary>
    public string Trigger { get; set; } = "Tap";

    /// <summary>Begins with the animal that is chosen by then, instead of with none.</summary>
    public bool PlaysAtStart { get; set; }

    /// <summary>What the panel around it has chosen; null for nothing.</summary>
    [NotAuthored]
    public Func<int?> Chosen { get; set; } = static () => null;

    /// <summary>Number of the animal that is shown.</summary>
    [NotAuthored]
    public int m_fishType { get; private set; }

    /// <param name="index">Past the last animal the first one comes again.</param>
    public void ChooseFish(int index)
    {
        m_fishType = index % m_MeshAnimators.Count;
        Show(m_MeshAnimators[m_fishType]);
    }

    public void OnPointerClick(PointerEvent e) => m_MeshAnimators.Find(static model => model.SceneObject.Active)?.SetTrigger(Trigger);

    protected override void OnStart()
    {
        Show(null);
        if (PlaysAtStart && Chosen() is { } type)
        {
            ChooseFish(type);
        }
    }

    private void Show(Animator? chosen) => m_MeshAnimators.ForEach(model => model.SceneObject.Active = model == chosen);
}
