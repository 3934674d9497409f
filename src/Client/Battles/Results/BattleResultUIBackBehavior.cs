using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Leads on from a battle's result.</summary>
public abstract class BattleResultUIBackBehavior(PopupUIPanel parent, BattleEndCommand battleEndCommand)
{
    protected PopupUIPanel Page => parent;

    protected BattleEndCommand End => battleEndCommand;

    public static BattleResultUIBackBehavior Create(PopupUIPanel parent, BattleEndCommand battleEndCommand) => battleEndCommand.ResultType switch
    {
        BattleEndCommand.eResultType.ARENA => new BattleResultUIBackArenaBehavior(parent, battleEndCommand),
        BattleEndCommand.eResultType.TRIAL => new BattleResultUIBackTrialBehavior(parent, battleEndCommand),
        _ => throw new InvalidOperationException($"Cannot find behavior type {battleEndCommand.ResultType}"),
    };

    /// <summary>Leaves the battle's scene, which clears itself away behind the loading page.</summary>
    public static void SwitchTo(Base caller, SceneType scene)
    {
        caller.AudioManager.TransitionToSnapshot("SS_UI_LOADING", 2);
        caller.BattleManager.SendMVCCommand(new BattleClearBattleSceneCommand());
        LoadingPageManager.Of(caller.Engine).ShowLoadingPage(showHint: false);
        caller.SceneSwitchManager.SwitchToScene(scene);
    }

    public abstract void Go();
}

/// <summary>Duels of the arena and of its events end on the arena's page, perhaps past a draw of cards.</summary>
public sealed class BattleResultUIBackArenaBehavior(PopupUIPanel parent, BattleEndCommand battleEndCommand)
    : BattleResultUIBackBehavior(parent, battleEndCommand)
{
    /// <summary>The arena and the globe show later what a battle has changed.</summary>
    /// <remarks>A loss during the shop's offer for losers does not bring it once more when it has closed.</remarks>
    public static void Remember(ArenaManager arena, BattleEndCommand end)
    {
        if (end.BattleEventInstanceId is not { Length: > 0 } id)
        {
            bool isOffered = AppFacade.Instance.RequireManager<PromotionPacksManager>(ManagerName.PromotionPacks).LoserPack?.IsForPurchase() == true;
            arena.LastBattleResult = isOffered ? null : end.PlayerWinRound > end.OpponentWinRound ? "win" : "lose";
        }
        else if (DataManager.MapEvent!.GetByInstanceId(id) is { Point: { } point } mapEvent && !mapEvent.Expired(TimeUtil.ServerTime))
        {
            arena.BufferedFocusData = new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, point.AreaId, point.Slot);
            arena.BattleEventWinFlag = end.Result == "win" ? id : arena.BattleEventWinFlag;
        }
    }

    public override void Go()
    {
        Page.AudioManager.TransitionToSnapshot("SS_UI_LOADING", 2);
        Remember(Page.ArenaManager, End);
        Page.CloseSelf();
        ArenaWays.GoToArena(offersCard: End is { IsRetreat: false, BattleEventInstanceId: null or "" });
    }
}

/// <summary>Trials end on their globe.</summary>
public sealed class BattleResultUIBackTrialBehavior(PopupUIPanel parent, BattleEndCommand battleEndCommand)
    : BattleResultUIBackBehavior(parent, battleEndCommand)
{
    public override void Go()
    {
        Page.CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        SwitchTo(Page, SceneType.Trial);
    }
}
