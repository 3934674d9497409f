using Vantor;

namespace ZOLT;

/// <summary>The card of the skill that a training raises, with the levels that were drawn for it.</summary>
public sealed class TrainedSkillView : Script
{
    public SharkInfoSkillItemView Card { get; set; } = null!;

    public ITextWidget Gain { get; set; } = null!;

    /// <param name="shark">The shark.</param>
    /// <param name="slot">The skill's place among those of the shark.</param>
    /// <param name="levels">Without any, the card stands alone.</param>
    public void Show(FishData shark, int slot, int levels)
    {
        Card.SetData(SkillItemViewData.Of(shark).First(skill => skill.Slot == slot));
        Gain.SetRawText("+" + Amounts.Write(levels));
        Gain.SceneObject.Parent!.Active = levels > 0;
    }
}
