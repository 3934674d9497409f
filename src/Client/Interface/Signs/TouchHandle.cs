using Vantor;

namespace ZOLT;

/// <summary>Takes touches for something else: a sign for its house.</summary>
public sealed class TouchHandle : Script
{
    /// <summary>It is drawn over sharks and houses, so it gets the touch before them.</summary>
    public const TouchPriority Priority = TouchPriority.CLAIM_FOOD | TouchPriority.CLAIM_BUILDING;

    [NotAuthored]
    public TouchEventListener Owner { get; set; } = null!;
}
