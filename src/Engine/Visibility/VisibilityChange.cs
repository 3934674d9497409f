namespace Vantor;

/// <summary>What changed about a sphere in this frame: whether it is in view, or how far away it is.</summary>
/// <param name="Index">Number of the sphere.</param>
/// <param name="Band">0 is nearest.</param>
public readonly record struct VisibilityChange(int Index, bool BecameVisible, bool BecameInvisible, int Band, int PreviousBand);
