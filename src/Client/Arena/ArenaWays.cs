using ZOLT.Client;

namespace ZOLT;

/// <summary>The ways between the village, the arena and its globe.</summary>
public static class ArenaWays
{
    /// <summary>The village falls silent under the loading page before it goes.</summary>
    private const float FadeSeconds = 0.5f;

    /// <summary>The way to the globe begins at the player's arena.</summary>
    public static bool HasArena => DataManager.Buildings?.GetWithType(BuildingType.ARENA).Exists(static arena => arena.CanUse()) == true;

    /// <summary>Opens the arena's page, perhaps past a draw of cards.</summary>
    /// <param name="offersCard">A card that is still to be turned comes first.</param>
    public static void GoToArena(bool offersCard)
    {
        if (offersCard && DataManager.ArenaGacha!.CanClaim())
        {
            FeaturePages.PopUp(PageEnum.ARENA_GACHA, PageAnimationType.SHOW_WITHOUT_ANIM);
        }
        else
        {
            FeaturePages.Transfer(PageEnum.ARENA_MAIN_PANEL, PageAnimationType.SHOW_WITHOUT_ANIM);
        }
    }

    public static void GoToVillage(Base script)
    {
        LoadingPageManager.Of(script.Engine).ShowLoadingPage(showHint: false);
        script.SceneSwitchManager.SwitchToScene(SceneType.VILLAGE);
    }

    /// <summary>Shows the arena's globe. Where it turns first, <see cref="ArenaManager.BufferedFocusData"/> says.</summary>
    public static void GoToGlobe(Base script)
    {
        script.AudioManager.TransitionToSnapshot("SS_UI_MAIN2BATTLE", FadeSeconds);
        LoadingPageManager.Of(script.Engine).ShowLoadingPage(showHint: false);
        script.StartRoutine(Base.DelayFunc(FadeSeconds, () => script.SceneSwitchManager.SwitchToScene(SceneType.ARENA)));
    }
}

/// <summary>A page or a quest leads the player to the arena's globe.</summary>
[MessageCommand(NotiConst.HUD_ENTER_BATTLE)]
public sealed class EnterArenaCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        ClientTracker.Send(new ClientTracker_BATTLE_ENTRANCE_CLICK { entrance_ui = "hud" });
        ArenaWays.GoToGlobe(Facade.RequireManager<ArenaManager>(ManagerName.Arena));
    }
}
