using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Explains a skill in a bubble that points at it.</summary>
public sealed class SkillDescPanel : PopUpHintPanel
{
    public InfoBubble Bubble { get; set; } = null!;

    public Label nameText { get; set; } = null!;

    public Label descText { get; set; } = null!;

    public ITextWidget skillTypeDescText { get; set; } = null!;

    public Label cooldownText { get; set; } = null!;

    /// <summary>That not every class takes the same from a hit.</summary>
    public SceneObject Classes { get; set; } = null!;

    /// <summary>For each type of skill the key of its sign, its name and what it means.</summary>
    public List<string> skillType { get; } = [];

    /// <param name="argObj">The skill's id and its place on the screen.</param>
    public override void SetArg(object? argObj)
    {
        if (argObj is SimpleObject<string, Vector2> skill)
        {
            nameText.SetRawText(SkillDescHelper.GetSkillName(skill.val0));
            descText.SetRawText(SkillDescHelper.GetSkillDescription(skill.val0));
            cooldownText.SceneObject.Active = SkillDescHelper.ShouldShowCooldownTime(skill.val0);
            cooldownText.SetRawText(LumentaLocalization.TryGet("SKILL_COOLDOWN", ("NUM", SkillDescHelper.GetSkillCooldownTime(skill.val0))));
            Classes.Active = SkillDescHelper.IsHit(skill.val0);
            skillTypeDescText.SetLocalization(skillType[SkillDescHelper.GetSkillType(skill.val0)]);
            Bubble.PointAt(skill.val1);
        }
    }
}
