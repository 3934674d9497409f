using Vantor;

namespace ZOLT;

/// <summary>One field of the lottery's strip.</summary>
/// <param name="viewIndex">The skill's place among those of the strip.</param>
/// <param name="addLevel">The levels that it would gain; 0 for one that can't rise.</param>
public sealed record TrainLottarySkillData(SkillItemViewData skill, int viewIndex, int addLevel);

/// <summary>Shows a field of the strip: a skill and its mark.</summary>
public sealed class TrainingLottarySkillItemView : UIListItemView<TrainLottarySkillData>
{
    public IconView icon { get; set; } = null!;

    public Panel MarkGround { get; set; } = null!;

    public ITextWidget Mark { get; set; } = null!;

    public override void SetData(TrainLottarySkillData item)
    {
        (icon.Icon, icon.Grey) = (item.skill.Icon, item.addLevel == 0 ? 1 : 0);
        MarkGround.Skin = item.addLevel switch { 0 => Skin.Grey, 1 => Skin.Kelp, _ => Skin.Sun };
        Mark.SetRawText(item.addLevel == 0 ? LumentaLocalization.TryGet("TRAIN_MARK_MAX") : "+" + Amounts.Write(item.addLevel));
    }
}
