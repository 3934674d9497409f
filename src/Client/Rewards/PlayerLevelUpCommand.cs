namespace ZOLT;

/// <summary>Lets offers and daily events follow a new level, and asks for its page, which comes when nothing else holds the player up.</summary>
[MessageCommand(PlayerDataUpdateEventConst.PLAYER_LEVEL_UP)]
public sealed class PlayerLevelUpCommand : ControllerCommand
{
    private const int TrackedLevel = 7;

    public override void Execute(IMessage message)
    {
        if (message.Body is PlayerLevelUpCommandParam levelUp)
        {
            Facade.GetManager<PromotionPacksManager>(ManagerName.PromotionPacks)?.SyncPendingPacks();
            if (levelUp.level == TrackedLevel)
            {
                PluginManager.TrackEvent($"reach_player_level_{TrackedLevel}");
            }

            Facade.GetManager<DailyEventManager>(ManagerName.DailyEvent)?.FetchAndSortDailyEvents();
            Facade.AskBus(GamePlayBusId.PlayerLevelUp, "PlayerLevelUp", () => Facade.GetManager<PageManager>(ManagerName.PageManager)?.PopUpPage(
                PageEnum.VILLAGE_PLAYER_LEVEL_UP, PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<PlayerLevelUpCommandParam>(levelUp), single: true));
        }
    }
}
