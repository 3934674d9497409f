/*
 * Runs particle systems for set times and compares the number and place of the living particles
 * with what rate, life, bursts and cap allow. Make sets a system up within AddScript, and the
 * HeadlessGame moves time on.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class ParticleTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ParticlesComeAtTheirRateLiveTheirTimeAndPlayOut()
    {
        ParticleSystem bubbles = Make(s => (s.Rate, s.StartLife, s.StartSpeed) = (30, 1, 2));
        game.Run(0.5);
        Assert.InRange(bubbles.Particles.Length, 14, 15);
        game.Run(2);
        // Rate times life: 30 a second that live 1 s level off at about 30.
        Assert.InRange(bubbles.Particles.Length, 29, 31);
        Assert.All(bubbles.Particles.ToArray(), p => Assert.Equal(p.Age * 2, p.Position.Y, 0.001f));

        bubbles.StopEmitting();
        game.Run(0.5);
        Assert.True(bubbles.IsAlive);
        // By now 1.1 s have passed since the stop, more than the youngest particle's life of 1 s.
        game.Run(0.6);
        Assert.False(bubbles.IsAlive);
    }

    [Fact]
    public void ABurstComesOnceARoundAndTheCapHolds()
    {
        ParticleSystem heart = Make(s =>
        {
            (s.Rate, s.MaxCount, s.Duration, s.Loops) = (0, 12, 1, false);
            s.Bursts.AddRange([new(8), new(8, 0.5f)]);
        });
        game.Frame();
        Assert.Equal(8, heart.Particles.Length);
        game.Run(2);
        // The second burst finds 8 of 12 places taken and adds 4.
        Assert.Equal(12, heart.Particles.Length);
        Assert.False(heart.IsEmitting);
    }

    [Fact]
    public void EveryRoundOfALoopHasItsBursts()
    {
        ParticleSystem sparks = Make(s =>
        {
            (s.Rate, s.Duration, s.StartLife) = (0, 1.5f, 100);
            s.Bursts.AddRange([new(7), new(1, 0.7f)]);
        });
        game.Run(1);
        Assert.Equal(8, sparks.Particles.Length);
        game.Run(3);
        // With a life of 100 s none has died. Rounds start at 0, 1.5 and 3 s and their late bursts
        // come at 0.7, 2.2 and 3.7 s, so 3 x 8 = 24.
        Assert.Equal(24, sparks.Particles.Length);
    }

    [Fact]
    public void TheLivingOnesCanBeReadAndReplaced()
    {
        ParticleSystem hearts = Make(s => s.Rate = 0);
        hearts.Emit(3);
        // Writes into the system's own particle, which the filter below then finds and drops.
        hearts.Particles[1].Position = new(7, 0, 0);
        hearts.SetParticles([.. hearts.Particles.ToArray().Where(p => p.Position.X != 7)]);
        Assert.Equal(2, hearts.Particles.Length);

        List<Sparkle> drawn = [];
        hearts.Transform.Position = new(0, 5, 0);
        hearts.Collect(drawn, 0);
        // The particle lies at the system's origin, so its drawn place follows the system though
        // no frame has run.
        Assert.Equal(new Vector3(0, 5, 0), drawn[0].Position);
    }

    [Fact]
    public void HidingStartsOver()
    {
        ParticleSystem bubbles = Make(_ => { });
        game.Run(1);
        bubbles.SceneObject.Active = false;
        bubbles.SceneObject.Active = true;
        Assert.Empty(bubbles.Particles.ToArray());
        Assert.True(bubbles.IsEmitting);
    }

    private static ParticleSystem Make(Action<ParticleSystem> setUp) => new SceneObject("particles").AddScript(setUp);
}
