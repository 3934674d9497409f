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
        expBar.Text = isGrown ? LumentaLocalization.TryGet("GENERAL_MAX") : WriteGrowth(unit);
        nextLevelText.Color = isLow ? HouseColors.Missing : HouseColors.SecondText;
        (string words, int level) = isLow ? ("SHARK_LEVEL_NEEDED", targetLevel)
            : isGrown ? ("SHARK_LEVEL_TOP", unit.MaxLevel)
            : ("GENERAL_LEVEL_NUMBER_SHORT", unit.Level + 1);
        nextLevelText.SetRawText(LumentaLocalization.TryGet(words, ("NUMBER", level)));
    }

    /// <summary>Counted in what the shark eats, as on the button that feeds it: some food is worth more than a point of growth.</summary>
    private static string WriteGrowth(IUnitDisplayable unit)
    {
        long worth = DataManager.ConfigFood.Get(DataManager.Breeds.Get<Breed>(unit.BreedId).Food)?.exp ?? 1;
        (long eaten, long missing) = (unit.Exp / worth, (long)Math.Ceiling((unit.MaxExp - unit.Exp) / (double)worth));
        return LumentaLocalization.TryGet("SHARK_GROWTH", ("NUM", Amounts.Write(eaten)), ("MAX", Amounts.Write(eaten + missing)));
    }
}
