/*
 * Listens to one battle and passes on two streams. View commands go to the manager, may switch the
 * lesson scene and may report a skill's new state to the bus. Service commands are turned into
 * view commands of its own, which take that same path through Tell, so the start and the result
 * also switch scenes. The end of the battle stops the manager before anything is settled.
 */
using static ZOLT.GameplayBusGameplayState_Scene;

namespace ZOLT;

/// <summary>Carries what happens in a battle to the views and to the gameplay bus, and its end to whoever pays it.</summary>
internal sealed class BattleSubService_MVCManager(IBattleService service, BattleManager manager)
    : BattleSubServiceBase(service, eServiceName.MVCManager)
{
    /// <summary>
    /// The state last reported for each skill, so that the bus hears of changes only.
    /// </summary>
    private readonly Dictionary<BattleSharkSkill, BattleSkillCommandContent.eSkillCmdType> skillStates = [];

    public override void OnBattleMVCCommandTriggered(BattleCommand command)
    {
        // Views get the command before the bus changes scene or hears of a skill.
        manager.SendMVCCommand(command);
        if (SceneOf(command) is { } scene)
        {
            manager.SwitchTutorialScene(scene);
        }

        // A skill seen for the first time counts as changed; the same state twice in a row is
        // reported once.
        if (command is BattleSkillCommand { Content: { Skill: { } skill, Type: var state } }
            && (!skillStates.TryGetValue(skill, out BattleSkillCommandContent.eSkillCmdType known) || known != state))
        {
            skillStates[skill] = state;
            manager.facade.TellBus(GameplayBusMVCCommand_Trigger.eTriggerType.BATTLE_SHARK_SKILL_STATE_UPDATE);
        }
    }

    public override void OnBattleServiceCommandTriggered(BattleServiceCommand command)
    {
        switch (command)
        {
            case BattleServiceCommand_ON_BATTLE_START:
                Tell(new BattleStartCommand(Log.Session));
                break;
            case BattleServiceCommand_ON_ROUND_END end:
                Tell(new BattleRoundEndCommand(end.Round));
                break;
            case BattleServiceCommand_ROUND_STATE_EXIT { State: BattleRoundState.eState.SUMMARY }:
                manager.AudioManager.TransitionToSnapshot("SS_BATTLE_LEVEL01", 1.5f);
                break;
            case BattleServiceCommand_ON_BATTLE_END end:
                // Stopping comes first: it resets the pace and ends the manager's loop of logic
                // frames, but keeps the service, from which the outcome is then read.
                manager.EndBattle();
                BattleEnd.OnBattleEnd(Service, manager, BattleOutcome.Of(Service, end.CollectedRewardBubbles), Tell);
                if (Service is { VirtualMode: BattleService.eVirtualMode.AUTO_TEST, ServiceMode: BattleServiceMode.RECORD })
                {
                    // Only sets a flag. The next test starts in a later fixed step, not inside
                    // this battle's own update.
                    manager.ContinueTests();
                }

                break;
        }

        // Comes after the switch, so views have the start command before lessons look at the
        // sharks. Other modes, and moments without a current round, send nothing.
        if (Service.VirtualMode == BattleService.eVirtualMode.NULL && MayChangeSharks(command) && Service.CurrentRound() is not null)
        {
            manager.facade.TellBus(GameplayBusMVCCommand_Trigger.eTriggerType.BATTLE_SHARK_STATE_UPDATE);
        }
    }

    /// <summary>Whether lessons that wait for a shark's state should look again.</summary>
    private static bool MayChangeSharks(BattleServiceCommand command) => command
        is BattleServiceCommand_ON_BATTLE_START
        or BattleServiceCommand_ROUND_STATE_ENTER
        or BattleServiceCommand_ROUND_STATE_EXIT
        or BattleServiceCommand_ROUND_SWITCH_SHARK
        or BattleServiceCommand_ON_FIGHT_START
        or BattleServiceCommand_ON_FIGHT_LIFE_UPDATE
        or BattleServiceCommand_ON_FIGHT_END
        or BattleServiceCommand_ACTION_ADD
        or BattleServiceCommand_PASSIVE_TRIGGER_SKILL;

    /// <summary>The place in the battle that a lesson may wait for.</summary>
    private static eSubScene? SceneOf(BattleCommand command) => command switch
    {
        BattleStartCommand or BattleRoundPrepareCommand => eSubScene.BATTLE_PREPARE,
        BattleEndCommand => eSubScene.BATTLE_END,
        BattleCollectEnergyPickUpStartCommand => eSubScene.BATTLE_PICKUP_BUBBLE,
        BattleCollectEnergyRoundStatePhaseCommand dash => dash.Phase switch
        {
            BattleRoundPickUpEnergyState.ePhase.SPLASH when dash.Progress < 0.5f => eSubScene.BATTLE_PICKUP_BUBBLE_SPLASH_BACK,
            BattleRoundPickUpEnergyState.ePhase.SPLASH => eSubScene.BATTLE_PICKUP_BUBBLE_SPLASH_SIDE,
            BattleRoundPickUpEnergyState.ePhase.CRASH => eSubScene.BATTLE_PICKUP_BUBBLE_CRASH,
            BattleRoundPickUpEnergyState.ePhase.END => eSubScene.BATTLE_PICKUP_BUBBLE_END,
            _ => eSubScene.BATTLE_PICKUP_BUBBLE_SLIDE,
        },
        BattleFightStartCommand or BattleSkillTriggeredCommand => eSubScene.BATTLE_FIGHT_BITE,
        BattleFightSummaryCommand => eSubScene.BATTLE_FIGHT_SUMMARY,
        BattleSkillCommand { Content: { Type: BattleSkillCommandContent.eSkillCmdType.Trigger, Shark: { } shark } } =>
            shark.Group == Battle.BattleGroup.PLAYER ? eSubScene.BATTLE_FIGHT_SKILL_ALLY : eSubScene.BATTLE_FIGHT_SKILL_FOE,
        _ => null,
    };

    /// <remarks>What this part tells itself concerns the views only.</remarks>
    private void Tell(BattleCommand command) => OnBattleMVCCommandTriggered(command);
}
