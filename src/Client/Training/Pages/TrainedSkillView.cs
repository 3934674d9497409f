using Vantor;

namespace ZOLT;

/// <summary>The card of the skill that a training raises, with the levels that were drawn for it.</summary>
public sealed class TrainedSkillView : Script
{
    public SharkInfoSkillItemView Card { get; set; } = null!;

    public ITextWidget Gain { get; set; } = null!;

    public void Show(FishData shark, TrainSkillData drawn)
    {
        Card.SetData(SkillItemViewData.Of(shark).First(skill => skill.Slot == drawn.skillIndex));
        Gain.SetRawText("+" + Amounts.Write(drawn.addLevel));
    }
}
