using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Pearls on the water from a section that is won to the next one.</summary>
public sealed class TrialSectionDotLineView : Base
{
    private const int Dots = 9;

    private TrialSectionView? section;
    private bool isDrawn;

    /// <summary>One of the pearls.</summary>
    public Template Dot { get; set; } = null!;

    public void Register(TrialSectionView owner) => section = owner;

    public void Refresh()
    {
        SceneObject.Active = section!.SectionState == TrialSectionView.SectionVisualState.UNLOCKED;
        if (SceneObject.Active && !isDrawn)
        {
            isDrawn = true;
            Draw(section.Section!);
        }
    }

    private void Draw(TrialBattleSectionConfig from)
    {
        List<TrialBattleSectionConfig> all = TrialManager!.TrialBattleConfiguration.Sections;
        if (all.SkipWhile(other => other != from).Skip(1).FirstOrDefault(static other => !other.Disable) is not { } to)
        {
            return;
        }

        Vector3 start = TrialSectionView.DirectionOf(from.GlobalPosition_X, from.GlobalPosition_Y);
        Vector3 end = TrialSectionView.DirectionOf(to.GlobalPosition_X, to.GlobalPosition_Y);
        Quaternion whole = Angles.FromTo(start, end);
        for (int i = 0; i < Dots; i++)
        {
            // Islands cover both ends of the way.
            Vector3 place = Vector3.Transform(start, Quaternion.Slerp(Quaternion.Identity, whole, 0.32f + (0.36f * i / (Dots - 1))));
            SceneObject dot = Dot.Copy(SceneObject);
            dot.Transform.Position = section!.SceneObject.Parent!.Transform.PointToWorld(place * from.GlobalDepth);
        }
    }
}
