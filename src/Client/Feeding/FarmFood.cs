using ZOLT.Client;

namespace ZOLT.Feed;

/// <summary>The food of sharks with a taste of their own: only a fish farm makes it.</summary>
public static class FarmFood
{
    public static string NameOf(string food) => LumentaLocalization.TryGet("FOOD_" + DataManager.ConfigItem.Get(food)!.name.ToUpperInvariant());

    /// <summary>Says that a species has such a taste; empty for one that eats what all lands bring.</summary>
    public static string DescribeTaste(Breed breed) =>
        breed.Food == ItemTypeConfig.CurrencyFood ? "" : LumentaLocalization.TryGet("FOOD_TASTE", ("FOOD", NameOf(breed.Food)));

    /// <summary>Says it to a player whose stock has run out, with the giant form as soon as that can be had.</summary>
    public static string DescribeWays(Breed breed) => DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.GiantFood)
        ? LumentaLocalization.TryGet("FOOD_GIANT_TASTE", ("TASTE", DescribeTaste(breed)))
        : DescribeTaste(breed);

    /// <summary>The farm that makes a food, and the way there; null for what all lands bring.</summary>
    public static (string Name, Action Go)? WayTo(Base page, string food)
    {
        if (food == ItemTypeConfig.CurrencyFood)
        {
            return null;
        }

        BuildingConfigItem farm = DataManager.ConfigBuilding.Get(DataManager.FoodFactoryCollection!.GetFactoriesByFood(food)[0])!;
        return (LumentaLocalization.TryGet(farm.GetShopItem().loc_name), () => GoTo(page, farm.id));
    }

    private static void GoTo(Base page, string farm)
    {
        page.PageManager?.DestroyAllPopUpPages(PageAnimationType.NULL);
        page.facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        new GoToFishFarmBehaviour(page, farm).Go();
    }
}
