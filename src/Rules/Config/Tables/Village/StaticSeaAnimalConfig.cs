/*
 * Generates the sea animal table from a short species list, three variants for each species, then
 * indexes the rows by their id as text.
 */
namespace ZOLT;

public sealed class StaticSeaAnimalConfig : SeaAnimalConfig, IBuiltInTable
{
    /// <summary>The species with the digit that stands for them in an animal's id.</summary>
    private static readonly (int Digit, string Name)[] Species =
    [
        (1, "Narwhal"), (2, "MantaRay"), (3, "Seal"), (4, "SpermWhale"), (5, "KillerWhale"), (6, "BlueWhale"),
        (0, "SeaTurtle"),
    ];

    public StaticSeaAnimalConfig()
    {
        foreach ((int digit, string name) in Species)
        {
            for (int variant = 1; variant <= 3; variant++)
            {
                // The id is 900000 plus ten times the digit plus the variant: MantaRay with
                // variant 3 becomes 900023 with the mesh MantaRay_3.
                animals.Add(new()
                {
                    animal_id = 900000 + (10 * digit) + variant,
                    animal_name = name,
                    mesh = $"{name}_{variant}",
                });
            }
        }

        // Must follow the loop, since GetByPrefix searches this dictionary and not the list. Two
        // species with the same digit would make ToDictionary throw.
        animalDict = animals.ToDictionary(row => row.GetConfigItemKey());
        configKey = nameof(GameConfigKey.SeaAnimals);
    }
}
