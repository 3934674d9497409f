namespace Vantor;

/// <summary>What a layer of an animator plays.</summary>
/// <param name="Fraction">How far the clip is played: 1 is its end, 2.5 the middle of the third round.</param>
/// <param name="Length">Seconds that a round takes at normal speed.</param>
/// <param name="IsBlending">The state before is still fading out.</param>
public readonly record struct AnimationStateInfo(string Name, float Fraction, float Length, bool IsBlending);
