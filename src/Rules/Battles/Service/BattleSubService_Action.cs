/*
 * Keeps the running actions of a battle and steps them once a frame. Commands add, remove, lock
 * and end actions between and during the steps; Update prepares the live ones, runs them by
 * priority and then drops the destroyed. Only the end of Update takes actions out of the list, so
 * places stay valid while loops and nested commands are at work. Locked tags are kept here as well
 * as in the actions, so that later actions get them too.
 */
namespace ZOLT;

/// <summary>Runs everything that takes time in a battle: bites, skills, hints.</summary>
public sealed class BattleSubService_Action(IBattleService service) : BattleSubServiceBase(service, eServiceName.Action)
{
    private readonly List<BattleAction> actions = [];
    /// <summary>
    /// Holds a tag once for each lock: a tag locked twice stands here twice, and stays locked after
    /// one unlock.
    /// </summary>
    private readonly List<BattleActionData.eActionTag> lockedTags = [];

    /// <remarks>What is added meanwhile runs from the next frame on; what ends meanwhile is passed over.</remarks>
    public override void Update(float deltaTime)
    {
        if (actions.Count == 0)
        {
            return;
        }

        // A list of its own, because a running action may send commands that add to the actions,
        // which would break a foreach over them.
        List<BattleAction> running = [];
        for (int i = 0; i < actions.Count; i++)
        {
            if (!actions[i].IsDestroyed)
            {
                actions[i].Prepare(deltaTime);
                running.Add(actions[i]);
            }
        }

        // Equal actions keep their order: of two bites that would both kill, the player's falls first.
        foreach (BattleAction action in running.Count > 1 ? running.Order(CompareBattleActionPriority.Instance) : running.AsEnumerable())
        {
            // Checked again, since an action that ran earlier in this frame may have destroyed
            // this one. An Update that returns false ends the action.
            if (!action.IsDestroyed && !action.Update())
            {
                action.Destroy();
            }
        }

        actions.RemoveAll(action => action.IsDestroyed);
    }

    public override void OnBattleServiceCommandTriggered(BattleServiceCommand command)
    {
        switch (command)
        {
            case BattleServiceCommand_ACTION_ADD { Action: { } action } add:
                add.IsAdded = Add(action);
                break;
            case BattleServiceCommand_ACTION_REMOVE remove:
                remove.Action.Destroy();
                break;
            case BattleServiceCommand_ACTION_TAG_CHECK check:
                check.IsTagInAction = lockedTags.Contains(check.Tag);
                break;
            case BattleServiceCommand_ACTION_LOCK_UPDATE locking:
                LockUpdateByActionTag(locking.Tag);
                break;
            case BattleServiceCommand_ACTION_UNLOCK_UPDATE unlocking:
                UnLockUpdateByActionTag(unlocking.Tag);
                break;
            case BattleServiceCommand_ON_ROUND_END:
                EndUnless(action => action.OnRoundEnd());
                break;
            case BattleServiceCommand_ON_FIGHT_END:
                EndUnless(action => action.OnFightEnd());
                break;
        }
    }

    private bool Add(BattleAction action)
    {
        BattleActionData data = action.SO;
        // Conditions are looked at here only for this match model. A trigger that is not a shark
        // reaches them as null.
        if (data.ConditionMatchModel == BattleActionData.eConditionMatchModel.ON_ADD_TO_SEQUENCE
            && !data.Conditions.All(condition => condition.Match(action.Trigger as BattleSharkData, Data)))
        {
            return false;
        }

        actions.Add(action);
        if (data is not BattleUIHintActionData)
        {
            // Without a diary Describe is not called at all, so its search for targets costs
            // nothing.
            Service.Diary?.Print(ServiceName, Describe(action));
        }

        // The action is already in the list, so commands sent during Init can reach it. One whose
        // Init returns false still counts as added, and leaves the list at the end of the next
        // Update.
        if (!action.Init(Service))
        {
            action.Destroy();
        }

        lockedTags.ForEach(tag => action.LockUpdate(tag));
        return true;
    }

    private string Describe(BattleAction action)
    {
        BattleSharkData? trigger = action.Trigger as BattleSharkData;
        IEnumerable<BattleSharkData> targets = trigger is null ? [] : action.SO.TargetSharksConfig?.GetSharks(trigger, Data) ?? [];
        return $"Action {action.SO}_{action.SO.Name} (Trigger - {(trigger is null ? "null" : Place(trigger))})"
            + $" (Target - {string.Concat(targets.Select(shark => Place(shark) + "/"))}) Init : {action.SO.ToServiceLog()}";

        static string Place(BattleSharkData shark) => $"{shark.Group}_{shark.Index}";
    }

    /// <summary>Stops all actions of a tag, also those that are added later. As often as it is locked it must be unlocked.</summary>
    private void LockUpdateByActionTag(BattleActionData.eActionTag tag)
    {
        lockedTags.Add(tag);
        actions.ForEach(action => action.LockUpdate(tag));
        Service.Diary?.Print(ServiceName, $"Action Lock Tag {tag} ");
    }

    private void UnLockUpdateByActionTag(BattleActionData.eActionTag tag)
    {
        // Takes out one entry only. Each action is then unlocked and locked again with every tag
        // that remains: from [A, A], one unlock of A leaves [A], and the actions end up locked by
        // A.
        lockedTags.Remove(tag);
        foreach (BattleAction action in actions)
        {
            action.UnlockUpdate(tag);
            lockedTags.ForEach(locked => action.LockUpdate(locked));
        }

        Service.Diary?.Print(ServiceName, $"Action Unlock Tag {tag} ");
    }

    private void EndUnless(Func<BattleAction, bool> outlasts)
    {
        // What ends may set off something new.
        for (int i = 0; i < actions.Count; i++)
        {
            // The count is read anew at each step, so actions added meanwhile are visited too.
            // Those that are not initialized yet are spared.
            if (actions[i] is { IsInitialized: true, IsDestroyed: false } action && !outlasts(action))
            {
                action.Destroy();
            }
        }
    }
}
