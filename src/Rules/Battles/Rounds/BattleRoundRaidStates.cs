/*
 * Runs a boss round as a chain of prepare, teaser, fight and pass, after which the shared summary
 * takes over. The prepare and fight states keep the flow of their base classes and override single
 * steps of it. In the fight the living team members all bite at once, while the boss has one
 * action that is replaced after each of its loops. The base fight's Enter must run first, since it
 * creates the boss action that the loop handler replaces.
 */
namespace ZOLT;

/// <summary>The team swims in to meet a boss.</summary>
public sealed class BattleRoundRaidPrepareState : BattleRoundPrepareState
{
    public override eState StateEnum => eState.RAID_PREPARE;

    protected override float Duration => Settings.RaidPrepareTime;

    protected override float PassiveSkillTriggerTimestamp => Settings.RaidPreparePassiveSkillTriggerTimeStamp;

    public override void Enter(BattleRound round, IBattleService battleService)
    {
        base.Enter(round, battleService);
        foreach (BattleSharkData shark in round.Data.Members.Players)
        {
            Service.SendMVCCommand(new BattleMoveCommand(shark.StaticData.Id));
        }
    }

    protected override BattleRoundState GetNextState() => new BattleRoundRaidTeaserState();
}

/// <summary>The boss shows itself.</summary>
public sealed class BattleRoundRaidTeaserState : BattleRoundState
{
    private float cooldown;

    public override eState StateEnum => eState.RAID_TEASER;

    protected override float Progress => cooldown / Settings.BattleRaidTeaserBossShowDuration;

    /// <remarks>Every frame ends whatever lasts for a round: nothing of the preparation reaches the fight.</remarks>
    public override BattleRoundState? Update(float deltaTime)
    {
        Service.SendServiceCommand(new BattleServiceCommand_ON_ROUND_END(Round));
        cooldown = RoundTime.Add(cooldown, deltaTime);
        return cooldown > Settings.BattleRaidTeaserBossShowDuration ? new BattleRoundRaidFightState() : null;
    }
}

/// <summary>The team bites the boss; the boss works through the team.</summary>
public sealed class BattleRoundRaidFightState : BattleRoundFightState
{
    /// <summary>
    /// Set by GenerateAttackAction during Enter and swapped after each loop. It is also in the base
    /// class's list, so the clearing at the end of the fight covers it.
    /// </summary>
    private BattleAction? bossAttack;
    /// <summary>
    /// Finished loops, from 0; the count picks the boss's rhythm.
    /// </summary>
    private int bossLoops;

    public override eState StateEnum => eState.RAID_FIGHT;

    protected override BattleSharkData[] Fighters => [Boss, Round.Members.Player];

    private BattleSharkData Boss => Round.Members.Opponent;

    /// <summary>
    /// Evaluated anew at each use, so sharks that die drop out by themselves.
    /// </summary>
    private IEnumerable<BattleSharkData> Team => Round.Data.Members.Players.Where(shark => !shark.IsDead);

    /// <remarks>Everybody fights already.</remarks>
    public override void OnSharkSwitch(BattleSharkData joinShark, BattleSharkData leaveShark)
    {
    }

    /// <summary>After each loop the boss takes its next rhythm.</summary>
    public override void OnSharkAttackRTSLoop(string attacker, float time)
    {
        if (!Boss.StaticData.EqualTo(attacker) || Boss.IsDead)
        {
            return;
        }

        bossLoops++;
        // The old action has to go before AddBossAttack overwrites the reference that this class
        // keeps to it.
        RemoveAttack(bossAttack!);
        AddBossAttack();
        bossAttack!.Prepare(time);
        bossAttack.Update();
    }

    /// <summary>
    /// Needs no clearing of old actions: with OnSharkSwitch empty, this runs once, from Enter.
    /// </summary>
    protected override void GenerateAttackAction()
    {
        Service.Rhythms.RefreshConfrontationIndex(Random);
        foreach (BattleSharkData shark in Team)
        {
            AddAttack(shark, Service.Rhythms.GetRaidSharkAnimationData(Boss.StaticData.BreedId, shark.SharkClass, shark.Index));
        }

        AddBossAttack();
    }

    /// <summary>
    /// The whole living team counts as fighting, so nobody gets SUB_TIME_PASSED here, and the buffs
    /// of dead team members no longer age.
    /// </summary>
    protected override void UpdateAllSharksBuffs(float deltaTime)
    {
        foreach (BattleSharkData shark in Team)
        {
            shark.UpdateBuffs(deltaTime, BattleLifeTime.eLifeTime.FIGHT_TIME_PASSED);
        }

        Boss.UpdateBuffs(deltaTime, BattleLifeTime.eLifeTime.FIGHT_TIME_PASSED);
    }

    /// <summary>
    /// Besides answering, this gives the boss a new opponent when it has none or a dead one. The
    /// base Update asks only while no skill is shown, so that change waits until the skill is over.
    /// </summary>
    protected override bool IsDecided()
    {
        if (Boss.IsDead || !Team.Any())
        {
            return true;
        }

        if (Boss.Opponent is null or { IsDead: true })
        {
            Dispatch(Settings.BattleSkillPassiveTriggerMapper.ROUND_WIN, Boss);
            Boss.JoinBattle(Team.First());
        }

        return false;
    }

    protected override BattleRoundState GetNextState() => new BattleRoundRaidPassState();

    private void AddBossAttack() =>
        bossAttack = AddAttack(Boss, Service.Rhythms.GetRaidBossAnimationData(Boss.StaticData.BreedId, bossLoops));
}

/// <summary>The beaten boss sinks, or swims away.</summary>
public sealed class BattleRoundRaidPassState : BattleRoundState
{
    private float cooldown;

    public override eState StateEnum => eState.RAID_PASS;

    protected override float Progress => cooldown / Settings.BattleRaidEndBossDefeatedDuration;

    public override BattleRoundState? Update(float deltaTime)
    {
        cooldown = RoundTime.Add(cooldown, deltaTime);
        return cooldown > Settings.BattleRaidEndBossDefeatedDuration ? new BattleRoundSummaryState() : null;
    }
}
