/*
 * Fills the page that follows a duel and leads the player on from it. SetArg keeps the battle's
 * end command and derives the titles, sounds, posed teams, sides and rewards from it, handing
 * parts with nothing to tell to Steps.Leave. ShowSides also reads the running battle, so the page
 * must be filled while BattleManager still has its service. Later the events of Steps drive OnStep
 * and the flag for lessons, and both ways out, Back and GoHome, pass through Leave.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>How a duel ended: who won, what it changed, what it brought, and the way on.</summary>
public sealed class BattleResultUIView : PopupUIPanel
{
    /// <summary>
    /// Null until SetArg has run; OnStep and Back read it, so neither may come before.
    /// </summary>
    private BattleEndCommand battleEndCommand = null!;

    public BattleResultSteps Steps { get; set; } = null!;

    public BattleResultBackground Background { get; set; } = null!;

    /// <summary>One for a victory, one for all else.</summary>
    public List<Label> Titles { get; } = [];

    /// <summary>Where both teams pose.</summary>
    public SceneObject sharksHolder { get; set; } = null!;

    public Template playerSharksWinPrefab { get; set; } = null!;

    public Template playerSharksLosePrefab { get; set; } = null!;

    public Template opponentSharksWinPrefab { get; set; } = null!;

    public Template opponentSharksLosePrefab { get; set; } = null!;

    public BattleResultPlayerGroupView battleResultPlayerGroupView { get; set; } = null!;

    public BattleResultOpponentGroupView battleResultOpponentGroupView { get; set; } = null!;

    public BattleResultPlayerSharkCardsView playerSharkCardsView { get; set; } = null!;

    public UIList Rewards { get; set; } = null!;

    public BattleResultLoseHintView LoseHint { get; set; } = null!;

    public Button okButton { get; set; } = null!;

    /// <summary>Tells why no cards are drawn after this duel.</summary>
    public SceneObject arenaGachaDisabledView { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        battleEndCommand = Need<BattleEndCommand>(argObj);
        BattleResultData data = BattleResultData.Of(battleEndCommand);
        // A draw is no win here: it gets the sounds of a loss, the player's losing pose and the
        // opponent's winning one, while the titles say BATTLE_DRAW.
        bool isWin = data.result == BattleResultData.Result.Win;
        AudioManager.Play(isWin ? "ZOLTUIBattleWinOs" : "ZOLTUIBattleLoseOs");
        AudioManager.Play(isWin ? "ZOLT_Mus_Jingle_Win" : "ZOLT_Mus_Jingle_Lose");
        Steps.Result = data.result;
        Titles.ForEach(title => title.SetLocalization(data.result switch
        {
            BattleResultData.Result.Win => "BATTLE_VICTORY",
            BattleResultData.Result.Lost => battleEndCommand.IsRetreat ? "BATTLE_RETREATED" : "BATTLE_LOSE",
            _ => "BATTLE_DRAW",
        }));
        (isWin ? opponentSharksLosePrefab : playerSharksLosePrefab).Copy(sharksHolder);
        (isWin ? playerSharksWinPrefab : opponentSharksWinPrefab).Copy(sharksHolder);
        ShowSides(data);
        List<Outcome> outcomes = BattleOutcomes.Of(battleEndCommand);
        Rewards.Fill(outcomes);
        if (outcomes.Count == 0)
        {
            Steps.Leave(Rewards.SceneObject);
        }

        // The view stays for an arena duel that was fought to its end outside an event, while a
        // reward is unclaimed and no shark reward is there. The tests stop at the first that
        // decides, so a trial does not touch ArenaGacha.
        if (battleEndCommand is not { ResultType: BattleEndCommand.eResultType.ARENA, IsRetreat: false, BattleEventInstanceId: null or "" }
            || !DataManager.ArenaGacha!.HasUnclaimedReward() || DataManager.ArenaGacha.HasSharkReward())
        {
            Steps.Leave(arenaGachaDisabledView);
        }

        // The hint gets GoHome as its way out, and its answer tells whether it has anything to
        // show.
        if (!LoseHint.ShowLoseHint(battleEndCommand, GoHome))
        {
            Steps.Leave(LoseHint.SceneObject);
        }
    }

    /// <summary>
    /// The behavior is created inside the way, so Create, which throws for types other than ARENA
    /// and TRIAL, runs only once Leave has let the way through.
    /// </summary>
    public void Back() => Leave(() => BattleResultUIBackBehavior.Create(this, battleEndCommand).Go());

    protected override void OnCreated()
    {
        base.OnCreated();
        AudioManager.TransitionToSnapshot("SS_UI_BATTLE_RESULT", 1);
        okButton.AddButtonClickEvent(Back);
        Steps.Entered += OnStep;
        Steps.Finished += () => TellLessons(isReady: true);
    }

    private void ShowSides(BattleResultData data)
    {
        BattleService battle = BattleManager.Service!;
        battleResultPlayerGroupView.Init(data, battle.Log.PlayerName, battleEndCommand.AddScore,
            isForTrophies: battleEndCommand is { ResultType: BattleEndCommand.eResultType.ARENA, BattleEventInstanceId: null or "" });
        battleResultOpponentGroupView.Init(data, battle.Log.OpponentName, battle.Data.Members.OpponentsInfo);
        // The team comes from the match's snapshot; if the current match is no ArenaMatch or has
        // no snapshot, the records are built from the battle's own fighters.
        playerSharkCardsView.Init((BattleManager.CurrentMatch as ArenaMatch)?.PlayerTeamSnapshot
            ?? battle.Data.Members.PlayersInfo.Select(static shark => BattleClassLook.RecordOf(shark.StaticData)));
    }

    /// <summary>
    /// With no reward or just one, the rewards step is passed on as if the player had touched the
    /// page; with two or more nothing is done here.
    /// </summary>
    private void OnStep(BattleResultStepSetting.Type step)
    {
        if (step == BattleResultStepSetting.Type.ShowSharkCards)
        {
            playerSharkCardsView.RefreshFishWithAnimation();
        }
        else if (step == BattleResultStepSetting.Type.ShowRewards && battleEndCommand.Rewards.Count <= 1)
        {
            Steps.OnPlayerTouch();
        }
    }

    private void GoHome() => Leave(() =>
    {
        CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        BattleResultUIBackBehavior.SwitchTo(this, SceneType.VILLAGE);
    });

    /// <summary>Each way closes the page, so only the first counts.</summary>
    private void Leave(Action way)
    {
        if (IsValid)
        {
            // Takes back the flag that the finished steps raised, before the way closes the page.
            TellLessons(isReady: false);

            // The next page takes what the cameras show for its backdrop.
            Background.Enabled = false;
            way();
        }
    }

    /// <summary>Lessons wait for the button.</summary>
    private void TellLessons(bool isReady) => facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.BATTLE_RESULT_SHOW_OK_BUTTON, isReady);
}
