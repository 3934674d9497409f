using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT.Party;

/// <summary>The sea animals that come to a kind of party.</summary>
internal static class PartyAnimals
{
    public const string Dance = "Dance";

    private const int DigitsOfSpecies = 5;

    /// <summary>The player's own animals of the party's breeds come first; their relatives fill the places that are left.</summary>
    public static List<SeaAnimalConfigItem> Invite(PartyConfigElement kind, int places, SceneRandom chance)
    {
        List<SeaAnimalData> owned = DataManager.Fishes!.GetAllSeaAnimals();
        List<SeaAnimalConfigItem> guests =
            [.. kind.breed_ids.SelectMany(breed => owned.Where(animal => animal.BreedId == breed)).Take(places).Select(static animal => Row(animal.BreedId))];
        List<SeaAnimalConfigItem> relatives = DataManager.ConfigSeaAnimal.GetByPrefix(kind.breed_ids[0][..DigitsOfSpecies]);
        while (guests.Count < places)
        {
            guests.Add(chance.Pick(relatives));
        }

        return guests;
    }

    public static SeaAnimalConfigItem Row(string breedId) => DataManager.ConfigSeaAnimal.Get(int.Parse(breedId));

    /// <summary>Makes an animal's model. Whale and seal dance at one size.</summary>
    /// <param name="length">From nose to tail, in units of the parent.</param>
    public static SceneObject Copy(SeaAnimalConfigItem animal, SceneObject parent, float length)
    {
        AssetLibrary assets = parent.Engine.Assets;
        SceneObject model = assets.Load<Template>(VillageArtMaker.Animals + animal.mesh)!.Copy(parent);
        model.Transform.LocalScale = new Vector3(length / assets.Load<AnimalRecipe>(AnimalWorkshop.Recipes + animal.mesh)!.Length);
        return model;
    }
}
