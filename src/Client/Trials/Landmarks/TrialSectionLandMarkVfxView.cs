using Vantor;

namespace ZOLT;

/// <summary>An effect of a land mark.</summary>
public class TrialSectionLandMarkVfxView : View
{
    /// <summary>What is switched on and off.</summary>
    public SceneObject vfx { get; set; } = null!;

    /// <summary>What the effect tells of.</summary>
    protected object? Value { get; private set; }

    public void Init() => SetActive(false);

    public void SetData(object? value) => Value = value;

    public virtual void SetActive(bool active) => vfx.Active = active;
}
