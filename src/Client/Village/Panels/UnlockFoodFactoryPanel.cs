using Vantor;
using ZOLT.Client;
using ZOLT.Feed;

namespace ZOLT;

/// <summary>Celebrates a new kind of fish farm: what it looks like, what it breeds and the first thing that comes with it.</summary>
public sealed class UnlockFoodFactoryPanel : PopupUIPanel
{
    public RewardStage Rewards { get; set; } = null!;

    public IconView factoryIcon { get; set; } = null!;

    public Label factoryName { get; set; } = null!;

    /// <summary>Names a shark of the player that needs the farm, or tells when a golden one can be built.</summary>
    public Label Eater { get; set; } = null!;

    /// <param name="argObj">The farm's id in the table of buildings.</param>
    public override void SetArg(object? argObj)
    {
        BuildingData factory = DataManager.Buildings!.NewBuildingIllusion(Need<string>(argObj), 1);
        factoryIcon.Icon = BuildingPictures.Of(factory);
        factoryName.SetLocalization(factory.Name);
        Eater.SetRawText(DescribeEater(factory));
        Rewards.Play(GiftsOf(factory));
    }

    /// <summary>The farm's fish first.</summary>
    public static List<Gift> GiftsOf(BuildingData factory)
    {
        List<Gift> gifts = [];
        if (DataManager.ConfigProduce.GetByBuildingLevelId(factory.LevelConfig.id, 0) is { } product)
        {
            gifts.Add(new Gift(ItemIcons.Of(product.item_id), LumentaLocalization.TryGet("FARM_UNLOCK_FOOD"), Skin.Kelp, IsNew: true));
        }

        List<ItemDesc> rewards = DataManager.ConfigBuilding.Get(factory.ConfigId)!.GetShopItem().unlock_rewards;
        gifts.AddRange(Gifts.Of(rewards.Select(DataManager.ItemGenerator.SpawnItem)).Take(1));
        return gifts;
    }

    private static string DescribeEater(BuildingData factory)
    {
        if (BuildingShopRules.IsDeluxeFishery(factory.ConfigId) && !BuildingListView.Rules.HasDeluxeFisheries)
        {
            int level = FeatureUnlockSpecification.GetUnlockLevel(DataManager.GameConfigCollection, FeatureUnlockConfigItem.eFeature.Subscription);
            return LumentaLocalization.TryGet("FARM_UNLOCK_GOLDEN", ("LEVEL", level));
        }

        string? food = DataManager.ConfigProduce.GetByBuildingLevelId(factory.LevelConfig.id, 0)?.item_id;
        return DataManager.Fishes!.GetAll().Find(shark => shark.Breed.Food == food) is { Breed: var breed }
            ? LumentaLocalization.TryGet("FARM_UNLOCK_EATER", ("BREED", SharkNames.Of(breed)), ("FOOD", FarmFood.NameOf(breed.Food)))
            : "";
    }
}
