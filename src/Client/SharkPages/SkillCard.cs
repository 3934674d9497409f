using Vantor;

namespace ZOLT;

/// <summary>A card with a skill: its level as dots, or the level of the shark that unlocks it.</summary>
public sealed class SkillCard : UIListItemView<SkillSummary>
{
    public Panel? Ground { get; set; }

    public IconView? Icon { get; set; }

    public SceneObject? Lock { get; set; }

    public Label? Name { get; set; }

    public Label? Detail { get; set; }

    public override void SetData(SkillSummary item)
    {
        bool isLocked = item.Level == 0;
        Ground!.Skin = isLocked ? Skin.Grey : Skin.Lagoon;
        (Icon!.Icon, Icon.Grey, Icon.Alpha) = (item.Icon, isLocked ? 1 : 0, isLocked ? 0.6f : 1);
        Lock!.Active = isLocked;
        Name!.SetRawText(item.Name);
        Name!.Color = isLocked ? HouseColors.FaintText : HouseColors.Text;
        Detail!.SetRawText(LumentaLocalization.TryGet(isLocked ? "SHARK_SKILL_LOCKED" : "SHARK_SKILL_LEVEL", ("NUM", isLocked ? item.UnlockLevel : item.Level)));
    }
}
