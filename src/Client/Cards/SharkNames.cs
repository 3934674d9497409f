using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What cards and pages call a shark, so that it has one name everywhere.</summary>
public static class SharkNames
{
    public static string Of(IBreedIdentifiable breed) => LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedName(breed));

    /// <summary>A shark's own name, whoever it belongs to; its species where it has none. Safe to show as markup.</summary>
    public static string Of(FishData fish) =>
        Base64Util.TryDecode(fish.Name) is { Length: > 0 } own && !IsInternalName(own, fish.Breed) ? TextMarkup.Plain(own) : Of(fish.Breed);

    /// <summary>
    /// Until the player names them, sharks that come as gifts bear the internal name of their item, those out of the arena's chests that of
    /// their species, those of cheats its id, and those won from invented opponents their place in the team.
    /// </summary>
    private static bool IsInternalName(string name, Breed breed) =>
        name == breed.BreedName
        || name == FishDataHelper.CheatName(breed.BreedId)
        || BattleVirtualTeam.IsPlaceName(name)
        || DataManager.ConfigItem.Elements.Any(item => item.name == name && item.type_obj == breed.Id);
}
