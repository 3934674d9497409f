/*
 * Pays diamonds at every fifth species collected, from 5 to 120.
 */
namespace ZOLT;

public sealed class StaticBreedCollectionRewardConfig : BreedCollectionRewardConfig, IBuiltInTable
{
    public StaticBreedCollectionRewardConfig()
    {
        elements = [];
        for (int species = 5; species <= 120; species += 5)
        {
            // Below 100 species the reward is 5 more than their number, so 95 gives 100; from
            // there it climbs by 10 a row, with 110 for 100 and 150 for 120.
            elements.Add(new()
            {
                breed_amount = species,
                reward_id = ItemTypeConfig.Diamond,
                reward_amount = species < 100 ? species + 5 : (2 * species) - 90,
            });
        }

        // The loop adds rows by rising number, so the copy is in order without sorting.
        SortedElements = [.. elements];
        configKey = nameof(GameConfigKey.BreedCollectionReward);
    }
}
