using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>Gives each species its way of swimming in the village. Its class sets the temper, its body the rest.</summary>
public sealed class VillageSharkHabits : DataAsset
{
    private static readonly SharkRecipe Usual = new();

    /// <summary>By class: the values of a shark of the usual build.</summary>
    public Dictionary<string, BattleSharkVisualVillageConfig> Classes { get; } = [];

    /// <summary>The meal of species whose teeth are too small to be heard.</summary>
    public string SwallowSound { get; set; } = "";

    /// <summary>Teeth of this share of the body's length and longer ones snap.</summary>
    public float SnappingTeeth { get; set; }

    /// <remarks>Quick tails and long bodies cover more way; short and supple ones turn more tightly; large eyes see farther.</remarks>
    public BattleSharkVisualVillageConfig Of(SharkRecipe species)
    {
        BattleSharkVisualVillageConfig temper = Classes[species.Class];
        float size = species.Length / Usual.Length;
        return temper with
        {
            VillageSpeed = temper.VillageSpeed * (species.Swim.Pace / Usual.Swim.Pace) * MathF.Pow(size, 0.3f),
            VillageRotationSpeed = temper.VillageRotationSpeed * (1 + (0.6f * (species.Swim.Winding - Usual.Swim.Winding))) / MathF.Sqrt(size),
            VillageDetectiveRange = temper.VillageDetectiveRange * MathF.Pow(species.Eyes.Radius / Usual.Eyes.Radius, 0.3f),
            VillageFeedSFX = species.Mouth.ToothLength < SnappingTeeth ? SwallowSound : temper.VillageFeedSFX,
        };
    }
}
