using Vantor;

namespace ZOLT;

/// <summary>Shows which chests the chosen explorers are strong enough for.</summary>
public sealed class LMExploreChestProgressBar : Base
{
    /// <summary>Counts to what the sharks have together.</summary>
    public NumberChangeAnimation powerText { get; set; } = null!;

    public WaterBar progressBar { get; set; } = null!;

    /// <summary>From the least chest to the best: at the bar's beginning, in its middle and at its end.</summary>
    public LMExploreChestPossibility[] chestViews { get; set; } = [];

    /// <summary>The first half of the bar leads to the second chest, the other half from there to the third.</summary>
    public static float FillOf(int power, int second, int third) => power <= second
        ? 0.5f * power / second
        : MathF.Min(1, 0.5f + (0.5f * (power - second) / (third - second)));

    /// <param name="power">What the sharks have together.</param>
    /// <param name="possibilityIndex">The best chest that they can find; -1 for none.</param>
    public void Refresh(LandMarkExplorationAreaElement config, int power, int possibilityIndex)
    {
        int next = config.chests.Select(static chest => chest.required_power).FirstOrDefault(required => required > power);
        Func<int, string> write = BattlePowerHelper.FormatBeside(power, next);
        powerText.FormatNumber = write;
        powerText.RunAnim(power);
        progressBar.Level = FillOf(power, config.chests[1].required_power, config.chests[2].required_power);
        for (int i = 0; i < chestViews.Length; i++)
        {
            int required = config.chests[i].required_power;
            chestViews[i].Init(eChestVisualType.LMEXPLORE_LOW + i, required == next ? write(required) : BattlePowerHelper.FormatPower(required));
            chestViews[i].State = i > possibilityIndex ? LMExploreChestPossibility.eState.NONE
                : i == possibilityIndex ? LMExploreChestPossibility.eState.HIGH
                : LMExploreChestPossibility.eState.LOW;
        }
    }
}
