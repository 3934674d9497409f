using Vantor;

namespace ZOLT;

/// <summary>One strength of a shark: how far it has come on the way to the best of its kind, and what the next level brings.</summary>
public sealed class StrengthRow : Script
{
    public WaterBar Bar { get; set; } = null!;

    public NumberChangeAnimation Value { get; set; } = null!;

    public Label Gain { get; set; } = null!;

    public IconView GainSign { get; set; } = null!;

    public void Show(int value, int next, int most, bool rolls)
    {
        // The root keeps the first levels visible: strengths grow like interest.
        float level = Share(value);
        Bar.Ahead = next > value ? MathF.Max(Share(next), level + 0.03f) : 0;
        if (rolls)
        {
            Bar.Level = level;
            Value.RunAnim(value);
        }
        else
        {
            Bar.Show(level);
            Value.Show(value);
        }

        Gain.Text = next > value ? Amounts.Write(next - value) : "";
        GainSign.SceneObject.Active = next > value;

        float Share(int amount) => MathF.Sqrt(Math.Clamp(amount / (float)Math.Max(1, most), 0, 1));
    }
}
