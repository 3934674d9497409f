namespace ZOLT;

/// <summary>Charges and fires the skills of both teams.</summary>
public class BattleSubService_SharkSkill : BattleSubServiceBase
{
    private readonly List<BattleSharkSkill> skills;

    /// <summary>How long a computer player has been waiting to fire a skill.</summary>
    private readonly Dictionary<BattleSharkSkill, float> reactionTimes = [];
    private bool isFighting;
    private int compass = -1;

    public BattleSubService_SharkSkill(IBattleService service, eServiceName serviceName = eServiceName.SharkSkill)
        : base(service, serviceName)
    {
        skills = [.. service.Data.Members.All.SelectMany(shark => shark.Skills)];
        skills.ForEach(skill => skill.Join(service));
    }

    /// <summary>Whether sharks on the bench charge their skills.</summary>
    protected virtual bool IsChargeSkillInSubAvailable => true;

    /// <summary>Whether sharks on the bench fire their skills, which brings them into the field.</summary>
    protected virtual bool IsTriggerSkillInSubAvailable => true;

    /// <summary>0 to 99, drawn once a battle: which of several ways to think the computer players take.</summary>
    private int AutoTriggerAICompass => compass >= 0 ? compass : compass = GetRandom();

    public override void Update(float deltaTime)
    {
        if (isFighting)
        {
            TurnCD(deltaTime);
        }

        if (isFighting)
        {
            TriggerByAI(deltaTime);
        }
    }

    public override void OnBattleServiceCommandTriggered(BattleServiceCommand command)
    {
        switch (command)
        {
            case BattleServiceCommand_ROUND_STATE_ENTER { State: BattleRoundState.eState.FIGHT or BattleRoundState.eState.RAID_FIGHT }:
                foreach (BattleSharkSkill skill in skills)
                {
                    Tell(skill, skill.Enable());
                }

                isFighting = true;
                break;
            case BattleServiceCommand_ROUND_STATE_EXIT { State: BattleRoundState.eState.FIGHT }:
                isFighting = false;
                break;
            case BattleServiceCommand_INPUT_TRIGGER_SKILL input:
                input.IsDone = OnInputTriggerSkill(input);
                if (input.IsDone)
                {
                    reactionTimes.Clear(); // an input without effect leaves no trace, or a replay would differ
                }

                break;
            case BattleServiceCommand_PASSIVE_TRIGGER_SKILL { PassiveTriggerConditionData: { } happened, DispatchAction: { } action }:
                OnPassiveTriggerSkill(happened, action);
                break;
        }
    }

    /// <summary>The player's input works for the player's own sharks only.</summary>
    private bool OnInputTriggerSkill(BattleServiceCommand_INPUT_TRIGGER_SKILL input) =>
        skills.Find(skill => skill.SharkData.Group == Battle.BattleGroup.PLAYER
            && skill.SharkData.Id == input.SharkId
            && skill.Index == input.SkillIndex) is { } wanted
        && wanted.SO.IsPositiveSkill()
        && CanFire(wanted)
        && wanted.Trigger(Service.CurrentRound(), input.InOrder);

    private void OnPassiveTriggerSkill(BattleSharkSkillPTCData happened, BattleAction action)
    {
        IBattleRound? round = null;
        foreach (BattleSharkSkill skill in skills)
        {
            if (skill.SO.PassiveTriggerConditions.Count > 0 && skill.CoolDownProgress == 1)
            {
                skill.PassiveTrigger(happened, action, round ??= Service.CurrentRound());
            }
        }
    }

    private void TurnCD(float deltaTime)
    {
        IBattleRound? round = Service.CurrentRound();
        foreach (BattleSharkSkill skill in skills)
        {
            if (!IsChargeSkillInSubAvailable && !skill.SharkData.InBattleField)
            {
                continue;
            }

            BattleSkillCommandContent.eSkillCmdType change = skill.Update(deltaTime, round, Service.Log.SkillChargeFactor);
            if (change == BattleSkillCommandContent.eSkillCmdType.TurnCD)
            {
                Tell(skill, change, deltaTime);
            }
            else if (change == BattleSkillCommandContent.eSkillCmdType.Enable)
            {
                Tell(skill, change);
            }
        }
    }

    /// <remarks>
    /// The player's skills are never fired here, only announced: the views answer with an input when the player has chosen
    /// automatic skills, and the input is recorded like any other. Automatic tests alone fire for both sides.
    /// </remarks>
    private void TriggerByAI(float deltaTime)
    {
        if (Service.Log.IsAIAvailable)
        {
            TriggerByAI(Battle.BattleGroup.OPPONENT, deltaTime, skipConditionSetting: false, isAnnouncedOnly: false);
        }

        bool isTest = Service is { ServiceMode: BattleServiceMode.RECORD, VirtualMode: BattleService.eVirtualMode.AUTO_TEST };
        TriggerByAI(Battle.BattleGroup.PLAYER, deltaTime, skipConditionSetting: isTest, isAnnouncedOnly: !isTest);
    }

    private void TriggerByAI(Battle.BattleGroup team, float deltaTime, bool skipConditionSetting, bool isAnnouncedOnly)
    {
        if (skills.Exists(skill => skill.State == BattleSharkSkill.eSkillState.Triggering))
        {
            return;
        }

        IBattleRound? round = Service.CurrentRound();
        foreach (BattleSharkSkill skill in skills)
        {
            if (skill.SharkData.Group != team
                || skill.State != BattleSharkSkill.eSkillState.Active
                || !skill.AutoTriggerAvailable(Service.Data, round, skipConditionSetting, AutoTriggerAICompass)
                || React(skill, deltaTime) < skill.SO.AutoTriggerReactionTime + Service.Log.AIReactionOffset)
            {
                continue;
            }

            if (isAnnouncedOnly)
            {
                Service.SendMVCCommand<BattleSkillAIInputAvailableCommand>(command => command.Init(skill.SharkData.Id, skill.Index));
                continue;
            }

            if (CanFire(skill))
            {
                skill.Trigger(round, inOrder: false);
            }

            reactionTimes.Clear();
        }
    }

    /// <summary>Seconds that the computer player has waited; it begins with a random part of its reaction time.</summary>
    private float React(BattleSharkSkill skill, float deltaTime) => reactionTimes[skill] = BattleTime.Seconds(
        reactionTimes.TryGetValue(skill, out float passed)
            ? BattleTime.Truncate(passed) + BattleTime.Round(deltaTime)
            : BattleTime.Round(skill.SO.AutoTriggerReactionTime * skill.SO.AutoTriggerReactionTime_RandomLaunchProgress * GetRandom() / 100));

    private bool CanFire(BattleSharkSkill skill) => IsTriggerSkillInSubAvailable || skill.SharkData.InBattleField;

    private int GetRandom() => (int)Service.Random(0, 100);

    private void Tell(BattleSharkSkill skill, BattleSkillCommandContent.eSkillCmdType type, float time = 0) =>
        Service.SendMVCCommand<BattleSkillCommand>(command => command.Init(type, skill.SharkData, skill, time));
}

/// <summary>Battles in which the bench is silent.</summary>
public sealed class BattleSubService_SharkSkill_MUTE_SUB(IBattleService service)
    : BattleSubService_SharkSkill(service, eServiceName.SharkSkill_MUTE_SUB)
{
    protected override bool IsChargeSkillInSubAvailable => false;

    protected override bool IsTriggerSkillInSubAvailable => false;
}
