namespace ZOLT.UI.State;

/// <summary>One step of a sequence.</summary>
/// <param name="name">As in the file.</param>
/// <param name="lifetime">Seconds; null for as long as no event leads on.</param>
public sealed class State(string name, float? lifetime)
{
    private float cooldown;

    public string Name { get; } = name;

    /// <summary>Where the machine goes when the time is over.</summary>
    public State? Next { get; set; }

    /// <summary>What entering the state asks for, in order.</summary>
    public List<string> Actions { get; } = [];

    /// <summary>Where events lead, by name.</summary>
    public Dictionary<string, State> Transitions { get; } = [];

    public bool IsActive { get; private set; }

    internal void Enter(IStateMachineDelegate listener)
    {
        IsActive = true;
        cooldown = 0;
        foreach (string action in Actions)
        {
            listener.OnAction(action);
        }
    }

    internal void Exist(IStateMachineDelegate listener)
    {
        if (IsActive)
        {
            IsActive = false;
            listener.OnStateExited(Name);
        }
    }

    /// <summary>True when the time is over.</summary>
    internal bool Update(float delta) => lifetime is { } life && IsActive && (cooldown += delta) > life;
}
