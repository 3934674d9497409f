/*
 * Keeps one stored entry per shark family with the state of its reward. PostLoad adds entries for
 * families that are new in the tables, so that later lookups find them. The step to REWARD is made
 * in FishDatasProxy when a new shark completes a family.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Which shark families the player has completed.</summary>
public sealed class FishFamilyDatasProxy : RecordProxy<FishFamilyDatas>
{
    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        AppendNewFamilies();
    }

    public FishFamilyData? Get(int familyID) => Record.familyDatas.Find(family => family.familyID == familyID);

    public FishFamilyData? Get(string familyTag) =>
        GameConfigCollection.GetFamilyChestConfig().Get(familyTag) is { } row ? Get(row.family_id) : null;

    /// <summary>The families of all species that a player can own, each once.</summary>
    public List<FamilyChestConfigItem> GetAllBreedFamily()
    {
        FamilyChestConfig chests = GameConfigCollection.GetFamilyChestConfig();
        return
        [
            .. GameConfigCollection.GetBreedConfig().FindAllAvailable()
                .Select(breed => chests.Get(breed.family_id))
                .OfType<FamilyChestConfigItem>()
                .Distinct(),
        ];
    }

    public void AppendNewFamilies()
    {
        foreach (FamilyChestConfigItem row in GetAllBreedFamily())
        {
            // Existing entries keep their reward state, so calling this again adds nothing. A new
            // entry starts at NULL, the enum's zero value.
            if (Get(row.family_id) is null)
            {
                Record.familyDatas.Add(new FishFamilyData { familyID = row.family_id });
            }
        }
    }

    /// <summary>
    /// A family counts as complete whether its reward still waits or has been taken.
    /// </summary>
    public int CountCompletedFamily() =>
        Record.familyDatas.Count(family => family.rewardState is FishFamilyData.eState.REWARD or FishFamilyData.eState.FINISHED);
}
