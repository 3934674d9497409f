/*
 * Shows the outcome of a fight with a boss and leads on to the trial or the arena. SetArg reads
 * the boss from the battle's service and the rewards from the end command, then starts DrainLoss,
 * which lets the bar's trail sink to the life that is left. The button runs GotoArena, which needs
 * the command that SetArg stored.
 */
using Vantor;

namespace ZOLT;

/// <summary>How a fight with a boss ended: the life that the team took from it, and what that brought.</summary>
public sealed class RaidBattleResultUIView : PopupUIPanel
{
    /// <summary>What the fight has taken stands pale in the bar for a moment, and then drains.</summary>
    private const float SecondsBeforeLoss = 1.4f;
    private const float SecondsOfLoss = 0.6f;

    private BattleEndCommand battleEndCommand = null!;

    public BattleResultSteps Steps { get; set; } = null!;

    public Label Title { get; set; } = null!;

    public Label bossName { get; set; } = null!;

    public Label BossLevel { get; set; } = null!;

    public SceneObject bossHolder { get; set; } = null!;

    /// <summary>The path of a boss that has stood the fight, with a place for its class.</summary>
    public string winStagePrefabLink { get; set; } = "";

    /// <summary>The same for a beaten one.</summary>
    public string loseStagePrefabLink { get; set; } = "";

    public WaterBar stamina { get; set; } = null!;

    public Label Life { get; set; } = null!;

    public UIList Rewards { get; set; } = null!;

    public Button okButton { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        battleEndCommand = Need<BattleEndCommand>(argObj);
        // The boss is the first opponent, so the battle must still be there and have at least one.
        BattleSharkData boss = BattleManager.Service!.Data.Members.Opponents[0];
        // The sounds of victory play whether or not the boss has fallen; only the title and the
        // stage depend on that.
        AudioManager.Play("ZOLTUIBattleWinOs");
        AudioManager.Play("ZOLT_Mus_Jingle_Win");
        AudioManager.Stop("ZOLT_MUS_BossBattle_LP");
        Title.SetLocalization(boss.IsDead ? "BATTLE_BOSS_WON" : "BATTLE_BOSS_STANDS");
        bossName.SetRawText(BattleClassLook.Species(boss.StaticData));
        BossLevel.SetRawText(LumentaLocalization.TryGet("BATTLE_LEVEL", ("NUM", boss.StaticData.Level)));
        GetBossStagePrefab(boss.SharkClass.ToString(), bossWon: !boss.IsDead)?.Copy(bossHolder);
        // The life before the fight is the log's first entry. If the log has no entry, or a
        // negative one, the boss counts as having begun with full life.
        int before = BattleManager.Service.Log.OpponentTeamLife is [>= 0 and var life, ..] ? life : boss.MaxLife;
        // The cast keeps the fraction, which whole numbers would cut to 0. With 1000 at most, 800
        // before and 500 left, the bar stands at 0.5, its trail starts at 0.8, and the label tells
        // of 300 taken.
        stamina.Show((float)boss.Life / boss.MaxLife);
        stamina.Text = $"{Amounts.Write(boss.Life)} / {Amounts.Write(boss.MaxLife)}";
        StartRoutine(DrainLoss((float)before / boss.MaxLife));
        Life.SetRawText($"{LumentaLocalization.TryGet("BATTLE_BOSS_LIFE")} {Amounts.Write(before - boss.Life)}");
        List<Outcome> outcomes = BattleOutcomes.Of(battleEndCommand);
        Rewards.Fill(outcomes);
        if (outcomes.Count == 0)
        {
            Steps.Leave(Rewards.SceneObject);
        }
    }

    /// <summary>
    /// The name of the class goes into the link's place {0}. Null leaves the holder without a
    /// stage, as SetArg then copies nothing.
    /// </summary>
    public Template? GetBossStagePrefab(string sharkClass, bool bossWon) =>
        Engine.Assets.Load<Template>(string.Format(bossWon ? winStagePrefabLink : loseStagePrefabLink, sharkClass));

    protected override void OnCreated()
    {
        base.OnCreated();
        AudioManager.TransitionToSnapshot("SS_UI_BATTLE_RESULT", 1);
        okButton.AddButtonClickEvent(GotoArena);
    }

    private IEnumerator<Wait?> DrainLoss(float before)
    {
        stamina.Trail = before;
        yield return Wait.Seconds(SecondsBeforeLoss);
        // The trail runs from the old share to the bar's level, so it ends exactly on it: from 0.8
        // to 0.5, a share of one half gives 0.65.
        yield return Wait.Over(SecondsOfLoss, Easing.QuadOut, share => stamina.Trail = float.Lerp(before, stamina.Level, share));
    }

    private void GotoArena()
    {
        // Once the page has closed, a second press must not switch the scene again.
        if (IsValid)
        {
            // No result of an earlier duel may remain for the arena to show after this fight.
            ArenaManager.LastBattleResult = null;
            CloseSelf();
            BattleResultUIBackBehavior.SwitchTo(this, battleEndCommand.ResultType == BattleEndCommand.eResultType.TRIAL ? SceneType.Trial : SceneType.ARENA);
        }
    }
}
