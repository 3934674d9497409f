/*
 * Splits the child's total chance into a base and the room's bonus, and shows both.
 */
using Vantor;

namespace ZOLT;

/// <summary>The child's odds as a bar; what the room adds stands paler ahead of the water.</summary>
public sealed class BreedingEntrancePossibility : Script
{
    public WaterBar Bar { get; set; } = null!;

    public ITextWidget basePossibilityText { get; set; } = null!;

    public ITextWidget bonusPossibilityText { get; set; } = null!;

    public void Init(string breedingRoomID, string[] parentBreedIds, string? breedingEvent)
    {
        int all = BreedingHelper.ComputeTargetPossibility(breedingRoomID, parentBreedIds, breedingEvent);
        // A negative bonus counts as zero. A total of 60 with a bonus of 10 gives "50%" and
        // "+10%", and the bar gets 0.5 and 0.6.
        int bonus = Math.Max(0, BreedingHelper.ComputeTargetBonusPossibilityByBuilding(breedingRoomID));
        (Bar.Level, Bar.Ahead) = ((all - bonus) / 100f, all / 100f);
        basePossibilityText.SetRawText($"{all - bonus}%");
        bonusPossibilityText.SceneObject.Active = bonus > 0;
        bonusPossibilityText.SetRawText($"+{bonus}%");
    }
}
