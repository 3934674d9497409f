/*
 * Fills a hint bubble with a skill's name, description, cooldown and type, from the id and screen
 * place that SkillCard sends along when tapped.
 */
using System.Numerics;
using Dorvane.BaseGame;
using Vantor;

namespace ZOLT;

/// <summary>Explains a skill in a bubble that points at it.</summary>
public sealed class SkillDescPanel : PopUpHintPanel
{
    public InfoBubble Bubble { get; set; } = null!;

    public Label nameText { get; set; } = null!;

    public Label descText { get; set; } = null!;

    public ITextWidget skillTypeDescText { get; set; } = null!;

    /// <param name="argObj">The skill's id and its place on the screen.</param>
    public override void SetArg(object? argObj)
    {
        // Any other argument, null included, leaves texts and bubble untouched.
        if (argObj is SimpleObject<string, Vector2> skill)
        {
            nameText.SetRawText(SkillDescHelper.GetSkillName(skill.val0));
            float seconds = SkillDescHelper.GetSkillCooldownTime(skill.val0);
            // The cooldown shares the description's label: 8 seconds add a second line with NUM 8,
            // while 0 adds nothing.
            descText.SetRawText(SkillDescHelper.GetSkillDescription(skill.val0)
                + (seconds > 0 ? "\n" + LumentaLocalization.TryGet("SKILL_COOLDOWN", ("NUM", seconds)) : ""));
            skillTypeDescText.SetLocalization(SkillDescHelper.GetSkillType(skill.val0));
            Bubble.PointAt(skill.val1);
        }
    }
}
