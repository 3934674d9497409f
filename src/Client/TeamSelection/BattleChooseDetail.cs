/*
 * Lets the player edit the arena team in the shared choosing panel and sends it to the arena
 * manager only on confirmation. Every team change re-evaluates the confirm button. Leaving goes
 * through a question first, while confirming closes the page directly.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The arena's team. Nothing is kept before the player confirms.</summary>
public sealed class BattleChooseDetail : UIPanel
{
    public BattleChooseBasePanel chooseBasePanel { get; set; } = null!;

    public Button finishChoose { get; set; } = null!;

    public ArenaLevelTitle arenaTitle { get; set; } = null!;

    /// <summary>
    /// Needs the exact member count and no free place; a null entry marks a free one.
    /// </summary>
    public static bool IsTeamValid(IReadOnlyList<FishData?> fishes) =>
        fishes.Count == ArenaProxy.GroutMemberCount && fishes.All(static fish => fish is not null);

    /// <summary>Leaving loses what was changed, so the player is asked.</summary>
    public override void Back()
    {
        if (!IsValid)
        {
            return;
        }

        PageManager?.PopUpPage(PageEnum.BASIC_ERROR_HANDLING, PageAnimationType.SHOW_FROM_RIGHT, single: true, arg: new ErrorHandlingUIViewParam(
            LumentaLocalization.TryGet("EDIT_TEAM_LEAVE_WARNING_TITLE"), LumentaLocalization.TryGet("EDIT_TEAM_LEAVE_WARNING_DESC"), HandleLeave));
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Must be attached before Init, which raises this event at its end and so sets the
        // button's first state.
        chooseBasePanel.OnTeamDataChanged += players => finishChoose.Disabled = !IsTeamValid(players);
        chooseBasePanel.Init(
            [[.. DataManager.Fishes!.GetAdults().Order(new BattleComparer())]],
            ArenaManager.BattleFishes, ArenaProxy.GroutMemberCount);
        arenaTitle.Init(DataManager.Arena!.CurrentExploration);
        finishChoose.AddButtonClickEvent(OnConfirm);
        finishChoose.Refused += () => facade.ShowHint("BATTLE_TEAM_INVALID");
    }

    private void HandleLeave(ErrorHandlingUIView.Choose choose)
    {
        if (choose == ErrorHandlingUIView.Choose.YES)
        {
            chooseBasePanel.EndModify();
            base.Back();
        }
    }

    private void OnConfirm()
    {
        if (IsValid)
        {
            // The null-forgiving Id access relies on the button being disabled while a place is
            // free.
            ArenaManager.DoSetArenaTeamAction([.. chooseBasePanel.Status.SelectedTeam.Select(static fish => fish!.Id)], isAutoSet: false);
            // Calls the base version, since this class's own Back would ask about losing changes.
            base.Back();
        }
    }
}
