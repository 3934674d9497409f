using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Celebrates a new kind of fish farm: what it looks like, what it breeds and the first thing that comes with it.</summary>
public sealed class UnlockFoodFactoryPanel : PopupUIPanel
{
    public RewardStage Rewards { get; set; } = null!;

    public IconView factoryIcon { get; set; } = null!;

    public Label factoryName { get; set; } = null!;

    /// <param name="argObj">The farm's id in the table of buildings.</param>
    public override void SetArg(object? argObj)
    {
        BuildingData factory = DataManager.Buildings!.NewBuildingIllusion(Need<string>(argObj), 1);
        factoryIcon.Icon = BuildingPictures.Of(factory);
        factoryName.SetLocalization(factory.Name);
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
}
