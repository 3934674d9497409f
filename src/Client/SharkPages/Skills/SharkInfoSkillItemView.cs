using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A card with a skill: its level, or the level of the shark that unlocks it. At its highest level it turns golden.</summary>
public sealed class SharkInfoSkillItemView : UIListItemView<SkillItemViewData>
{
    public Panel Ground { get; set; } = null!;

    public IconView Icon { get; set; } = null!;

    public SceneObject Lock { get; set; } = null!;

    public Label Name { get; set; } = null!;

    public Label Detail { get; set; } = null!;

    /// <summary>Opens the skill's description; cards that say something else have none.</summary>
    public ClickArea? Touch { get; set; }

    public Animator animator { get; set; } = null!;

    [NotAuthored]
    public SkillItemViewData? Skill { get; private set; }

    public override void SetData(SkillItemViewData item)
    {
        Skill = item;
        bool isLocked = item.Level == 0;
        Ground.Skin = isLocked ? Skin.Grey : item.IsMaxLevel ? Skin.Sun : Skin.Lagoon;
        Icon.Icon = item.Icon;
        Icon.Grey = isLocked ? 1 : 0;
        Icon.Alpha = isLocked ? 0.6f : 1;
        Lock.Active = isLocked;
        Name.SetRawText(SkillDescHelper.GetSkillName(item.Id));
        Name.Color = isLocked ? HouseColors.FaintText : HouseColors.Text;
        Detail.SetRawText(LumentaLocalization.TryGet(
            isLocked ? "SHARK_SKILL_LOCKED" : item.IsMaxLevel ? "SHARK_SKILL_BEST" : "SHARK_SKILL_LEVEL", ("NUM", isLocked ? item.UnlockLevel : item.Level)));
    }

    /// <summary>The skill has just risen: the card jumps.</summary>
    /// <param name="grownTo">The size at which it comes to rest.</param>
    public void ShowLevelUpAnimation(float grownTo = 1)
    {
        Transform.LocalScale = new Vector3(grownTo);
        if (SceneObject.IsActive)
        {
            animator.SetTrigger("SkillLevel");
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Touch?.Clicked += () => PageManager?.PopUpPage(
            PageManager.GetCurrentPopupPage(PopUpLayer.ECONOMY) == PageEnum.NULL ? PopUpLayer.NORMAL_HIGH : PopUpLayer.ECONOMY,
            PageEnum.SHARK_SKILL_DESC, PageAnimationType.SHOW_WITHOUT_ANIM,
            new SimpleObject<string, Vector2>(Skill!.Id, SceneObject.GetScript<Placement>()!.ScreenPoint(new(0.5f, 1))));
    }
}
