using System.Numerics;
using System.Runtime.InteropServices;

namespace Vantor;

/// <summary>Lets particles out and moves them. Hiding and showing the object starts it over.</summary>
public sealed class ParticleSystem : SparkleRenderer
{
    private readonly List<Particle> particles = [];
    private readonly SceneRandom random = new();
    private float time;
    private float owed;

    public bool PlaysAtStart { get; set; } = true;

    /// <summary>Seconds during which particles come out.</summary>
    public float Duration { get; set; } = 5;

    public bool Loops { get; set; } = true;

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; } = 10;

    public List<ParticleBurst> Bursts { get; } = [];

    /// <summary>No more live at once.</summary>
    public int MaxCount { get; set; } = 1000;

    public ParticleSource Source { get; set; } = new();

    public Spread StartLife { get; set; } = 5;

    public Spread StartSpeed { get; set; } = 1;

    public Spread StartSize { get; set; } = 0.2f;

    public Color32 StartColor { get; set; } = Color32.White;

    /// <summary>Which picture of the material's, or one of <see cref="SparkleShape"/>.</summary>
    public int Cell { get; set; }

    /// <summary>Change of the velocity a second: bubbles rise, sand sinks.</summary>
    public Vector3 Pull { get; set; }

    /// <summary>Share of the velocity that the water takes in a second.</summary>
    public float Drag { get; set; }

    /// <summary>Size over the particle's life from 0 to 1, times its own.</summary>
    public Curve SizeOverLife { get; set; } = new((0, 1));

    /// <summary>Strength over the particle's life from 0 to 1.</summary>
    public Curve StrengthOverLife { get; set; } = new((0, 1), (0.7f, 1), (1, 0));

    /// <summary>Draws particles out along their way, by so many seconds of it.</summary>
    public float TrailSeconds { get; set; }

    /// <summary>Whether particles still come out.</summary>
    public bool IsEmitting { get; private set; }

    /// <summary>Whether particles come out or live.</summary>
    public bool IsAlive => IsEmitting || particles.Count > 0;

    /// <summary>The living particles, to read and change. The span ends with the next change of their number.</summary>
    public Span<Particle> Particles => CollectionsMarshal.AsSpan(particles);

    /// <summary>Starts from the beginning, with all systems below.</summary>
    public void Play() => ForTree(static s =>
    {
        s.time = s.owed = 0;
        s.IsEmitting = true;
    });

    /// <summary>Lets nothing more out; what lives plays out.</summary>
    public void StopEmitting() => ForTree(static s => s.IsEmitting = false);

    public void SetParticles(ReadOnlySpan<Particle> living)
    {
        particles.Clear();
        particles.AddRange(living);
    }

    public void Emit(int count)
    {
        if (count > 0 && !Engine.Part<DrawingWorld>().EmitsParticles)
        {
            return;
        }

        for (int i = 0; i < count && particles.Count < MaxCount; i++)
        {
            (Vector3 place, Vector3 way) = Source.Pick(random);
            particles.Add(new Particle
            {
                Position = place,
                Velocity = way * StartSpeed.Pick(random),
                Life = StartLife.Pick(random),
                Size = StartSize.Pick(random),
                Color = StartColor,
            });
        }
    }

    public override void Collect(List<Sparkle> into, float time)
    {
        float scale = Transform.WorldScale.X;
        foreach (ref readonly Particle particle in Particles)
        {
            float part = particle.Life <= 0 ? 1 : particle.Age / particle.Life;
            byte strength = (byte)(particle.Color.A * Math.Clamp(StrengthOverLife.At(part), 0, 1));
            Vector3 along = TrailSeconds > 0
                ? Transform.DirectionToWorld(particle.Velocity * TrailSeconds) * scale
                : Vector3.Zero;
            into.Add(new Sparkle(
                Transform.PointToWorld(particle.Position), particle.Size * scale * SizeOverLife.At(part),
                particle.Color with { A = strength }, Cell, along));
        }
    }

    internal void Advance(float seconds)
    {
        Move(seconds);
        if (IsEmitting)
        {
            LetOut(seconds);
        }
    }

    protected override void OnEnabled()
    {
        SharedMaterial ??= Engine.Part<ParticleClock>().PlainMaterial;
        base.OnEnabled();
        random.Seed(Engine.Random.Range(0, int.MaxValue));
        Engine.Part<ParticleClock>().Systems.Add(this);
        if (PlaysAtStart && !IsEmitting)
        {
            time = owed = 0;
            IsEmitting = true;
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Engine.Part<ParticleClock>().Systems.Remove(this);
        if (!SceneObject.IsActive)
        {
            IsEmitting = false;
            particles.Clear();
        }
    }

    private void Move(float seconds)
    {
        float kept = MathF.Max(0, 1 - (Drag * seconds));
        int living = 0;
        Span<Particle> all = Particles;
        for (int i = 0; i < all.Length; i++)
        {
            Particle particle = all[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                continue;
            }

            particle.Velocity = (particle.Velocity + (Pull * seconds)) * kept;
            particle.Position += particle.Velocity * seconds;
            all[living++] = particle;
        }

        particles.RemoveRange(living, particles.Count - living);
    }

    private void LetOut(float seconds)
    {
        float before = time;
        time += seconds;
        LetOutBursts(before, time);
        owed += Rate * MathF.Min(seconds, MathF.Max(0, Duration - before));
        Emit((int)owed);
        owed -= (int)owed;
        if (time < Duration)
        {
            return;
        }

        if (Loops && Duration > 0)
        {
            time %= Duration;
            LetOutBursts(0, time);
        }
        else
        {
            IsEmitting = false;
        }
    }

    private void LetOutBursts(float from, float to)
    {
        foreach (ParticleBurst burst in Bursts)
        {
            if (burst.Time >= from && burst.Time < to)
            {
                Emit(burst.Count);
            }
        }
    }

    private void ForTree(Action<ParticleSystem> action)
    {
        foreach (ParticleSystem system in SceneObject.GetScriptsInTree<ParticleSystem>(includeInactive: true))
        {
            action(system);
        }
    }
}
