using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Makes a skill's card one of the lottery: it grows with the levels that land on it, and a tap tells of its next level.</summary>
public sealed class TrainingSkillIconView : Base
{
    private const float GrowthPerLevel = 0.04f;
    private const float Bump = 0.2f;
    private const float Pull = 8;

    private SkillSummary? before;
    private float size = 1;

    public SkillCard? Card { get; set; }

    public ClickArea? btn { get; set; }

    /// <summary>Marks the card that was drawn.</summary>
    public SceneObject? Frame { get; set; }

    /// <summary>The skill as the shark has it.</summary>
    public SkillSummary Data => before ?? Card!.Skill!;

    /// <summary>On the screen.</summary>
    public Vector2 IconPlace => Card!.Icon!.Placement.ScreenMiddle;

    /// <summary>Shows the skill so many levels higher.</summary>
    public void ShowGain(int levels)
    {
        before = Data;
        Card!.SetData(before with { Level = before.Level + levels });
        Card.Detail!.Color = HouseColors.Gain;
        Frame!.Active = true;
        size = 1 + (GrowthPerLevel * levels);
        Transform.LocalScale = new Vector3(size + Bump);
    }

    protected override void OnCreated() => btn!.Clicked += () => PageManager?.PopUpPage(
        PopUpLayer.NORMAL_HIGH, PageEnum.SOCIAL_TRAIN_SKILL_TIP, PageAnimationType.SHOW_WITHOUT_ANIM,
        new TrainingSkillTipParam(Data, btn.Placement.ScreenPoint(new(0.5f, 1))));

    protected override void OnUpdate() =>
        Transform.LocalScale = Vector3.Lerp(Transform.LocalScale, new Vector3(size), 1 - MathF.Exp(-Pull * Engine.Time.FrameTime));
}
