namespace Vantor;

/// <summary>The callbacks of each phase of a frame.</summary>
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
