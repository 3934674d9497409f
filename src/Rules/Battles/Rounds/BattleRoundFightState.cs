namespace ZOLT;

/// <summary>Two sharks bite each other until one of them is dead.</summary>
/// <remarks>
/// The bites themselves are actions, which run later in the frame: this state sees what they did in the frame after.
/// </remarks>
public class BattleRoundFightState : BattleRoundState
{
    private readonly List<BattleAction> attackActions = [];

    /// <summary>Sharks whose death the others know of.</summary>
    private readonly HashSet<BattleSharkData> deadPool = [];

    public override eState StateEnum => eState.FIGHT;

    /// <summary>The two of the round, in the order in which the fight ends for them.</summary>
    protected virtual BattleSharkData[] Fighters => [Round.Members.Player, Round.Members.Opponent];

    public override void Enter(BattleRound round, IBattleService battleService)
    {
        base.Enter(round, battleService);
        GenerateAttackAction();
        deadPool.UnionWith(Round.Data.Members.All.Where(shark => shark.IsDead));
        Service.SendMVCCommand(new BattleFightStartCommand(round.Members.Player.StaticData.Id));
        Service.SendMVCCommand(new BattleFightStartCommand(round.Members.Opponent.StaticData.Id));
        Service.SendServiceCommand(new BattleServiceCommand_ON_FIGHT_START());
    }

    public sealed override BattleRoundState? Update(float deltaTime)
    {
        // While a skill is shown, buffs don't age and the fight cannot end.
        bool isSkillShown = Service.IsLocked(BattleActionData.eActionTag.BattleSkill);
        UpdateAllSharksBuffs(isSkillShown ? 0 : deltaTime);
        foreach (BattleSharkData shark in Round.Data.Members.All)
        {
            if (shark.IsDead && deadPool.Add(shark))
            {
                Dispatch(Settings.BattleSkillPassiveTriggerMapper.ALLY_DIE, shark);
            }
        }

        if (Service.IsLocked(BattleActionData.eActionTag.BattleSkill) || !IsDecided())
        {
            return null;
        }

        foreach (BattleSharkData shark in Round.Data.Members.All)
        {
            shark.UpdateBuffs(0, BattleLifeTime.eLifeTime.ROUND_END);
        }

        ClearAttackActions();
        return GetNextState();
    }

    public override void Exit()
    {
        base.Exit();
        Service.SendServiceCommand(new BattleServiceCommand_ON_FIGHT_END());
        foreach (BattleSharkData shark in Fighters)
        {
            EndFight(shark);
        }
    }

    /// <summary>The fight begins anew with the shark that has come.</summary>
    public override void OnSharkSwitch(BattleSharkData joinShark, BattleSharkData leaveShark)
    {
        Service.SendServiceCommand(new BattleServiceCommand_ON_FIGHT_END());
        Service.SendServiceCommand(new BattleServiceCommand_ON_FIGHT_START());
        GenerateAttackAction();
        Service.SendMVCCommand(new BattleSwitchSharkCommand(joinShark, leaveShark));
        leaveShark.UpdateBuffs(0, BattleLifeTime.eLifeTime.LEAVE_BATTLE);
        Service.AddAction(
            joinShark,
            Settings.BattleHintConfigData.Switch_Shark,
            new BattleActionHintContext { InputSharkList = [leaveShark, joinShark] });
        Dispatch(Settings.BattleSkillPassiveTriggerMapper.SWITCH_OFF, leaveShark);
    }

    /// <summary>Lets every shark that fights begin to bite.</summary>
    protected virtual void GenerateAttackAction()
    {
        Service.Rhythms.RefreshConfrontationIndex(Random);
        ClearAttackActions();
        AddAttack(Round.Members.Player);
        AddAttack(Round.Members.Opponent);
    }

    /// <param name="rhythm">Null takes the battle's rhythm for the two classes.</param>
    protected BattleAction AddAttack(BattleSharkData shark, BattleSharkFightAnimationData? rhythm = null)
    {
        BattleAttackRTSActionData attack = new();
        attack.InitSubServiceSetting(Service.Log.BiteDamageFactor);
        attack.SetRhythmData(rhythm);
        BattleAction action = BattleAction.GenerateBattleAction(shark, attack);
        attackActions.Add(action);
        Service.SendServiceCommand<BattleServiceCommand_ACTION_ADD>(command => command.Init(action));
        return action;
    }

    protected void RemoveAttack(BattleAction action)
    {
        attackActions.Remove(action);
        Service.SendServiceCommand(new BattleServiceCommand_ACTION_REMOVE(action));
    }

    protected virtual void UpdateAllSharksBuffs(float deltaTime)
    {
        RoundMembers fighting = Round.Members;
        fighting.Player.UpdateBuffs(deltaTime, BattleLifeTime.eLifeTime.FIGHT_TIME_PASSED);
        fighting.Opponent.UpdateBuffs(deltaTime, BattleLifeTime.eLifeTime.FIGHT_TIME_PASSED);
        foreach (BattleSharkData shark in Round.Data.Members.All)
        {
            if (shark != fighting.Player && shark != fighting.Opponent)
            {
                shark.UpdateBuffs(deltaTime, BattleLifeTime.eLifeTime.SUB_TIME_PASSED);
            }
        }
    }

    protected virtual bool IsDecided() => Round.Members.Player.IsDead || Round.Members.Opponent.IsDead;

    protected virtual BattleRoundState GetNextState() => new BattleRoundPassState();

    private void ClearAttackActions()
    {
        foreach (BattleAction action in attackActions.ToArray())
        {
            RemoveAttack(action);
        }
    }

    /// <remarks>A winner stays in the field, which tells who meets whom next.</remarks>
    private void EndFight(BattleSharkData shark)
    {
        bool isWinner = !shark.IsDead;
        if (isWinner)
        {
            shark.Win();
        }
        else
        {
            shark.Lose();
        }

        Service.SendMVCCommand(new BattleFightEndCommand(shark.StaticData.Id, isWinner));
    }
}
