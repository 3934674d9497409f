/*
 * Narrows Breed to a species of the event table. Of the unlock checks overridden here only the one
 * for events says yes, and the shortcuts by social points and diamonds are off. These answers are
 * constants; only InitBreedConfig reads a table.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>A species that only live events give. It does not breed.</summary>
public sealed class EventBreed : Breed, IBreedClassifiable, IBreedFightable, IBreedGettable, IBreedGrowable,
    IBreedTrainable, IBreedWorkable
{
    public override bool ShouldBroadcastMessage => false;

    public override int FastUnlockRequiredPlayerLevel => 0;

    public override bool FastMaxLevelAfterBreedingEnabled => false;

    public override bool CanUnlockWithPlayerLevelUp() => false;

    public override bool CanUnlockByExploration() => false;

    public override bool CanUnlockFromChest() => false;

    public override bool CanUnlockInEvent() => true;

    public override bool CanUnlockInPvE() => false;

    /// <summary>
    /// Null says that there is no such offer, whereas an amount of 0 would read as free.
    /// </summary>
    public override Item? GetFastPointUnlockCost() => null;

    public override Item? GetFastMaxLevelCost() => null;

    protected override BreedConfigItemAvailable? InitBreedConfig(GameConfigCollection gameConfigCollection, string breedId) =>
        gameConfigCollection.GetBreedConfig().GetEvent(breedId);
}
