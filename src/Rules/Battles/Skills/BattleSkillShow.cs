/*
 * Carries a fired skill from trigger to effect. BattleSharkSkill makes one object per firing,
 * calls Begin once and then Update each logic frame until it returns true. Begin fixes delay and
 * duration and asks for a lock on skills; Update advances the clock from which the hint, the
 * phase, the cutscene actions and the end follow. The tracking record given to Begin is completed
 * and sent after the skill has worked.
 */
namespace ZOLT;

/// <summary>The time from firing a skill to its effect: the fight stands still, a shark may swim in, the skill is shown.</summary>
internal sealed class BattleSkillShow(BattleSharkSkill skill, IBattleService service)
{
    private readonly BattleSharkSkillData so = skill.SO;
    private readonly BattleSharkData shark = skill.SharkData;
    private readonly BattleCutsceneData cutscene = skill.SO.GetCutscene(service.GameplayMode);
    private BattleSkillTrackerContent tracking = null!;
    private IBattleSharkDataInfo? switchOffShark;
    private float delay;
    private float duration;
    private float passed;
    private int nextCutsceneAction;
    private bool isSwitch;
    private bool isHintSent;
    private bool isOpponentMarked;

    public void Begin(IBattleRound? round, BattleSkillTrackerContent content, bool inOrder)
    {
        tracking = content;
        tracking.InOrder = inOrder;
        delay = so.BattleSkillCutsceneDelay;
        // A shark without an opponent either swims in or, when it acts from the bench, borrows the
        // foe as its opponent until the skill has worked.
        if (shark.Opponent is null)
        {
            if (shark.Settings.IsSkillSwitchActive)
            {
                SwitchIn(round);
            }
            else if (!shark.InBattleField)
            {
                shark.MarkOpponent(round?.MembersInfo.GetInfo(shark.Group.Other()) as BattleSharkData);
                isOpponentMarked = true;
            }
        }

        // Must follow SwitchIn, which replaces the delay. A delay of 0.6 and a display of 2 give
        // 2.6 seconds for the lock; while skills are locked, Trigger refuses and charging stands
        // still.
        duration = BattleTime.Add(cutscene.DisplayDuration, delay);
        service.AddAction(shark, new BattleLockUpdateActionData { LockTag = BattleActionData.eActionTag.BattleSkill, Frequency = duration });
        service.SendMVCCommand<BattleSkillCommand>(command => command.Init(
            BattleSkillCommandContent.eSkillCmdType.Trigger, shark, skill, cutscene.DisplayDuration, isSwitch, tracking));
    }

    /// <summary>One logic frame. True when the skill has worked.</summary>
    public bool Update(float deltaTime)
    {
        passed = BattleTime.Add(passed, deltaTime);
        if (!isHintSent && passed >= delay - so.BattleSwitchVFXDuration)
        {
            isHintSent = true;
            SendHint();
        }

        // Share of the display time: with delay 0.6 and duration 2.6, 1.6 seconds passed give 0.5.
        // Whole units make it exactly 1 when passed equals duration, and Max prevents a division
        // by zero when the display time is zero.
        float shown = passed < delay ? 0
            : (float)(BattleTime.Round(passed) - BattleTime.Round(delay)) / Math.Max(1, BattleTime.Round(duration) - BattleTime.Round(delay));
        (BattleSharkSkill.eSkillTriggeringState state, float progress) = FindState(shown);
        service.SendMVCCommand(new BattleSkillTriggeringCommand(shark, state, progress, so, switchOffShark));
        // The index survives between frames, so an entry runs once and a long frame catches up on
        // several. An entry not yet due holds back those behind it, hence the order by Progress.
        for (; nextCutsceneAction < so.CutsceneActionDataList.Count && shown >= so.CutsceneActionDataList[nextCutsceneAction].Progress; nextCutsceneAction++)
        {
            service.AddAction(shark, so.CutsceneActionDataList[nextCutsceneAction].Action);
        }

        if (passed < duration)
        {
            return false;
        }

        skill.Work();
        tracking.UpdateDeltaLife(service.Data);
        service.SendMVCCommand(new BattleSkillTrackerCommand(tracking));
        service.SendMVCCommand(new BattleSkillTriggeredCommand());
        // A shark that has entered the field meanwhile keeps its opponent.
        if (isOpponentMarked && !shark.InBattleField)
        {
            shark.ClearOpponent();
        }

        return true;
    }

    private void SwitchIn(IBattleRound? round)
    {
        isSwitch = true;
        // Read before the switch action is added, so it names the shark that is to make room.
        switchOffShark = round?.MembersInfo.GetInfo(shark.Group);
        tracking.IsSwitch = true;
        tracking.SwitchOffShark = switchOffShark;
        delay = so.BattleSwitchDelay;
        service.AddAction(shark, new BattleSwitchActionData());
    }

    private (BattleSharkSkill.eSkillTriggeringState State, float Progress) FindState(float shown)
    {
        // With a switch, delay 0.6 and effect 0.2 give SWITCHING up to 0.4 and then Prepare, which
        // is half done at 0.5. Without one, Prepare fills the whole delay.
        float switching = isSwitch ? so.BattleSwitchDelay - so.BattleSwitchVFXDuration : 0;
        if (passed >= delay)
        {
            return (BattleSharkSkill.eSkillTriggeringState.InDisplay, shown);
        }

        return passed < switching
            ? (BattleSharkSkill.eSkillTriggeringState.SWITCHING, passed / switching)
            : (BattleSharkSkill.eSkillTriggeringState.Prepare, (passed - switching) / (delay - switching));
    }

    private void SendHint()
    {
        BattleHintConfigData hints = shark.Settings.BattleHintConfigData;
        bool isCutscene = cutscene.IsLaunchCutsceneCamera;
        // The group is tested before the class, so a SmallBoss on the player's side gets the
        // player's hint.
        BattleUIHintActionData hint = (shark.Group, shark.SharkClass) switch
        {
            _ when !so.ShowSkillTriggerHint => hints.Null,
            (Battle.BattleGroup.PLAYER, _) => isCutscene ? hints.SkillHint_CUTSCENE : hints.SkillHint_NO_CUTSCENE,
            (_, BattleSharkData.eSharkClass.SmallBoss) => isCutscene ? hints.SkillHint_CUTSCENE_BOSS : hints.SkillHint_NO_CUTSCENE_BOSS,
            _ => isCutscene ? hints.SkillHint_CUTSCENE_OPPONENT : hints.SkillHint_NO_CUTSCENE_OPPONENT,
        };
        service.AddAction(shark, hint, new BattleActionHintContext
        {
            InputStringList = [so.LocalizationKey, isSwitch ? "SKILL_TRIGGER_TEXT_2" : "SKILL_TRIGGER_TEXT_1"],
            InputSharkList = [shark],
            LogSource = "SHARK_SKILL",
            LogContent = $"Trigger - {shark.Id} Skill - {so.Name}",
        });
    }
}
