namespace ZOLT.UI.State;

/// <summary>Hears what a state machine does.</summary>
public interface IStateMachineDelegate
{
    /// <summary>A state that was entered asks for this.</summary>
    void OnAction(string name);

    void OnStateExited(string name);
}

/// <summary>Moves an animated sequence from step to step, by time and by named events.</summary>
public sealed class StateMachine(State first)
{
    private IStateMachineDelegate? listener;
    private bool isRunning;

    public State Current { get; private set; } = first;

    /// <summary>Lets the machine begin with its next update.</summary>
    public void Run(IStateMachineDelegate stateMachineDelegate) => listener = stateMachineDelegate;

    public void Update(float delta)
    {
        if (listener is null)
        {
            return;
        }

        if (!isRunning)
        {
            isRunning = true;
            Current.Enter(listener);
        }

        if (!Current.Update(delta))
        {
            return;
        }

        if (Current.Next is { } next)
        {
            Switch(next);
        }
        else
        {
            // It rests here until an event leads on.
            Current.Exist(listener);
        }
    }

    /// <summary>Takes the way that an event opens from the present state, if there is one.</summary>
    public void Trigger(string eventName)
    {
        if (Current.Transitions.TryGetValue(eventName, out State? target))
        {
            Switch(target);
        }
    }

    public void Switch(State next)
    {
        State left = Current;
        if (listener is not null)
        {
            left.Exist(listener);
        }

        // Whoever heard of the end may have chosen another way already.
        if (Current == left)
        {
            Current = next;
            if (listener is not null)
            {
                next.Enter(listener);
            }
        }
    }
}
