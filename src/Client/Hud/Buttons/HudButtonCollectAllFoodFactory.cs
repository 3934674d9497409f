/*
 * Once a second Check shows the button if the feature is open and a producer exists, and disables
 * it while none has anything to collect. A click sends one command for the whole village, unless
 * the storage is full, then runs Check at once instead of waiting for the next tick.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Collects what all farms and mines have made. It is there while its feature is open and the player has one.</summary>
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

        // Read before the command goes out, because collecting can empty the producers and the
        // wrong sound would follow.
        bool isAnythingReady = Producers.Exists(IsReady);
        facade.SendMessageCommand(PlayerDataUpdateEventConst.VILLAGE_COLLECT_ALL_FOOD_FACTORY);
        if (isAnythingReady)
        {
            AudioManager.Play("ZOLT_UI_Collectable_OS");
        }
        else
        {
            // Reachable although the button is then disabled: the base class also answers refused
            // presses.
            AudioManager.Play("ZOLT_UI_Uncollectable_OS");
            facade.ShowHint("NOTHING_TO_HARVEST");
        }

        Check();
    }

    private static List<BuildingData> Producers =>
        [.. DataManager.Buildings!.GetWithType(BuildingType.FACTORY), .. DataManager.Buildings.GetWithType(BuildingType.GOLD_MINE)];

    private bool IsReady(BuildingData producer) => ProduceManager.GetCollectable(producer.Id!) is not null;

    private void Check()
    {
        List<BuildingData> producers = Producers;
        // CheckFeatureLocked comes first, since on a change it may set the scale itself; this line
        // then has the last word.
        Transform.LocalScale = !CheckFeatureLocked() && producers.Count > 0 ? Vector3.One : Vector3.Zero;
        SceneObject.GetScript<RoundButton>()!.Disabled = !producers.Exists(IsReady);
    }
}
