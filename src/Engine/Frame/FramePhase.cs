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
