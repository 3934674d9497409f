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
    private readonly List<Turn>[] turns = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Turn>())];

    /// <summary>Adds a turn that comes in every frame; lower orders first, equal ones in the order of adding.</summary>
    public void Add(FramePhase phase, Action action, int order = 0)
    {
        List<Turn> list = turns[(int)phase];
        int place = list.FindIndex(t => t.Order > order);
        list.Insert(place < 0 ? list.Count : place, new Turn(action, order, phase));
    }

    internal void Run(FramePhase phase)
    {
        List<Turn> list = turns[(int)phase];
        for (int i = 0; i < list.Count; i++)
        {
            guard.Run(list[i].Place, list[i].Action);
        }
    }

    private readonly record struct Turn(Action Action, int Order, object Place);
}
