using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What a shark can do in a fight, beside the best of its kind, and its skills. A species shows what a fully grown one can do.</summary>
public sealed class SharkInfoBattleView : SharkInfoTabView
{
    /// <summary>The numbers that tell what a shark is worth.</summary>
    public enum Type
    {
        HP,
        DAMAGE,
        SPEED,
        CRITICAL_RATE,
        POWER,
        FOOD,
    }

    public StrengthRow Bite { get; set; } = null!;

    public StrengthRow Life { get; set; } = null!;

    public StrengthRow Power { get; set; } = null!;

    public ITextWidget Speed { get; set; } = null!;

    public ITextWidget CriticalRate { get; set; } = null!;

    /// <summary>The food that it brings in an hour.</summary>
    public ITextWidget produceSpeedText { get; set; } = null!;

    public SharkInfoBattleSkillView skillView { get; set; } = null!;

    /// <summary>Says of a species at which level its numbers hold.</summary>
    public Label? maxLevelText { get; set; }

    /// <summary>The group that the tab belongs to lets its numbers run instead.</summary>
    public override bool ShowsGrowthItself => true;

    public override void Init(IUnitDisplayable unit)
    {
        maxLevelText?.SceneObject.Active = unit is BreedDisplayWrapper;
        maxLevelText?.SetRawText(LumentaLocalization.TryGet("SHARK_SKILL_MAX_LEVEL", ("NUM", unit.MaxLevel)));
        RefreshAttributes(unit, rolls: false);
        RefreshSkills(unit);
    }

    public void RefreshAttributes(IUnitDisplayable unit, bool rolls)
    {
        Breed breed = BreedOf(unit);
        IUnitFightable now = unit.Fightable;
        Bite.Show(now.Attack, breed.MaxAttack, rolls);
        Life.Show(now.Life, breed.MaxLife, rolls);

        // A shark's power counts its skills, so the most that it can reach does too.
        Power.Show(now.MatchmakingPower, breed.MaxMatchmakingPower, rolls);
        Speed.SetRawText(LumentaLocalization.TryGet("SHARK_FIGURE_SPEED", ("NUM", now.Speed)));
        CriticalRate.SetRawText(LumentaLocalization.TryGet("SHARK_FIGURE_CRITICAL", ("NUM", now.CriticalRate)));
        produceSpeedText.SetRawText($"[food]{ItemService.FormatFoodAmount(breed.ComputeProduceSpeed(unit.Level))}/H");
    }

    public void RefreshSkills(IUnitDisplayable unit) => skillView.Init(unit);

    /// <param name="before">The levels that the skills had.</param>
    public void ShowSkillLevelUpAnimation(IReadOnlyList<int> before) => skillView.ShowLevelUpAnimation(before);
}
