using System.Numerics;

namespace Vantor;

/// <summary>One thing that the player did. The left mouse button is finger 0; its moves count while it is up, too.</summary>
/// <param name="Position">Pixels from the lower left.</param>
/// <param name="Amount">Notches of the wheel, positive away from the player.</param>
public readonly record struct InputEvent(
    InputKind Kind, int Finger = 0, Vector2 Position = default, float Amount = 0, GameKey Key = default, char Letter = default);
