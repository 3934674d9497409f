/*
 * Picks the way out of a finished battle from its type, its event and the player's wish. Go first
 * lets Remember store an arena result, then takes the first way that fits: Home for another scene,
 * or a page opened through the page manager.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Leads from a battle's result back to where the battle began.</summary>
internal static class BattleResultWay
{
    /// <param name="toVillage">The player wants to make their sharks stronger first.</param>
    public static void Go(Base page, BattleEndCommand result, bool toVillage = false)
    {
        page.AudioManager?.TransitionToSnapshot("SS_UI_LOADING", 2);
        if (result.ResultType == BattleEndCommand.eResultType.ARENA)
        {
            Remember(page.ArenaManager!, result);
        }

        // The order decides: the wish for the village beats the battle's type, and an event beats
        // the draw of cards.
        if (toVillage)
        {
            Home(page, SceneType.VILLAGE);
        }
        else if (result.ResultType == BattleEndCommand.eResultType.TRIAL)
        {
            Home(page, SceneType.Trial);
        }
        else if (result.BattleEventInstanceId is { Length: > 0 })
        {
            Home(page, SceneType.ARENA);
        }
        else if (!result.IsRetreat && DataManager.ArenaGacha!.CanClaim())
        {
            page.PageManager!.PopUpPage(PageEnum.ARENA_GACHA, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
        }
        else
        {
            page.PageManager!.transferToNewPage(PageEnum.ARENA_MAIN_PANEL, PageAnimationType.SHOW_WITHOUT_ANIM);
        }
    }

    /// <summary>Leaves the battle's scene.</summary>
    public static void Home(Base caller, SceneType scene)
    {
        // The battle's scene is told to clear before the loading page is asked for and the scene
        // switched.
        caller.BattleManager!.SendMVCCommand(new BattleClearBattleSceneCommand());
        LoadingPageManager.Of(caller.Engine).ShowLoadingPage();
        caller.SceneSwitchManager!.SwitchToScene(scene);
    }

    /// <summary>The arena and the globe show later what this battle has changed.</summary>
    private static void Remember(ArenaManager arena, BattleEndCommand result)
    {
        if (result.BattleEventInstanceId is not { Length: > 0 } id)
        {
            // Equal rounds count as not won: 2 against 2 gives false.
            arena.LastBattleResult = result.PlayerWinRound > result.OpponentWinRound;
            return;
        }

        // An event that is unknown, expired or without a point changes nothing in the arena.
        if (DataManager.MapEvent!.GetByInstanceId(id) is { Point: { } point } mapEvent && !mapEvent.Expired(TimeUtil.ServerTime))
        {
            arena.BufferedFocusData = new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, point.AreaId, point.Slot);
            // A loss keeps the id of an event won earlier; only a win overwrites it.
            arena.BattleEventWinFlag = result.Result == "win" ? id : arena.BattleEventWinFlag;
        }
    }
}
