/*
 * Builds text keys, not the texts themselves, from a fixed prefix and an upper-cased breed name or
 * family tag: a breed named "Reef" gives "BREEDNAME_REEF".
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>Finds the texts of a species or a family.</summary>
public static class LocalizeKeyEncoder
{
    public static string BreedName(IBreedIdentifiable breed) => "BREEDNAME_" + breed.Name.ToUpperInvariant();

    public static string BreedDescription(IBreedIdentifiable breed) => "BREED_DESC_" + breed.Name.ToUpperInvariant();

    public static string FamilyName(int familyId) => "FAMILYNAME_" + TagOf(familyId);

    public static string FamilyDescription(int familyId) => "FAMILY_DESC_" + TagOf(familyId);

    /// <summary>
    /// The id must have an entry in the family chest config.
    /// </summary>
    private static string TagOf(int familyId) => DataManager.ConfigFamilyChest.Get(familyId)!.family_tag.ToUpperInvariant();
}
