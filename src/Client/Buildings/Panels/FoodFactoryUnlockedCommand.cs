using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells of a new kind of fish farm, once the player is back in the village. The first levels go without.</summary>
[MessageCommand(PlayerDataUpdateEventConst.FOOD_FACTORY_UNLOCKED)]
public sealed class FoodFactoryUnlockedCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        if (message.Body is string factoryId && DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.FoodFactoryUnlockPopup)
            && DataManager.ConfigBuilding.Get(factoryId) is { } farm && BuildingListView.Rules.IsOffered(farm)
            && Facade.GetManager<SchedulePageManager>(ManagerName.SchedulePage) is { } pages)
        {
            pages.SchedulePopUpPage(
                PageEnum.BUILDING_UNLOCK_FACTORY, new ScheduledPageConditions(new ScheduledPageConditionScene(SceneType.VILLAGE)),
                PageAnimationType.SHOW_FROM_BOTTOM, factoryId);
        }
    }
}
