namespace Vantor;

/// <summary>Moments of a frame at which parts of the engine take their turn, in this order.</summary>
public enum FramePhase
{
    /// <summary>Touches have been read; find what lies under each. It stays fixed for this frame.</summary>
    TouchesSampled,

    /// <summary>Within each fixed step, after the scripts' hooks.</summary>
    Contacts,

    /// <summary>After the updates: tell widgets and colliders about touches.</summary>
    PointerEvents,

    /// <summary>Animation, camera paths, timelines, particles.</summary>
    Animation,

    /// <summary>After late updates and scene changes.</summary>
    Visibility,

    /// <summary>Settle sizes, places and text before drawing.</summary>
    Layout,
}

/// <summary>Who takes a turn in which moment of the frame.</summary>
public sealed class FramePhases(Guard guard)
{
    // A turn may add others: the round under way keeps the row that it began with.
    private readonly Turn[][] turns = [.. Enum.GetValues<FramePhase>().Select(static _ => Array.Empty<Turn>())];

    /// <summary>Adds a turn that comes in every frame; lower orders first, equal ones in the order of adding.</summary>
    public void Add(FramePhase phase, Action action, int order = 0) =>
        turns[(int)phase] = [.. turns[(int)phase].Append(new Turn(action, order, phase)).OrderBy(static t => t.Order)];

    internal void Run(FramePhase phase)
    {
        foreach (Turn turn in turns[(int)phase])
        {
            guard.Run(turn.Place, turn.Action);
        }
    }

    private readonly record struct Turn(Action Action, int Order, object Place);
}
