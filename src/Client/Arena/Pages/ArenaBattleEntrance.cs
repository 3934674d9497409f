using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Battle;

namespace ZOLT;

/// <summary>What the battle buttons of the arena do: they lead to an opponent, or to what is missing for a battle.</summary>
/// <param name="page">The page with the button.</param>
/// <param name="searching">Covers the page while the server looks for an opponent.</param>
public sealed class ArenaBattleEntrance(Base page, SceneObject searching)
{
    private const string Music = "SS_BATTLE_LEVEL01";

    private static ArenaManager Arena => AppFacade.Instance.RequireManager<ArenaManager>(ManagerName.Arena);

    /// <summary>Whether the player's arena team has as many sharks as the next duel asks for. It is always picked whole, so it may have more.</summary>
    public static bool IsOwnEnoughAdultSharkForBattle =>
        Arena.BattleFishes.OfType<FishData>().Count() >= ArenaLocalMatchMaking.GetCurrentTierMemberCount(DataManager.Arena!.Tier);

    public void Press()
    {
        if (searching.Active)
        {
            return;
        }

        if (!IsOwnEnoughAdultSharkForBattle)
        {
            AskForTeam();
            return;
        }

        page.AudioManager.Play("ZOLTUIBattleStartLoadingOs");
        page.AudioManager.TransitionToSnapshot(Music, 2);
        ArenaManager.AddButtonTracking(1);
        int tier = DataManager.Arena!.Tier;
        if (ArenaLocalMatchMaking.IsTierInLocalMatch(tier))
        {
            Arena.StartLocalMatchMakingBattle();
        }
        else if (ArenaLocalMatchMaking.IsSkipOpponentAvailableForTier(tier))
        {
            page.PageManager?.PopUpPage(PageEnum.BATTLE_SKIP_OPPONENT, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
        }
        else
        {
            searching.Active = true;
            Arena.MatchNormal(OnMatched);
        }
    }

    /// <remarks>The page may have closed meanwhile. The duel begins all the same: whoever leaves an opponent that was found loses to him.</remarks>
    private void OnMatched(StartBattle? action)
    {
        if (page.Alive())
        {
            searching.Active = false;
        }

        if (action is null || !Arena.StartBattle(action))
        {
            AppFacade.Instance.ShowHint("MATCHMAKING_FAILED");
        }
    }

    private void AskForTeam()
    {
        if (DataManager.Fishes!.GetAdults().Count < ArenaProxy.GroutMemberCount)
        {
            page.facade.ShowHint("SHARK_CANNOT_BATTLE");
            return;
        }

        PageManager pages = page.PageManager!;
        pages.PopUpPage(
            PageEnum.ARENA_TEAM_NOT_FULL, PageAnimationType.SHOW_WITHOUT_ANIM,
            new ErrorHandlingUIViewParam(
                null, null,
                choice =>
                {
                    if (choice == ErrorHandlingUIView.Choose.YES)
                    {
                        pages.transferToNewPage(PageEnum.BATTLE_CHOOSE_DETAIL, PageAnimationType.SHOW_FROM_RIGHT);
                        (page as PopupUIPanel)?.CloseSelf();
                    }
                }),
            single: true);
    }
}
