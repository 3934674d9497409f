namespace Vantor;

/// <summary>A number of particles that come out together.</summary>
[Authored]
public sealed record ParticleBurst(int Count, float Time = 0);
