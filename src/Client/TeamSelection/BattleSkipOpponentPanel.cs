using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Battle;

namespace ZOLT;

/// <summary>Shows whom the player will fight, and for a few seconds another opponent can be had.</summary>
public sealed class BattleSkipOpponentPanel : PopupUIPanel
{
    private const float CountDownSeconds = 5;
    private const float LeaveSeconds = .8f;

    private eState state = eState.NULL;
    private StartBattle? startBattleAction;
    private Routine? running;

    public enum eState
    {
        NULL,
        FIND_OPPONENT,
        COUNT_DOWN,
        GOTO_BATTLE,
    }

    /// <summary>Slides both teams in and out.</summary>
    public Animator anim { get; set; } = null!;

    public BattleSkipOpponentTeamView playerTeam { get; set; } = null!;

    public BattleSkipOpponentTeamView opponentTeam { get; set; } = null!;

    public ITextWidget opponentName { get; set; } = null!;

    public AvatarFrameView opponentFrame { get; set; } = null!;

    /// <summary>Shows while an opponent is looked for.</summary>
    public SceneObject searchView { get; set; } = null!;

    /// <summary>The seconds that are left.</summary>
    public LevelRing countDownView { get; set; } = null!;

    public CostButtonController skipButton { get; set; } = null!;

    /// <summary>Skips that cost nothing today.</summary>
    public ITextWidget freeTimesTxt { get; set; } = null!;

    private List<FishData> Opponents => (startBattleAction?.opponent as ArenaPlayer)?.sharkData?.battleFishes ?? [];

    private List<FishData> OwnTeam => [.. ArenaManager.BattleFishes.OfType<FishData>()];

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(animType);
            AudioManager.Stop("ZOLT_UI_EnemySearching_Lp");
            facade.SendMessageCommand(NotiConst.EXIT_SKIP_OPPONENT);
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        skipButton.OnButtonClick = RunSkipOpponentAction;
        playerTeam.Init(OwnTeam);
        facade.SendMessageCommand(NotiConst.ENTER_SKIP_OPPONENT);
        FindNextOpponent();
    }

    private void FindNextOpponent()
    {
        ChangeState(eState.FIND_OPPONENT);
        ArenaManager.MatchNormal(MatchMakingCallBack);
    }

    /// <summary>Each state ends what the one before has begun. Who is on the way to the battle stays on it.</summary>
    private void ChangeState(eState next)
    {
        if (next == state || state == eState.GOTO_BATTLE)
        {
            return;
        }

        state = next;
        running?.Stop();
        anim.Play(next == eState.COUNT_DOWN ? "BattleSkipOpponentBothsideClose" : "BattleSkipOpponentBothsideGotoSearch");
        searchView.Active = next == eState.FIND_OPPONENT;

        // An opponent who was skipped is still seen sliding away.
        bool hasOpponent = startBattleAction is not null;
        (opponentTeam.SceneObject.Active, opponentFrame.SceneObject.Active) = (hasOpponent, hasOpponent);
        opponentName.SetPlayerText(startBattleAction?.opponent?.Name ?? "");
        countDownView.SceneObject.Active = next == eState.COUNT_DOWN;
        skipButton.SetButtonEnabled(next == eState.COUNT_DOWN);
        if (next == eState.FIND_OPPONENT)
        {
            AudioManager.Play("ZOLT_UI_EnemySearching_Lp");
            AudioManager.Stop("ZOLT_UI_Countdown_Os");
        }
        else
        {
            running = StartRoutine(next == eState.COUNT_DOWN ? CountDown() : GotoBattle());
        }
    }

    /// <remarks>The answer may come when the page has closed.</remarks>
    private void MatchMakingCallBack(StartBattle? action)
    {
        if (!this.Alive() || !IsValid)
        {
            return;
        }

        startBattleAction = action;
        if (action?.opponent is not ArenaPlayer opponent)
        {
            facade.ShowHint("MATCHMAKING_FAILED");
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            return;
        }

        opponentFrame.SetOpponent(opponent.Name, opponent.AvatarEquipedFrame);
        ChangeState(eState.COUNT_DOWN);
        opponentTeam.Init(Opponents);
    }

    /// <summary>The time stands still while the player gets the price of a skip.</summary>
    private IEnumerator<Wait?> CountDown()
    {
        AudioManager.Stop("ZOLT_UI_EnemySearching_Lp");
        AudioManager.Play("ZOLT_UI_Countdown_Os");
        RefreshSkipButton();
        for (float passed = 0; passed < CountDownSeconds;)
        {
            countDownView.Text = Amounts.Write((int)MathF.Ceiling(CountDownSeconds - passed));
            countDownView.Level = 1 - (passed / CountDownSeconds);
            yield return null;
            passed += PageManager!.GetCurrentPopupPage(PopUpLayer.ECONOMY) == PageEnum.NULL ? Engine.Time.FrameTime : 0;
        }

        ChangeState(eState.GOTO_BATTLE);
    }

    private IEnumerator<Wait?> GotoBattle()
    {
        PageManager?.RemovePopupPage(PageEnum.BASIC_MISSING_CURRENCY);
        facade.SendMessageCommand(NotiConst.EXIT_SKIP_OPPONENT);
        yield return Wait.Seconds(LeaveSeconds);
        ArenaManager.StartBattle(startBattleAction!);
        CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
    }

    private void RefreshSkipButton()
    {
        long now = TimeUtil.ServerTime;
        BattleStatusProxy status = DataManager.BattleStatus!;
        skipButton.SetData(status.GetNextSkipCost(now));
        freeTimesTxt.SetRawText(LumentaLocalization.TryGet(
            "SKIP_OPPONENT_FREE", ("NUMBER", status.GetFreeSkipCount(now)), ("ALL", DataManager.ConfigMatchMakingSkip.GetMaxFreeCount())));
    }

    private void RunSkipOpponentAction()
    {
        if (state != eState.COUNT_DOWN || startBattleAction?.opponent is not ArenaPlayer opponent)
        {
            return;
        }

        if (ArenaManager.TrySkipOpponent(new SkipOpponent
        {
            playerTeamPower = OwnTeam.Sum(FishDataHelper.ComputeMatchmakingPower),
            opponentTeamPower = Opponents.Sum(FishDataHelper.ComputeMatchmakingPower),
            Score = DataManager.Arena!.CurrentScore,
            ScoreOpponent = opponent.score,
            opponentBreeds = Opponents.ConvertAll(static fish => fish.BreedName),
            isPlayer = opponent.type == ArenaPlayer.Type.EPLAYER ? 1 : 0,
            firstBreedRestrain = CompareClasses(),
        }))
        {
            FindNextOpponent();
        }
    }

    /// <summary>1 when the player's first shark bites the opponent's harder than usual, -1 when less hard.</summary>
    private int CompareClasses() => OwnTeam.FirstOrDefault() is { } own && Opponents.FirstOrDefault() is { } other
        ? BattleManager.Sources.Assets.GetGlobalConfig()
            .GetSharkClassDamageFactor(BattleSharkData.ClassOf(own.Breed.BattleTag), BattleSharkData.ClassOf(other.Breed.BattleTag)).CompareTo(1)
        : 0;
}
