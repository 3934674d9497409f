using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Sets the arena's scene up and leads the player to what comes next there: an area to open, or a battle.</summary>
public sealed class ArenaSceneInit : UIPageInit, ISceneContent
{
    private const float BlockedSeconds = 2;

    private bool isReady;

    public ExplorationGroup explorationGroup { get; set; } = null!;

    bool ISceneContent.IsReady => isReady && explorationGroup.levels.All(static area => area.areaView.IsReady);

    protected override void OnCreated()
    {
        Engine.Part<GameArt>();
        base.OnCreated();

        // Pages wait for the flight into the village, which ends with the village.
        CameraManager.IntroFinish = true;
        InitPageManager();
    }

    protected override void OnStart()
    {
        base.OnStart();
        StartRoutine(Init());
    }

    protected override void OnDestroyed()
    {
        // Whoever leaves before he has chosen the next area is free for other things.
        facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.ARENA_TIER_UP_ANIMATION, isOn: false);
        ArenaManager.LastBattleResult = null;
        if (ArenaManager.IsRunning && DataManager.PlayerData is not null)
        {
            RemoveMapEventNewHint();
        }

        base.OnDestroyed();
    }

    private IEnumerator<Wait?> Init()
    {
        QuestManager.InitAllQuestVisualData();
        Engine.Time.Scale = 1;
        ArenaManager.JoinArena();
        yield return null;
        explorationGroup.Refresh();
        isReady = true;
        yield return Wait.Until(() => LoadingPageManager.Of(Engine).Page is null);
        if (explorationGroup.MustExplore())
        {
            explorationGroup.GoToMatch();
            facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.ARENA_TIER_UP_ANIMATION, isOn: true);
            PageManager?.PopUpPage(PageEnum.ARENA_BLOCKER, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
            yield return Wait.Seconds(BlockedSeconds);
            PageManager?.RemovePopupPage(PageEnum.ARENA_BLOCKER);
        }

        explorationGroup.Refresh();
        facade.SendMessageCommand(NotiConst.ARENA_CHECK_STATE);
        facade.SendMessageCommand(NotiConst.ARENA_JOINED);
        RemoveMapEventNewHint();
        StartTimer(nameof(TickLoserPackState), 0, TickLoserPackState, 1);
        facade.SwitchBusScene(GameplayBusGameplayState_Scene.eScene.ARENA);
    }

    /// <remarks>The manager sends it, since the scene may be ending.</remarks>
    private void RemoveMapEventNewHint() => NewHints.Keep(ArenaManager, NewHintType.MAP_EVENT, isNew: false);

    /// <summary>A lost duel brings the shop's offer for losers, once.</summary>
    private void TickLoserPackState()
    {
        if (PromotionPacksManager is { LoserPack: { } pack } packs
            && RuleFacade.ShouldPopupLoserPack(pack, hasLost: ArenaManager.LastBattleResult == "lose"))
        {
            ArenaManager.LastBattleResult = null;
            StopTimer(nameof(TickLoserPackState));
            packs.ActivePack(PackCategoryNameEnum.Loser, pack);
            IapManager.ShowIapSharkPackPanel(pack, hint: null, scheduled: true);
        }
    }
}
