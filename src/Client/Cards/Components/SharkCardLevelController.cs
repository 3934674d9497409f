/*
 * Writes a shark's level on the card and flags it against requiredLevel. SetRequiredLevel redraws
 * at once, while setting the property alone shows only at the next Refresh.
 */
namespace ZOLT;

/// <summary>The level of one of the player's sharks.</summary>
public sealed class SharkCardLevelController : SharkCardComponentController
{
    /// <summary>Sharks below it stand out.</summary>
    public int requiredLevel { get; set; }

    public override void Init(FishData fishData)
    {
        base.Init(fishData);
        Refresh();
    }

    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        Face.Level = "";
    }

    public void SetRequiredLevel(int level)
    {
        requiredLevel = level;
        Refresh();
    }

    public override void Refresh()
    {
        // With requiredLevel 10, level 9 is flagged and level 10 is not.
        if (fishData is { } fish)
        {
            (Face.Level, Face.IsTooLow) = (Amounts.Write(fish.Level), fish.Level < requiredLevel);
        }
    }
}
