using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Collects what all food factories have made. It is there while its feature is open and the player has one.</summary>
public sealed class HudButtonCollectAllFoodFactory : HudButtonBase
{
    protected override void OnStart() => Repeat(Check, 1);

    protected override void OnClick()
    {
        base.OnClick();
        if (DataManager.Storage?.IsFull(StorageConfig.StockType.DEFAULT) == true)
        {
            facade.ShowHint("STORAGE_FULL_HARVEST");
            return;
        }

        long before = StoredFood;
        facade.SendMessageCommand(PlayerDataUpdateEventConst.VILLAGE_COLLECT_ALL_FOOD_FACTORY);
        if (StoredFood > before)
        {
            AudioManager.Play("ZOLT_UI_Collectable_OS");
        }
        else
        {
            AudioManager.Play("ZOLT_UI_Uncollectable_OS");
            facade.ShowHint("NOTHING_TO_HARVEST");
        }

        Check();
    }

    private static long StoredFood => DataManager.Storage?.GetTotalItems(StorageConfig.StockType.DEFAULT) ?? 0;

    private void Check()
    {
        List<BuildingData> farms = DataManager.Buildings!.GetWithType(BuildingType.FACTORY);
        Transform.LocalScale = !CheckFeatureLocked() && farms.Count > 0 ? Vector3.One : Vector3.Zero;
        SceneObject.GetScript<RoundButton>()!.Disabled = !farms.Exists(farm => ProduceManager.GetCollectable(farm.Id!) is not null);
    }
}
