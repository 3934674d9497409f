/*
 * Owns the list of a shark's buffs and decides whether a further one is refused, grows an existing
 * one, takes another's place or is attached. UpdateBuffs passes time and events to the buffs and
 * carries out what they answer: removal, or steps up and down in stacks. Changes are told to views
 * through the buff's own sender, except when the shark dies. Code that adds to or takes from the
 * list must also drop the cached copy in info.
 */
namespace ZOLT;

/// <summary>The buffs of one shark, in the order in which they came.</summary>
public sealed class BattleBuffSequence
{
    private readonly List<BattleBuff> buffs = [];

    /// <summary>The copy that readers get. Views ask in every frame, so it is kept until the buffs change.</summary>
    private IBattleBuffInfo[]? info;
    private int made;

    public enum eClearType
    {
        /// <summary>The shark has won its round.</summary>
        ROUND_END = 0,
        FIGHT_END = 1,
        LEAVE_BATTLE = 2,
        DIE = 3,
    }

    /// <summary>
    /// Stacking does not drop the copy, because it holds the same buff objects and so shows their
    /// new counts.
    /// </summary>
    public IReadOnlyList<IBattleBuffInfo> Info => info ??= [.. buffs];

    public int GetBuffCount() => buffs.Count;

    public BattleBuff GetBuff(int index) => buffs[index];

    public List<BattleBuff> GetBuffsByTag(BattleBuffTag.eTag tag) => buffs.FindAll(buff => buff.SO.Tags.Contains(tag));

    public List<BattleBuff> GetBuffsByGroup(BattleBuffGroup group) => buffs.FindAll(buff => buff.SO.Group == group);

    public List<BattleBuff> GetBuffsBySOName(string name) => buffs.FindAll(buff => buff.SO.Name == name);

    public bool IsGroupAvailable(BattleBuffGroup group) => GetBuffsByGroup(group).Count < group.attachLimit;

    /// <summary>Attaches a new buff, or lets one of its kind grow instead. False when its group is full.</summary>
    public bool Add(BattleBuff buff)
    {
        BattleBuffData data = buff.SO;
        List<BattleBuff>? group = data.Group is null ? null : GetBuffsByGroup(data.Group);
        bool isFull = group is not null && group.Count >= data.Group!.attachLimit;
        // Checked before stacking, so a full group of this model also refuses a buff whose kind
        // could still grow.
        if (isFull && data.Group!.overAttachModel == BattleBuffGroup.eOverAttachModel.DISCARD)
        {
            return false;
        }

        if (data.StackData.stackModel != BattleBuffStackData.eStackModel.STAND_ALONE
            && GetBuffsBySOName(data.Name) is { Count: > 0 } same)
        {
            // The oldest one with room grows, and the new buff is dropped. With STACK_MUITL and a
            // limit of 3, seven buffs of one name end as stacks of 3, 3 and 1.
            if (same.Find(one => one.Stack < one.SO.StackData.stackLimit) is { } growing)
            {
                StackBuff(growing);
                growing.ExtendLifeTime();
                AddBuffStackAction(growing);
                return true;
            }

            // All are full and no second one may begin, so the newest only gets its time extended.
            // No command is sent and no stack action runs.
            if (data.StackData.stackModel == BattleBuffStackData.eStackModel.STACK_ALONE)
            {
                same[^1].ExtendLifeTime();
                return true;
            }
        }

        // Among equal priorities the oldest goes: with 2, 1 and 1 it is the first 1. The new
        // buff's own priority is not compared, so it may be the lower one.
        if (isFull && group!.MinBy(one => one.SO.Priority) is { } least)
        {
            Remove(least);
        }

        AddBuff(buff);
        return true;
    }

    public void AddBuff(BattleBuff buff)
    {
        buffs.Add(buff);
        info = null;
        Tell(buff, BattleBuffCommand.eCmdType.ATTACHED);
    }

    public void Remove(BattleBuff buff)
    {
        // Marked before views are told, and so that an UpdateBuffs loop still holding the buff in
        // its copy skips it.
        buff.Destroy();
        buffs.Remove(buff);
        info = null;
        Tell(buff, BattleBuffCommand.eCmdType.REMOVED);
    }

    public void StackBuff(BattleBuff buff)
    {
        buff.StackBuff();
        Tell(buff, BattleBuffCommand.eCmdType.STACK);
    }

    /// <summary>Takes one stack away; the last one takes the buff with it.</summary>
    public void UnStackBuff(BattleBuff buff)
    {
        if (buff.UnStackBuff())
        {
            Tell(buff, BattleBuffCommand.eCmdType.UNSTACK);
        }
        else
        {
            Remove(buff);
        }
    }

    /// <summary>Tells every buff that time has passed or that something has happened.</summary>
    public void UpdateBuffs(float deltaTime, BattleLifeTime.eLifeTime type)
    {
        if (buffs.Count == 0)
        {
            return;
        }

        var callBack = new BattleLifeTimeCallBack();
        // Runs over a copy because buffs may leave the list on the way. Those attached meanwhile
        // wait for the next call.
        foreach (BattleBuff buff in buffs.ToArray())
        {
            if (buff.IsDestroyed)
            {
                continue;
            }

            // One callback object serves all buffs, so the steps of the one before must be
            // cleared.
            callBack.OperationStep = 0;
            if (!buff.Update(deltaTime, type, callBack))
            {
                Remove(buff);
                continue;
            }

            for (int step = callBack.OperationStep; step > 0; step--)
            {
                StackBuff(buff);
            }

            // Negative steps take stacks away until the buff is gone: with 2 stacks and -3, the
            // first leaves 1, the second removes the buff and the third does not run.
            for (int step = callBack.OperationStep; step < 0 && !buff.IsDestroyed; step++)
            {
                UnStackBuff(buff);
            }
        }
    }

    /// <remarks>The buffs of a shark that died end without a word each: views clean up with the shark.</remarks>
    public void Clear(eClearType type, BattleSharkData owner)
    {
        switch (type)
        {
            case eClearType.ROUND_END:
                // FindAll finishes asking all buffs before End removes any, so the list does not
                // change while it is being searched.
                End(buffs.FindAll(buff => !buff.Update(0, BattleLifeTime.eLifeTime.FIGHT_END)));
                break;
            case eClearType.LEAVE_BATTLE:
                End(buffs.FindAll(buff => buff.Owner == owner && !buff.Update(0, BattleLifeTime.eLifeTime.LEAVE_BATTLE)));
                break;
            case eClearType.DIE:
                // The flag is needed besides emptying the list: an update in progress, or a view
                // with an old copy, can only tell by it that the buff is over.
                buffs.ForEach(buff => buff.Destroy());
                buffs.Clear();
                info = null;
                break;
        }
    }

    /// <summary>
    /// Numbers are not reused, and one is spent even if Add then refuses the buff or lets another
    /// grow.
    /// </summary>
    internal int NextNumber() => ++made;

    private static void AddBuffStackAction(BattleBuff buff)
    {
        // Compares with the count after growing: an entry for 3 runs when the third stack arrives,
        // not again at the fourth.
        foreach (BattleBuffStackTriggerActionData entry in buff.SO.StackData.actions.Where(entry => entry.Stack == buff.Stack))
        {
            buff.CachedCommandSender.AddAction(buff.Owner, entry.Action);
        }
    }

    private static void Tell(BattleBuff buff, BattleBuffCommand.eCmdType type) =>
        buff.CachedCommandSender.SendMVCCommand(new BattleBuffCommand(buff, type));

    private void End(List<BattleBuff> ended) => ended.ForEach(Remove);
}
