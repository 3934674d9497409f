namespace ZOLT;

/// <summary>To the team of the arena. Behind it lies the page from which the next duel begins.</summary>
public sealed class GoToArenaTeamBehaviour(Base call) : Behaviour(call, [SceneType.VILLAGE])
{
    protected override void DoGo()
    {
        FeaturePages.Transfer(PageEnum.ARENA_MAIN_PANEL, PageAnimationType.SHOW_WITHOUT_ANIM);
        FeaturePages.Transfer(PageEnum.BATTLE_CHOOSE_DETAIL, PageAnimationType.SHOW_FROM_RIGHT);
    }
}
