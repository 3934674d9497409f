/*
 * Shows one SkillSummary as a card and opens its description on a tap. SetData draws the card and
 * keeps the item, and the handler added in OnCreated reads that item later. Level 0 stands for a
 * locked skill and decides colours, lock and text alike.
 */
using Dorvane.BaseGame;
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

    /// <summary>Opens the skill's description; cards that say something else have none.</summary>
    public ClickArea? Touch { get; set; }

    [NotAuthored]
    public SkillSummary? Skill { get; private set; }

    public override void SetData(SkillSummary item)
    {
        // Kept for the tap handler, so a card that is filled again opens its new skill.
        Skill = item;
        bool isLocked = item.Level == 0;
        Ground!.Skin = isLocked ? Skin.Grey : Skin.Lagoon;
        (Icon!.Icon, Icon.Grey, Icon.Alpha) = (item.Icon, isLocked ? 1 : 0, isLocked ? 0.6f : 1);
        Lock!.Active = isLocked;
        Name!.SetRawText(SkillDescHelper.GetSkillName(item.Id));
        Name!.Color = isLocked ? HouseColors.FaintText : HouseColors.Text;
        // NUM follows the key: level 0 with unlock level 10 writes 10, level 3 writes 3.
        Detail!.SetRawText(LumentaLocalization.TryGet(isLocked ? "SHARK_SKILL_LOCKED" : "SHARK_SKILL_LEVEL", ("NUM", isLocked ? item.UnlockLevel : item.Level)));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Needs SetData to have run before a tap, as Skill is null until then.
        Touch?.Clicked += () => PageManager?.PopUpPage(
            PopUpLayer.NORMAL_HIGH, PageEnum.SHARK_SKILL_DESC, PageAnimationType.SHOW_WITHOUT_ANIM,
            new SimpleObject<string, System.Numerics.Vector2>(Skill!.Id, SceneObject.GetScript<Placement>()!.ScreenPoint(new(0.5f, 1))));
    }
}
