using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A shark's level, and how far it has come on the way to the next.</summary>
public sealed class SharkInfoLevelView : Script
{
    public Label levelText { get; set; } = null!;

    /// <summary>Turns red while the shark is below the level that is asked of it.</summary>
    public Panel Ground { get; set; } = null!;

    /// <summary>Names the next level, the last one that there is, or the one that is asked for.</summary>
    public Label nextLevelText { get; set; } = null!;

    public WaterBar expBar { get; set; } = null!;

    public void Refresh(IUnitDisplayable unit, int targetLevel = 0)
    {
        bool isGrown = unit.Level >= unit.MaxLevel;
        bool isLow = unit.Level < targetLevel;
        levelText.SetRawText(Amounts.Write(unit.Level));
        Ground.Skin = isLow ? Skin.Coral : isGrown ? Skin.Sun : Skin.Lagoon;
        expBar.Skin = isGrown ? Skin.Sun : Skin.Lagoon;
        expBar.Show(isGrown ? 1 : unit.Exp / (float)Math.Max(1, unit.MaxExp));
        expBar.Text = isGrown ? LumentaLocalization.TryGet("GENERAL_MAX") : LumentaLocalization.TryGet(
            "SHARK_GROWTH", ("NUM", Amounts.Fitting(unit.Exp)), ("MAX", Amounts.Fitting(unit.MaxExp)));
        nextLevelText.Color = isLow ? HouseColors.Missing : HouseColors.SecondText;
        (string words, int level) = isLow ? ("SHARK_LEVEL_NEEDED", targetLevel)
            : ("GENERAL_LEVEL_NUMBER_SHORT", isGrown ? unit.MaxLevel : unit.Level + 1);
        nextLevelText.SetRawText(LumentaLocalization.TryGet(words, ("NUMBER", level)));
    }
}
