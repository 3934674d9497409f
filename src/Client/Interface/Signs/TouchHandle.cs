using Vantor;

namespace ZOLT;

/// <summary>Takes touches for what it belongs to: a sign for its house, a gift for the animal that has brought it.</summary>
public sealed class TouchHandle : Script
{
    /// <summary>It is drawn over sharks and houses, so it gets the touch before them.</summary>
    public const TouchPriority Priority = TouchPriority.CLAIM_FOOD | TouchPriority.CLAIM_BUILDING;

    public TouchEventListener? Owner => SceneObject.GetScriptInParents<TouchEventListener>();
}
