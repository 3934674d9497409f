using ZOLT.Client;

namespace ZOLT.Feed;

/// <summary>The food of sharks with a taste of their own: only a fish farm makes it.</summary>
public static class FarmFood
{
    public static string NameOf(string food) => LumentaLocalization.TryGet("FOOD_" + DataManager.ConfigItem.Get(food)!.name.ToUpperInvariant());

    /// <summary>Says that a species has such a taste; empty for one that eats what all lands bring.</summary>
    public static string DescribeTaste(Breed breed) =>
        HasOwnTaste(breed) ? LumentaLocalization.TryGet("FOOD_TASTE", ("FOOD", NameOf(breed.Food))) : "";

    /// <summary>Says it to a player whose stock has run out: what would fill it at once, or what keeps his farm from doing so.</summary>
    /// <param name="breed">Of the hungry shark.</param>
    /// <param name="lack">How much of its food is missing.</param>
    public static string DescribeLack(Breed breed, long lack) =>
        FindSpare(breed.Food, lack) is { } spare ? LumentaLocalization.TryGet("FOOD_SWAP", ("FOOD", NameOf(spare)))
        : HasOwnTaste(breed) && LacksStorage(breed.Food) ? LumentaLocalization.TryGet("FOOD_NEEDS_STORAGE", ("TASTE", DescribeTaste(breed)))
        : DescribeTaste(breed);

    /// <summary>Speaks of the giant form too, as soon as that can be had.</summary>
    /// <inheritdoc cref="DescribeLack"/>
    public static string DescribeWays(Breed breed, long lack) =>
        DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.GiantFood) && FindSpare(breed.Food, lack) is null
            ? LumentaLocalization.TryGet("FOOD_GIANT_TASTE", ("TASTE", DescribeLack(breed, lack)))
            : DescribeLack(breed, lack);

    /// <summary>
    /// The market if it can help at once, else the farm that makes a food, or the storage without which it gives none, and the way there; null for what
    /// all lands bring.
    /// </summary>
    public static (string Name, Action Go)? WayTo(Base page, string food, long lack)
    {
        if (food == ItemTypeConfig.CurrencyFood)
        {
            return null;
        }

        BuildingConfigItem building =
            FindSpare(food, lack) is not null ? DataManager.ConfigBuilding.GetWithType(BuildingType.FISH_MARKET)!
            : LacksStorage(food) ? DataManager.ConfigBuilding.GetWithType(BuildingType.STORAGE)!
            : DataManager.ConfigBuilding.Get(FarmsOf(food)[0])!;
        return (LumentaLocalization.TryGet(building.GetShopItem().loc_name), () => GoTo(page, building.id));
    }

    private static bool HasOwnTaste(Breed breed) => breed.Food != ItemTypeConfig.CurrencyFood;

    /// <summary>The food of which the player has most, if the market gives him all that he lacks for it; null while he has no market.</summary>
    private static string? FindSpare(string food, long lack)
    {
        if (food == ItemTypeConfig.CurrencyFood || !BuildingCondition.IsBuildingConstructed(BuildingType.FISH_MARKET))
        {
            return null;
        }

        string? spare = DataManager.FoodFactoryCollection!.GetAllFood()
            .Where(other => other != food && other != ItemTypeConfig.CurrencyFood).MaxBy(DataManager.Storage!.GetItemAmount);
        return spare is not null && FoodExchangePanel.Exchanged(DataManager.Storage.GetItemAmount(spare)) >= lack ? spare : null;
    }

    private static List<string> FarmsOf(string food) => DataManager.FoodFactoryCollection!.GetFactoriesByFood(food);

    /// <summary>There is a farm that could give the food, and nothing that could keep it.</summary>
    private static bool LacksStorage(string food) =>
        FarmsOf(food).Exists(static farm => DataManager.Buildings!.GetWithConfigId(farm).Count > 0)
        && !BuildingCondition.IsBuildingConstructed(BuildingType.STORAGE);

    private static void GoTo(Base page, string building)
    {
        page.PageManager?.DestroyAllPopUpPages(PageAnimationType.NULL);
        page.facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        new GoToOwnBuildingBehaviour(page, [SceneType.VILLAGE], building).Go();
    }
}
