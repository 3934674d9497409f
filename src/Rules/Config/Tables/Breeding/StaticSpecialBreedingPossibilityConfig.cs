/*
 * Gives nine species, listed by id in FirstSpecies, the same entry: sequence 1 and target
 * possibility 100. The rows keep the order of that list.
 */
namespace ZOLT;

public sealed class StaticSpecialBreedingPossibilityConfig : SpecialBreedingPossibilityConfig, IBuiltInTable
{
    private static readonly string[] FirstSpecies =
        ["300001", "100001", "100003", "200006", "200010", "300002", "100009", "200002", "300013"];

    public StaticSpecialBreedingPossibilityConfig()
    {
        elements = [.. FirstSpecies.Select(id => new SpecialBreedingPossibilityConfigElement
        {
            breed_id = id,
            sequence = 1,
            target_possibility = 100,
        })];
        configKey = nameof(GameConfigKey.SpecialBreedingPossibility);
    }
}
