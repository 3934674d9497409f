using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Turns what a player gets into the cards that reward pages show.</summary>
public static class Gifts
{
    /// <summary>Packs show what is in them; several helpings of one thing share a card.</summary>
    public static List<Gift> Of(IEnumerable<Item> rewards) => AddUp(rewards).ConvertAll(Of);

    /// <summary>Unpacks rewards and puts helpings of one thing together.</summary>
    public static List<Item> AddUp(IEnumerable<Item> rewards)
    {
        List<Item> items = [];
        foreach (Item item in ItemPackService.UnpackItems(rewards))
        {
            if (item is not (FishItem or BreedItem) && items.Find(other => other.ItemId == item.ItemId) is { } same)
            {
                items[items.IndexOf(same)] = DataManager.ItemGenerator.SpawnItem(item.ItemId, same.Amount + item.Amount);
            }
            else
            {
                items.Add(item);
            }
        }

        return items;
    }

    public static Gift Of(Item item) => item switch
    {
        FishItem fish => OfShark(DataManager.Breeds.Get<Breed>(fish.BreedId)),
        BreedItem recipe => OfRecipe(recipe.BreedId),
        SeaAnimalItem animal => OfSeaAnimal(animal),
        _ => new Gift(ItemIcons.Of(item), ItemService.AmountString(item), GroundOf(item.ItemId)),
    };

    /// <exception cref="ArgumentException">It is neither an item nor a species nor a building.</exception>
    public static Gift Of(IRewardDisplayable reward) => reward switch
    {
        IItemRewardDisplayable item => Counted(Of(item.GetItem())),
        IRecipeRewardDisplayable recipe => OfRecipe(recipe.GetBreedID()),
        IBuildingRewardDisplayable building => OfBuilding(building.GetBuildingID(), building.IsFirst),
        _ => throw new ArgumentException($"{reward} is no reward that lists know", nameof(reward)),
    };

    public static Gift OfShark(Breed breed) => new(
        ItemIcons.OfShark(breed), SharkNames.Of(breed), Skin.Lagoon,
        IsNew: DataManager.Fishes?.GetWithBreedId(breed.Id) is null)
    {
        Portrait = ItemIcons.OfShark(breed) + "-face",
    };

    /// <param name="id">Of the table of buildings.</param>
    /// <param name="isNew">False when the player could build some before.</param>
    public static Gift OfBuilding(string id, bool isNew)
    {
        BuildingData building = DataManager.Buildings!.NewBuildingIllusion(id, 1);
        return new(BuildingPictures.Of(building), LumentaLocalization.TryGet(building.Name), Skin.Lagoon, isNew, IsOneMore: !isNew);
    }

    private static Gift OfRecipe(string breedId) => OfShark(DataManager.Breeds.Get<Breed>(breedId)) with { IsToBreed = true };

    private static Gift Counted(Gift gift) => gift.Portrait is null ? gift with { Text = "X" + gift.Text } : gift;

    private static Gift OfSeaAnimal(SeaAnimalItem animal)
    {
        string name = DataManager.ConfigSeaAnimal.GetByPrefix(animal.BreedId) is [var row, ..] ? "SEA_ANIMAL_" + row.animal_name : "PROSPERITY_ANIMAL_BOOST";
        return new(ItemIcons.Of(animal), LumentaLocalization.TryGet(name), Skin.Lagoon) { Portrait = ItemIcons.Of(animal) };
    }

    private static Skin GroundOf(string itemId) => ItemIcons.Of(itemId) switch
    {
        "diamond" => Skin.Violet,
        "coin" or "star" or "chest" => Skin.Sun,
        "food" => Skin.Kelp,
        _ => Skin.Lagoon,
    };
}
