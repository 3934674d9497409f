/*
 * Asks about the present moment: scene, pages, editing, clan, flags, downloads and touches. Most
 * conditions only pack their authored fields into match data and hand it, with the type of state
 * it concerns, to IGameplayInfo.IsMatch, which does the comparing. The others read the engine's
 * input and clock or a manager directly, so their answers do not wait for a trigger to update a
 * recorded state.
 */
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

    /// <summary>
    /// Scene and sub-scene travel as one number, their sum. Two pairs with the same sum ask the
    /// same question, so new enum values have to keep the sums distinct.
    /// </summary>
    public override bool Match(IGameplayInfo gameplayInfo) => gameplayInfo.IsMatch(eType.SCENE, (int)MainScene + (int)SubScene);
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

    /// <summary>
    /// Asks the same eType.UI state as the game's pages do; the type of the match data is what sets
    /// the two questions apart.
    /// </summary>
    public override bool Match(IGameplayInfo gameplayInfo) => gameplayInfo.IsMatch(eType.UI, new MatchDataTutorialUI(Status, Page));
}

/// <summary>No hand is on the screen, nor has just been.</summary>
public sealed class GameplayBusConditionData_Rest : GameplayBusConditionData
{
    public float Seconds;

    /// <summary>
    /// With Seconds at 5 and the last touch at 12, this holds from 17 on, counted on the engine's
    /// clock and not the server's.
    /// </summary>
    public override bool Match(IGameplayInfo gameplayInfo) => GameEngine.Current.Input.LastTouched + Seconds <= GameEngine.Current.Time.Now;
}

/// <summary>The player is not planting decorations, which does not count as editing a building.</summary>
public sealed class GameplayBusConditionData_NotPlanting : GameplayBusConditionData
{
    /// <summary>
    /// Comparing with true lets a missing manager count as not planting, where a plain negation
    /// could not take the null.
    /// </summary>
    public override bool Match(IGameplayInfo gameplayInfo) =>
        AppFacade.Instance.GetManager<PutBuilding>(ManagerName.PutBuilding)?.Decorating != true;
}

/// <summary>How many pages of a kind are open.</summary>
public sealed class GameplayBusConditionData_UIPageCount : GameplayBusConditionData
{
    public ePageType PageType;
    /// <summary>
    /// Read for PopupPages alone; the other two kinds ignore it.
    /// </summary>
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
        // Without a page manager the count is 0, so EQUAL with an authored 0 still matches. Null
        // is left for an unknown page type, which then never matches, not even with the model
        // NONE.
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

    /// <summary>
    /// The stage goes over in a record of its own, while the scene sends a bare int and the clan
    /// its enum value. IsMatch takes them all, so a wrong type here would not be caught by the
    /// signature's names; keep each type of state with its kind of match data.
    /// </summary>
    public override bool Match(IGameplayInfo gameplayInfo) => gameplayInfo.IsMatch(eType.OTASTAGE, new MatchDataOTAStage(otaStage));
}
