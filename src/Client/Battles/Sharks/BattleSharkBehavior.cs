namespace ZOLT;

/// <summary>One thing that a shark of a battle can be seen doing. It finds out by itself whether its time has come.</summary>
public abstract class BattleSharkBehavior
{
    public enum eBehaviorState
    {
        SILENCE = 0,
        ENABLE = 1,
        DISABLE = 2,

        /// <summary>Over for good.</summary>
        CLOSE = 3,
    }

    public eBehaviorState BehaviorState { get; private set; }

    protected abstract BattleUIData_SHARK Record { get; }

    /// <summary>What a beaten shark has done it does not do again.</summary>
    protected virtual bool EndsWithLife => false;

    protected virtual bool HappensOnce => false;

    /// <summary>One frame.</summary>
    public void Update()
    {
        if (BehaviorState == eBehaviorState.CLOSE)
        {
            return;
        }

        bool wasOn = BehaviorState == eBehaviorState.ENABLE;
        if (IsDue())
        {
            BehaviorState = eBehaviorState.ENABLE;
            if (wasOn)
            {
                OnBehaviorUpdate();
            }
            else
            {
                OnBehaviorStart();
            }

            return;
        }

        if (wasOn)
        {
            BehaviorState = eBehaviorState.DISABLE;
            OnBehaviorStop();
        }

        if ((wasOn && HappensOnce) || (EndsWithLife && Record.Life == 0))
        {
            BehaviorState = eBehaviorState.CLOSE;
        }
    }

    public virtual void OnBattleMVCCommandTriggered(BattleCommand command)
    {
    }

    protected abstract bool IsDue();

    protected virtual void OnBehaviorStart()
    {
    }

    protected virtual void OnBehaviorUpdate()
    {
    }

    protected virtual void OnBehaviorStop()
    {
    }
}
