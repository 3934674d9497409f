/*
 * Shows a shark's level and swells the badge at each new one, holding the new number back until
 * TurnTime has passed, while the badge is still growing.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Feed;

/// <summary>The badge with a shark's level. It leaps at every new one.</summary>
public sealed class SharkFeedStateUILevel : Base
{
    private const double LeapTime = 0.42;
    private const double TurnTime = 0.15;
    private const float Leap = 0.45f;

    private double leaptAt = double.NegativeInfinity;
    private int level;
    private bool isWritten = true;

    public Label currentLevelText { get; set; } = null!;

    public void Init(int newLevel)
    {
        (level, isWritten) = (newLevel, false);
        UpdateLevelText();
    }

    public void LevelUp(int newLevel)
    {
        // A number still held back from a leap under 0.15 seconds ago is written before the next
        // one replaces it.
        UpdateLevelText();
        level = newLevel;
        isWritten = false;
        leaptAt = Engine.Time.RealNow;
        AudioManager.Play("ZOLT_Bonus_LevelUp");
    }

    protected override void OnUpdate()
    {
        double age = Engine.Time.RealNow - leaptAt;
        if (age >= TurnTime)
        {
            UpdateLevelText();
        }

        float part = (float)Math.Clamp(age / LeapTime, 0, 1);
        // Halfway through, the size is 1 + 0.45 * 1 * 0.8 = 1.36. Before any leap the age is
        // infinite, part is clamped to 1 and the size stays 1.
        float size = 1 + (Leap * MathF.Sin(part * MathF.PI) * (1 - (part * 0.4f)));
        Transform.LocalScale = new Vector3(size, size, 1);
    }

    private void UpdateLevelText()
    {
        if (!isWritten)
        {
            isWritten = true;
            currentLevelText.Text = Amounts.Write(level);
        }
    }
}
