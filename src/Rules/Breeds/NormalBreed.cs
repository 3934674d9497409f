/*
 * Supplies Breed with the row of an ordinary species and answers from it what depends on the
 * tables, such as broadcasts, instant unlock and instant growth. InitBreedConfig fetches both the
 * row and the trial table, so it has to run before those members are read.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>An ordinary species.</summary>
public sealed class NormalBreed : Breed, IBreedClassifiable, IBreedFertile, IBreedFightable, IBreedGettable,
    IBreedGrowable, IBreedTrainable, IBreedWorkable
{
    private BreedConfigItem row = null!;
    private TrialConfig trialConfig = null!;

    public override bool ShouldBroadcastMessage => row.broadcast_message_tag > 0;

    public override int FastUnlockRequiredPlayerLevel => row.social_point_unlock_required_player_level;

    /// <summary>
    /// Only exactly 1 switches it on; 0 and 2 both leave it off.
    /// </summary>
    public override bool FastMaxLevelAfterBreedingEnabled => row.hc_level_up_level == 1;

    public override bool CanUnlockInEvent() => false;

    public override bool CanUnlockInPvE() => trialConfig.FindSectionWithBreedID(BreedId) is not null;

    public override Item? GetFastPointUnlockCost() => Spawn(ItemTypeConfig.SocialPoint, row.social_point_unlock_cost);

    public override Item? GetFastMaxLevelCost() => Spawn(ItemTypeConfig.Diamond, row.hc_level_up_cost);

    protected override BreedConfigItemAvailable? InitBreedConfig(GameConfigCollection gameConfigCollection, string breedId)
    {
        trialConfig = gameConfigCollection.GetTrialConfig();
        // The ! only quiets the compiler; a missing row is still returned as null.
        row = gameConfigCollection.GetBreedConfig().Get(breedId)!;
        return row;
    }
}
