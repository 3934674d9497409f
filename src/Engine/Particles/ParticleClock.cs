namespace Vantor;

/// <summary>Moves the particles of all systems at work.</summary>
internal sealed class ParticleClock
{
    public ParticleClock(GameEngine engine) => engine.Phases.Add(FramePhase.Animation, () =>
    {
        for (int i = 0; i < Systems.Count; i++)
        {
            Systems[i].Advance(engine.Time.FrameTime);
        }
    }, order: 2);

    public List<ParticleSystem> Systems { get; } = [];

    /// <summary>For systems that name no material: the built-in pictures.</summary>
    public Material PlainMaterial { get; } = new(Shaders.Sparkle);
}
