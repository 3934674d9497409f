using ZOLT.Client;

namespace ZOLT;

/// <summary>To where skills are trained, or to the shop while the player has no such building.</summary>
public sealed class GoToTrainingBehaviour(Base call) : Behaviour(call, [SceneType.VILLAGE])
{
    protected override void DoGo()
    {
        if (DataManager.Buildings!.GetWithType(BuildingType.SOCIAL_TRAINING_ROOM) is [var room, ..])
        {
            GoToBuilding(room);
        }
        else
        {
            FeaturePages.Transfer(PageEnum.BUILDING_SHOP, arg: BuildingListView.eState.BUILDING);
        }
    }
}

/// <summary>To the team of the arena. Behind it lies the page from which the next duel begins.</summary>
public sealed class GoToArenaTeamBehaviour(Base call) : Behaviour(call, [SceneType.VILLAGE])
{
    protected override void DoGo()
    {
        FeaturePages.Transfer(PageEnum.ARENA_MAIN_PANEL, PageAnimationType.SHOW_WITHOUT_ANIM);
        FeaturePages.Transfer(PageEnum.BATTLE_CHOOSE_DETAIL, PageAnimationType.SHOW_FROM_RIGHT);
    }
}
