/*
 * Fills two pairs of labels through one helper, so that the current and the maximum figures are
 * worked out and formatted alike.
 */
using Vantor;

namespace ZOLT;

/// <summary>A shark's level and power now, and what they can become.</summary>
public sealed class BaseLevelSharkPowerView : Base
{
    public Label tLevel { get; set; } = null!;

    public Label tPower { get; set; } = null!;

    public Label tMaxLevel { get; set; } = null!;

    public Label tMaxPower { get; set; } = null!;

    public void Init(FishData fish)
    {
        Show(fish, tLevel, tPower);
        // A temporary shark of the same breed at its top level supplies the maximum figures; the
        // player's own shark stays unchanged.
        Show(new FishData("", "", fish.Breed, fish.Breed.MaxLevel, null, isNew: false, skin: 0), tMaxLevel, tMaxPower);
    }

    private static void Show(FishData fish, Label level, Label power)
    {
        level.SetRawText(LumentaLocalization.TryGet("GENERAL_LEVEL_NUMBER_SHORT", ("NUMBER", fish.Level)));
        power.SetRawText($"[energy]{BattlePowerHelper.FormatPower(FishDataHelper.ComputeMatchmakingPower(fish))}");
    }
}
