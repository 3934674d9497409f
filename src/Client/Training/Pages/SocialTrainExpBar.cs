using Vantor;

namespace ZOLT;

/// <summary>How far it is from one level to the next.</summary>
public sealed class SocialTrainExpBar : Script
{
    public Label? currentLevel { get; set; }

    public Label level { get; set; } = null!;

    public WaterBar exp { get; set; } = null!;

    /// <param name="current">The level that is reached.</param>
    /// <param name="next">The one that the bar leads to.</param>
    /// <param name="experience">Of the present level.</param>
    /// <param name="maxExperience">Negative at the last level: the bar is full and names no numbers.</param>
    public void Refresh(int current, int next, long experience, long maxExperience)
    {
        exp.Show(maxExperience > 0 ? experience / (float)maxExperience : 1);
        exp.Text = maxExperience < 0 ? "" : $"{Amounts.Fitting(experience)}/{Amounts.Fitting(maxExperience)}";
        currentLevel?.Text = Amounts.Write(current);
        level.Text = Amounts.Write(next);
    }
}
