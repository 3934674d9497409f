using Vantor;
using static ZOLT.ClanManager;
using static ZOLT.GameplayBusGameplayState;
using static ZOLT.GameplayBusGameplayState_BuildingEdit;
using static ZOLT.GameplayBusGameplayState_Flag;
using static ZOLT.GameplayBusGameplayState_Scene;

namespace ZOLT;

/// <summary>Where the player is.</summary>
public sealed class GameplayBusConditionData_Scene : GameplayBusConditionData
{
    public eScene MainScene;
    public eSubScene SubScene;

    public override bool Match(IGameplayInfo gameplayInfo) => gameplayInfo.IsMatch(eType.SCENE, (int)MainScene + (int)SubScene);
}

/// <summary>The player is just coming home to the village from elsewhere in the game: he has not seen a picture of it yet.</summary>
/// <remarks>A page that opens now comes with the village itself, before he can reach for anything. Whoever starts the game is greeted in other ways.</remarks>
public sealed class GameplayBusConditionData_Arrival : GameplayBusConditionData
{
    public override bool Match(IGameplayInfo gameplayInfo) =>
        gameplayInfo.StateOf<GameplayBusGameplayState_Scene>(eType.SCENE).ArrivedIn == GameEngine.Current.Time.FrameCount
        && AppFacade.Instance.GetManager<SceneSwitchManager>(ManagerName.SceneSwitch)?.GetLastScene() is not SceneType.LOADING;
}

/// <summary>No battle or party runs, no loading page covers the way home, and the player is not where trials are fought.</summary>
/// <remarks>The pages of the trials open only when their globe has turned: news that came before would lie below them.</remarks>
public sealed class GameplayBusConditionData_NoBattle : GameplayBusConditionData
{
    public override bool Match(IGameplayInfo gameplayInfo) =>
        AppFacade.Instance.GetManager<SceneSwitchManager>(
            ManagerName.SceneSwitch)?.GetCurrentScene() is not (SceneType.BATTLE or SceneType.RAID or SceneType.PARTY or SceneType.Trial)
        && LoadingPageManager.Of(GameEngine.Current).Page is null;
}

/// <summary>Whether pages of the game are open.</summary>
public sealed class GameplayBusConditionData_GameplayUI : GameplayBusConditionData
{
    public GameplayBusGameplayState_UI.eStatusType Status;
    public PageEnum Page;
    public GameplayBusGameplayState_UI.eUIPageSubState PageState;
    public PopUpLayer Layer = PopUpLayer.NORMAL;

    public override bool Match(IGameplayInfo gameplayInfo) =>
        gameplayInfo.IsMatch(eType.UI, new MatchDataGamePlayUI(Status, Page, PageState, Layer));
}

/// <summary>Whether pages of the tutorial are open.</summary>
public sealed class GameplayBusConditionData_TutorialUI : GameplayBusConditionData
{
    public GameplayBusGameplayState_UI.eStatusType Status;
    public TutorialPageEnum Page;

    public override bool Match(IGameplayInfo gameplayInfo) => gameplayInfo.IsMatch(eType.UI, new MatchDataTutorialUI(Status, Page));
}

/// <summary>No page has been open for a while, or, among pages, none has come or gone.</summary>
public sealed class GameplayBusConditionData_Rest : GameplayBusConditionData
{
    public float Seconds;

    /// <summary>Seconds for which the player has touched nothing: a page that came now would catch no tap that was meant for something else.</summary>
    public float Untouched;

    /// <summary>Pages may be open, as on a globe: it is enough that none has come or gone for a while.</summary>
    public bool AmongPages;

    public override bool Match(IGameplayInfo gameplayInfo)
    {
        GameplayBusGameplayState_UI pages = gameplayInfo.StateOf<GameplayBusGameplayState_UI>(eType.UI);
        double now = GameEngine.Current.Time.Now;
        double? since = AmongPages ? pages.ChangedAt : pages.ClearSince;
        return since + Seconds <= now && GameEngine.Current.Input.LastUsed + Untouched <= now;
    }
}

/// <summary>A certain page has closed this moment. What opens now follows it like its next leaf, before the player turns to the village.</summary>
public sealed class GameplayBusConditionData_After : GameplayBusConditionData
{
    private const double Moment = .5;

    public PageEnum Page;

    public override bool Match(IGameplayInfo gameplayInfo)
    {
        GameplayBusGameplayState_UI pages = gameplayInfo.StateOf<GameplayBusGameplayState_UI>(eType.UI);
        return pages.LastPage == Page && pages.ClearSince + Moment >= GameEngine.Current.Time.Now;
    }
}

/// <summary>No button has just led the player to a building, whose hint would vanish under a page.</summary>
public sealed class GameplayBusConditionData_NotLed : GameplayBusConditionData
{
    public override bool Match(IGameplayInfo gameplayInfo) => !GoPlan.IsGoToBuildingActive;
}

/// <summary>No request of the kind is about to be served: its page or its words would take the next tap.</summary>
public sealed class GameplayBusConditionData_NoneWaits : GameplayBusConditionData
{
    public string ProfileId = "";

    public override bool Match(IGameplayInfo gameplayInfo) => !GameplayBusRequestInfoWatcher.IsRequestWithProfileIdInSequence(ProfileId);
}

/// <summary>No lesson is under way, also none that waits for the player to do what it has asked for.</summary>
public sealed class GameplayBusConditionData_NoLesson : GameplayBusConditionData
{
    public override bool Match(IGameplayInfo gameplayInfo) =>
        AppFacade.Instance.GetManager<TutorialManager>(ManagerName.Tutorial)?.IsTeaching != true;
}

/// <summary>The player is not planting decorations, which does not count as editing a building.</summary>
public sealed class GameplayBusConditionData_NotPlanting : GameplayBusConditionData
{
    public override bool Match(IGameplayInfo gameplayInfo) =>
        AppFacade.Instance.GetManager<PutBuilding>(ManagerName.PutBuilding)?.Decorating != true;
}

/// <summary>How many pages of a kind are open.</summary>
public sealed class GameplayBusConditionData_UIPageCount : GameplayBusConditionData
{
    public ePageType PageType;
    public PopUpLayer Layer = PopUpLayer.NORMAL;
    public int Count;
    public GameplayBusCompareCollection CountCompare = new();

    public enum ePageType
    {
        NormalPages = 0,
        NormalPopUpPages = 1,
        PopupPages = 2,
    }

    public override bool Match(IGameplayInfo gameplayInfo)
    {
        PageManager? pages = AppFacade.Instance.GetManager<PageManager>(ManagerName.PageManager);
        int? open = PageType switch
        {
            ePageType.NormalPages => pages?.GetNormalPages().Count ?? 0,
            ePageType.NormalPopUpPages => pages?.GetNormalPopUpPages().Count ?? 0,
            ePageType.PopupPages => pages?.GetPopupPages(Layer).Count ?? 0,
            _ => null,
        };
        return open is { } count && CountCompare.Compare(Count, count);
    }
}

public sealed class GameplayBusConditionData_BuildingEditState : GameplayBusConditionData
{
    public BuildingEditState state;

    public override bool Match(IGameplayInfo gameplayInfo) => gameplayInfo.IsMatch(eType.BUILDING_EDIT_STATE, state);
}

public sealed class GameplayBusConditionData_ClanState : GameplayBusConditionData
{
    public ClanStatus state = ClanStatus.IDLE;

    public override bool Match(IGameplayInfo gameplayInfo) => gameplayInfo.IsMatch(eType.CLAN, state);
}

public sealed class GameplayBusConditionData_Flag : GameplayBusConditionData
{
    public eStatusType Status;
    public eFlag Flag;

    public override bool Match(IGameplayInfo gameplayInfo) => gameplayInfo.IsMatch(eType.FLAG, new MatchDataFlag(Status, Flag));
}

/// <summary>Whether a part of the game's files is here.</summary>
public sealed class GameplayBusConditionData_DownloadCheckpoint : GameplayBusConditionData
{
    public int m_Checkpoint;
    public bool m_Pass;

    public override bool Match(IGameplayInfo gameplayInfo) =>
        gameplayInfo.IsMatch(eType.DOWNLOAD, new MatchDataDownloadCheckpoint(m_Checkpoint, m_Pass));
}

public sealed class GameplayBusConditionData_OTAStage : GameplayBusConditionData
{
    public int otaStage;

    public override bool Match(IGameplayInfo gameplayInfo) => gameplayInfo.IsMatch(eType.OTASTAGE, new MatchDataOTAStage(otaStage));
}
