using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>What the village remembers while the player is elsewhere in the game.</summary>
public sealed class VillageMemory(GameEngine engine)
{
    private readonly GameEngine engine = engine;

    /// <summary>The dive from the surface is over: buildings, creatures and buttons take touches.</summary>
    public bool IntroFinish { get; set; }

    /// <summary>The point that the player looked at last; zero before the first visit.</summary>
    public Vector3 ViewedPoint { get; set; }

    /// <summary>The point that the camera looks at when it starts.</summary>
    public Vector3 DefaultPoint { get; set; }

    /// <summary>The village has been loaded since the game started.</summary>
    public bool SessionStarted { get; set; }

    /// <summary>When the daily gifts were last shown since then, on the player's wall clock; 0 for never.</summary>
    public long LoginRewardOfferedAt { get; set; }

    /// <summary>The event that the menu has announced last.</summary>
    public BaseEvent? AnnouncedEvent { get; set; }

    /// <summary>The village has been lit since the program started.</summary>
    public bool HasSeenLight { get; set; }

    /// <summary>The creatures of the village that is open.</summary>
    public FrogmanAndSharkManager? Life { get; set; }

    /// <summary>Another run of the game begins, perhaps with another player.</summary>
    public void Clear()
    {
        IntroFinish = false;
        SessionStarted = false;
        LoginRewardOfferedAt = 0;
        ViewedPoint = default;
        DefaultPoint = default;
        AnnouncedEvent = null;
        engine.Log.Debug("The village begins anew.");
    }
}
