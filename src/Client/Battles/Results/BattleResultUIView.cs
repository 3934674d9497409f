using System.Globalization;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>How a duel ended: who won, what it changed, what it brought, and the way on.</summary>
public sealed class BattleResultUIView : PopupUIPanel
{
    private BattleEndCommand? result;
    private bool isLeaving;

    public BattleResultSteps Steps { get; set; } = null!;

    public Label Title { get; set; } = null!;

    public Glow Light { get; set; } = null!;

    public Rays Rays { get; set; } = null!;

    public Label PlayerName { get; set; } = null!;

    public Label OpponentName { get; set; } = null!;

    public AvatarFrameView PlayerPortrait { get; set; } = null!;

    public AvatarFrameView OpponentPortrait { get; set; } = null!;

    public Label PlayerRounds { get; set; } = null!;

    public Label OpponentRounds { get; set; } = null!;

    public UIList PlayerSharks { get; set; } = null!;

    public UIList OpponentSharks { get; set; } = null!;

    /// <summary>Where the player's sharks pose: the first place is that of one who has survived.</summary>
    public List<PageShark> Poses { get; } = [];

    public UIList Rewards { get; set; } = null!;

    public SceneObject RewardGroup { get; set; } = null!;

    public BattleResultLoseHintView LoseHint { get; set; } = null!;

    public Button okButton { get; set; } = null!;

    /// <summary>Tells why no cards are drawn after this duel.</summary>
    public SceneObject arenaGachaDisabledView { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        result = argObj as BattleEndCommand ?? throw new ArgumentException("The result page needs the battle's end.", nameof(argObj));
        bool isWin = result.Result == "win";
        AudioManager?.Play(isWin ? "ZOLTUIBattleWinOs" : "ZOLTUIBattleLoseOs");
        AudioManager?.Play(isWin ? "ZOLT_Mus_Jingle_Win" : "ZOLT_Mus_Jingle_Lose");
        Title.SetLocalization(result.Result switch
        {
            "win" => "BATTLE_VICTORY",
            "lose" => result.IsRetreat ? "BATTLE_RETREATED" : "BATTLE_LOSE",
            _ => "BATTLE_DRAW",
        });
        ShowMood(isWin);
        ShowTeams(isWin);
        List<Outcome> outcomes = BattleOutcomes.Of(result);
        Rewards.Fill(outcomes);
        if (outcomes.Count == 0)
        {
            Steps.Leave(RewardGroup);
        }

        if (result is not { ResultType: BattleEndCommand.eResultType.ARENA, IsRetreat: false, BattleEventInstanceId: null or "" }
            || !DataManager.ArenaGacha!.HasUnclaimedReward() || DataManager.ArenaGacha.HasSharkReward())
        {
            Steps.Leave(arenaGachaDisabledView);
        }

        if (isWin || !LoseHint.ShowLoseHint(result, () => Leave(toVillage: true)))
        {
            Steps.Leave(LoseHint.SceneObject);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        AudioManager?.TransitionToSnapshot("SS_UI_BATTLE_RESULT", 1);
        okButton.AddButtonClickEvent(() => Leave(toVillage: false));
        Steps.Finished += () => TellBus(GameplayBusTriggerFlagParam.eMode.ADD);
    }

    private void ShowMood(bool isWin)
    {
        if (!isWin)
        {
            Title.Color = Rgba.Hex(0xE3F1FF);
            Title.BottomColor = Rgba.Hex(0x8FB6DE);
            Title.OutlineColor = Rgba.Hex(0x12315C);
            Light.Color = Rgba.Hex(0x3E7FC0, .4f);
            Rays.SceneObject.Active = false;
        }
    }

    private void ShowTeams(bool isWin)
    {
        BattleService battle = BattleManager!.Service!;
        PlayerName.SetPlayerText(battle.Log.PlayerName);
        OpponentName.SetPlayerText(battle.Log.OpponentName);
        PlayerPortrait.SetOwn();
        OpponentPortrait.SetOpponent();
        PlayerRounds.Text = result!.PlayerWinRound.ToString(CultureInfo.InvariantCulture);
        OpponentRounds.Text = result.OpponentWinRound.ToString(CultureInfo.InvariantCulture);
        PlayerSharks.Fill(battle.Data.Members.PlayersInfo);
        OpponentSharks.Fill(battle.Data.Members.OpponentsInfo);
        foreach ((PageShark pose, IBattleSharkDataInfo shark) in Poses.Zip(battle.Data.Members.PlayersInfo.OrderBy(static shark => shark.IsDead)))
        {
            (pose.Mood, pose.Skin) = (isWin ? "Att_Success" : "Lose", shark.StaticData.Skin > 0 ? SharkSkinID.Master.Visual : "");
            pose.Show(shark.StaticData.VisualId);
        }
    }

    private void Leave(bool toVillage)
    {
        if (isLeaving || !IsValid)
        {
            return;
        }

        isLeaving = true;
        TellBus(GameplayBusTriggerFlagParam.eMode.REMOVE);
        CloseSelf();
        BattleResultWay.Go(this, result!, toVillage);
    }

    /// <summary>Lessons wait for the button.</summary>
    private void TellBus(GameplayBusTriggerFlagParam.eMode mode) => facade.SendMessageCommand(
        NotiConst.GAMEPLAY_BUS,
        new GameplayBusMVCCommand_Trigger(
            GameplayBusMVCCommand_Trigger.eTriggerType.FLAG,
            new GameplayBusTriggerFlagParam { Flag = GameplayBusGameplayState_Flag.eFlag.BATTLE_RESULT_SHOW_OK_BUTTON, Mode = mode }));
}
