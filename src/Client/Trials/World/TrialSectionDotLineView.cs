using ZOLT.Art;

namespace ZOLT;

/// <summary>The dotted border around the sea of a section that is won.</summary>
public sealed class TrialSectionDotLineView : Base
{
    private TrialSectionView section = null!;
    private SeaBorder? border;

    public void Register(TrialSectionView owner) => section = owner;

    public void Refresh()
    {
        SceneObject.Active = section.SectionState == TrialSectionView.SectionVisualState.UNLOCKED;
        if (SceneObject.Active)
        {
            border ??= SceneObject.AddScript<SeaBorder>(line => line.Sight = section.Section!.Island);
        }
    }
}
