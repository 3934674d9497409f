namespace Vantor;

/// <param name="Volume">0 to 1, linear.</param>
/// <param name="Pitch">1 is the recorded pitch and speed.</param>
/// <param name="Loop">Start again at the end.</param>
/// <param name="Muffle">0 open to 1 as if heard through a wall of water.</param>
public readonly record struct VoiceSettings(float Volume, float Pitch = 1, bool Loop = false, float Muffle = 0);
