using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Makes a skill's card one of the lottery: it grows with the levels that land on it, and a tap tells of its next level.</summary>
public sealed class TrainingSkillIconView : Base
{
    private const float GrowthPerLevel = 0.04f;

    private SkillItemViewData? before;

    public SharkInfoSkillItemView Card { get; set; } = null!;

    public ClickArea btn { get; set; } = null!;

    /// <summary>Marks the card that was drawn.</summary>
    public SceneObject Frame { get; set; } = null!;

    /// <summary>The skill as the shark has it.</summary>
    public SkillItemViewData Data => before ?? Card.Skill!;

    /// <summary>On the screen.</summary>
    public Vector2 IconPlace => Card.Icon.Placement.ScreenMiddle;

    /// <summary>Shows the skill so many levels higher.</summary>
    public void ShowGain(int levels)
    {
        before = Data;
        Card.SetData(before with { Level = before.Level + levels });
        Card.ShowLevelUpAnimation(1 + (GrowthPerLevel * levels));
        Frame.Active = true;
    }

    protected override void OnCreated() => btn.Clicked += () => PageManager?.PopUpPage(
        PopUpLayer.NORMAL_HIGH, PageEnum.SOCIAL_TRAIN_SKILL_TIP, PageAnimationType.SHOW_WITHOUT_ANIM,
        new TrainingSkillTipParam(Data, btn.Placement.ScreenPoint(new(0.5f, 1))));
}
