using Vantor;

namespace ZOLT;

/// <summary>One strength of a shark: how far it has come on the way to the best of its kind.</summary>
public sealed class StrengthRow : Script
{
    /// <summary>Less water than this would not be seen.</summary>
    private const float Sliver = 0.06f;

    public WaterBar Bar { get; set; } = null!;

    public NumberChangeAnimation attributeText { get; set; } = null!;

    public Label maxAttributeText { get; set; } = null!;

    /// <summary>Writes its numbers as cards write power.</summary>
    public bool IsPower { get; set; }

    public void Show(int value, int most, bool rolls)
    {
        float level = float.Lerp(Sliver, 1, Math.Clamp(value / (float)Math.Max(1, most), 0, 1));
        attributeText.FormatNumber = Write;
        if (rolls)
        {
            Bar.Level = level;
            attributeText.RunAnim(value);
        }
        else
        {
            Bar.Show(level);
            attributeText.Show(value);
        }

        maxAttributeText.Text = "/ " + Write(most);
    }

    private string Write(int amount) => IsPower ? BattlePowerHelper.FormatPower(amount) : Amounts.Write(amount);
}
