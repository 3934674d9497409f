using Dorvane.BaseGame.Core.Random;

namespace Dorvane.BaseGame.Core.Actions;

/// <summary>What every handler receives.</summary>
public class BaseHandlerContext(long actionTime, IRandom random)
{
    /// <summary>Server time of the action in Unix seconds; rules read no other clock.</summary>
    public long ActionTime { get; } = actionTime;

    public IRandom Random { get; } = random;

    /// <summary>What the pre-handler of an action leaves for its post-handler.</summary>
    public Dictionary<string, object> SharedHandlerContext { get; } = [];
}
