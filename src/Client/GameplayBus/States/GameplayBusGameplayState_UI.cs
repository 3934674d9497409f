/*
 * Answers questions about open pages from a snapshot that Update takes of the page manager, so
 * Match is only as current as the last Update. GameplayBusManager refreshes it after each launched
 * request, which lets the next request be judged by the pages now open. Sub-states come separately
 * through UpdateSubState and last only as long as their page is listed. Reset is not overridden,
 * so a restart keeps the snapshot.
 */
namespace ZOLT;

/// <summary>Which pages are open.</summary>
public sealed class GameplayBusGameplayState_UI : GameplayBusGameplayState
{
    /// <summary>Pop-ups that belong to the game itself. Hints, the system's own and tutorial pages never count.</summary>
    private static readonly PopUpLayer[] GamePlayLayers =
        [PopUpLayer.STAGE, PopUpLayer.NORMAL, PopUpLayer.NORMAL_HIGH, PopUpLayer.ECONOMY];

    /// <summary>
    /// Has an entry for each of the GamePlayLayers once Update has run, even where a layer is
    /// empty; before that it has none.
    /// </summary>
    private readonly Dictionary<PopUpLayer, List<PageEnum>> gameplayPopupPages = [];
    private readonly Dictionary<PageEnum, eUIPageSubState> pageSubStates = [];
    /// <summary>
    /// Normal pages first, then the pop-ups of each game layer, so ALL_CLEAR needs both kinds gone.
    /// </summary>
    private List<PageEnum> gameplayPages = [];
    private List<TutorialPageEnum> tutorialPages = [];

    /// <summary>What a page shows, where one page serves for several things.</summary>
    public enum eUIPageSubState
    {
        NULL = 0,
        SHOP_FOODFACTORY = 1,
        SHOP_BUILDING = 2,
        SHARK_PANEL_MY_SHARK = 3,
        SHARK_PANEL_PEDIA = 4,
        BUILDING_UPGRADE_UNLOCK = 5,
        BUILDING_UPGRADE_LOCK = 6,
        BUILDING_UPGRADE_MAXLEVEL = 7,
        CLAN_BEFORE_JOIN = 8,
        CLAN_JOIN_REQUESTING = 9,
        CLAN_JOINED = 10,
    }

    public enum eStatusType
    {
        INCLUDE_PAGE = 0,
        EXCLUDE_PAGE = 1,
        ALL_CLEAR = 2,
        LAYER_ALL_CLEAR = 3,
    }

    /// <summary>The open pages of the game in words.</summary>
    public string GamePlayUIState => string.Concat(gameplayPages.Select(static page => $"/{page}"))
        + (pageSubStates.Count == 0 ? "" : "@" + string.Concat(pageSubStates.Select(static pair => $"/{pair}")));

    public string TutorialUIState => string.Concat(tutorialPages.Select(static page => $"/{page}"));

    /// <summary>Reads anew what is open.</summary>
    public void Update(PageManager? pageManager)
    {
        gameplayPopupPages.Clear();
        // Without a page manager the lists come out empty: pages count as closed, the game layers
        // as clear, and the sub-states are dropped below.
        gameplayPages = pageManager?.GetNormalPages() ?? [];
        foreach (PopUpLayer layer in GamePlayLayers)
        {
            List<PageEnum> open = pageManager?.GetPopupPages(layer) ?? [];
            gameplayPages.AddRange(open);
            gameplayPopupPages[layer] = open;
        }

        tutorialPages = pageManager?.GetTutorialPopUpPages() ?? [];
        // Must come after the pop-ups are added, or their sub-states would be lost. ToArray
        // finishes reading the keys before entries are removed.
        foreach (PageEnum gone in pageSubStates.Keys.Except(gameplayPages).ToArray())
        {
            pageSubStates.Remove(gone);
        }
    }

    /// <summary>
    /// Replaces what the page showed before. The entry goes at the next Update unless the page is
    /// open by then.
    /// </summary>
    public void UpdateSubState(PageEnum page, eUIPageSubState subState) => pageSubStates[page] = subState;

    /// <summary>
    /// LAYER_ALL_CLEAR needs an entry that is empty, so a layer outside GamePlayLayers never
    /// matches, and neither does any layer before the first Update. For tutorial pages that status
    /// is always false.
    /// </summary>
    public override bool Match(object? input) => input switch
    {
        MatchDataGamePlayUI wanted => wanted.status switch
        {
            eStatusType.INCLUDE_PAGE => IsOpen(wanted.page) && IsSubState(wanted.page, wanted.pageSubState),
            eStatusType.EXCLUDE_PAGE => !IsOpen(wanted.page),
            eStatusType.ALL_CLEAR => gameplayPages.Count == 0,
            eStatusType.LAYER_ALL_CLEAR => gameplayPopupPages.GetValueOrDefault(wanted.layer) is { Count: 0 },
            _ => false,
        },
        MatchDataTutorialUI wanted => wanted.status switch
        {
            eStatusType.INCLUDE_PAGE => IsOpen(wanted.page),
            eStatusType.EXCLUDE_PAGE => !IsOpen(wanted.page),
            eStatusType.ALL_CLEAR => tutorialPages.Count == 0,
            _ => false,
        },
        _ => false,
    };

    /// <summary>
    /// NULL counts as open, so INCLUDE_PAGE without a page or sub-state holds even when nothing is
    /// open, and EXCLUDE_PAGE without a page never holds.
    /// </summary>
    private bool IsOpen(PageEnum page) => page == PageEnum.NULL || gameplayPages.Contains(page);

    private bool IsOpen(TutorialPageEnum page) => page == TutorialPageEnum.NULL || tutorialPages.Contains(page);

    /// <summary>
    /// NULL accepts whatever the page shows; any other value needs a reported sub-state, so a page
    /// that has told nothing does not match.
    /// </summary>
    private bool IsSubState(PageEnum page, eUIPageSubState wanted) =>
        wanted == eUIPageSubState.NULL || (pageSubStates.TryGetValue(page, out eUIPageSubState shown) && shown == wanted);
}

/// <summary>Asks for a page of the game.</summary>
public sealed record MatchDataGamePlayUI(
    GameplayBusGameplayState_UI.eStatusType status,
    PageEnum page = PageEnum.NULL,
    GameplayBusGameplayState_UI.eUIPageSubState pageSubState = GameplayBusGameplayState_UI.eUIPageSubState.NULL,
    PopUpLayer layer = PopUpLayer.NORMAL);

/// <summary>Asks for a page of the tutorial.</summary>
public sealed record MatchDataTutorialUI(
    GameplayBusGameplayState_UI.eStatusType status, TutorialPageEnum page = TutorialPageEnum.NULL);
