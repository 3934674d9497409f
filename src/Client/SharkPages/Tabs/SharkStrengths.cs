using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What a shark can do in a fight, what the next level adds, and its skills. A species shows what a fully grown one can do.</summary>
public sealed class SharkStrengths : SharkInfoTabView
{
    public StrengthRow Bite { get; set; } = null!;

    public StrengthRow Life { get; set; } = null!;

    public StrengthRow Power { get; set; } = null!;

    public ITextWidget Speed { get; set; } = null!;

    public ITextWidget CriticalRate { get; set; } = null!;

    /// <summary>The food that it brings in an hour.</summary>
    public ITextWidget produceSpeedText { get; set; } = null!;

    public UIList Skills { get; set; } = null!;

    /// <summary>Says of a species at which level its numbers hold; pages that only show sharks have none.</summary>
    public ITextWidget? maxLevelText { get; set; }

    public override void Init(IUnitDisplayable unit)
    {
        maxLevelText?.SetRawText(unit is BreedDisplayWrapper ? LumentaLocalization.TryGet("SHARK_SKILL_MAX_LEVEL", ("NUM", unit.MaxLevel)) : "");
        ShowFigures(unit, rolls: false);
        Skills.Fill(SkillsOf(unit));
    }

    /// <summary>The shark has grown: numbers run to their new values, and skills that have risen with it show off.</summary>
    public void ShowLevelUp(IUnitDisplayable unit)
    {
        ShowFigures(unit, rolls: true);
        foreach ((int i, SkillSummary skill) in SkillsOf(unit).Take(Skills.Count).Index())
        {
            if (Skills[i].GetScript<SkillCard>() is { } card && card.Skill?.Level < skill.Level)
            {
                card.SetData(skill);
                card.ShowLevelUpAnimation();
            }
        }
    }

    private static List<SkillSummary> SkillsOf(IUnitDisplayable unit) => SkillSummary.Of(BreedOf(unit), unit.Fightable.GetSkillLevel());

    private void ShowFigures(IUnitDisplayable unit, bool rolls)
    {
        Breed breed = BreedOf(unit);
        int level = unit.Level;
        int next = Math.Min(level + 1, breed.MaxLevel);
        int skillPower = breed.ComputeSkillPower(unit.Fightable.GetSkillLevel());
        Bite.Show(breed.ComputeAttack(level), breed.ComputeAttack(next), breed.MaxAttack, rolls);
        Life.Show(breed.ComputeLife(level), breed.ComputeLife(next), breed.MaxLife, rolls);
        Power.Show(breed.ComputePower(level) + skillPower, breed.ComputePower(next) + skillPower, breed.MaxPower + skillPower, rolls);
        Speed.SetRawText(LumentaLocalization.TryGet("SHARK_FIGURE_SPEED", ("NUM", unit.Fightable.Speed)));
        CriticalRate.SetRawText(LumentaLocalization.TryGet("SHARK_FIGURE_CRITICAL", ("NUM", unit.Fightable.CriticalRate)));
        produceSpeedText.SetRawText($"[food]{ItemService.FormatFoodAmount(breed.ComputeProduceSpeed(level))}/H");
    }
}
