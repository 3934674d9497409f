namespace ZOLT;

/// <summary>Finds the texts of a species.</summary>
public static class LocalizeKeyEncoder
{
    public static string BreedName(IBreedIdentifiable breed) => "BREEDNAME_" + breed.Name.ToUpperInvariant();

    public static string BreedDescription(IBreedIdentifiable breed) => "BREED_DESC_" + breed.Name.ToUpperInvariant();
}
