using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A skill and its place on the screen.</summary>
public sealed record TrainingSkillTipParam(SkillItemViewData skillData, Vector2 screenPos);

/// <summary>Says in a bubble what one more level would make of a skill.</summary>
public sealed class TrainingSkillTipPanel : PopUpHintPanel
{
    public InfoBubble content { get; set; } = null!;

    public ITextWidget Title { get; set; } = null!;

    public ITextWidget nextLevelInfo { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        if (argObj is TrainingSkillTipParam { skillData: var skill } tip)
        {
            string? next = skill.Level < skill.MaxLevel ? SkillDescHelper.GetComparedSkillDescription(skill.Breed, skill.Id, 1) : null;
            Title.SetRawText(next is null ? SkillDescHelper.GetSkillName(skill.Id) : LumentaLocalization.TryGet("TRAIN_TIP_NEXT", ("NUM", skill.Level + 1)));
            nextLevelInfo.SetRawText(next ?? LumentaLocalization.TryGet("TRAIN_TIP_MAX"));
            content.PointAt(tip.screenPos);
        }
    }
}
