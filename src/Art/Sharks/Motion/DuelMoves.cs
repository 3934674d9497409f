using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>How a shark fights: when it bites, when it is bitten, and from where.</summary>
/// <param name="Name">The same moves always bear the same name.</param>
/// <param name="Loop">Seconds until it all begins again.</param>
/// <param name="Bites">Seconds of the loop at which its jaws snap shut.</param>
/// <param name="Blows">Seconds at which the foe's do.</param>
/// <param name="Side">-1 left and 1 right of the point around which both circle; 0 attacks its <see cref="SharkMotion.Prey"/>.</param>
public sealed record DuelMove(string Name, float Loop, IReadOnlyList<float> Bites, IReadOnlyList<float> Blows, int Side)
{
    /// <summary>What else the movement calls on its way: effects, shakes.</summary>
    public IReadOnlyList<ClipEvent> Cues { get; init; } = [];
}

/// <summary>
/// Builds the movements of fights out of their rhythm: both sharks stand on one point, circle each other, lunge at their own
/// bites and flinch at the other's.
/// </summary>
public static class DuelMoves
{
    /// <summary>How far from the point both sharks hover between bites, as all movements in the model's own measure.</summary>
    public const float Distance = 2.3f;

    /// <summary>How far a bite carries them ahead.</summary>
    public const float Lunge = 1.1f;

    /// <summary>How far it carries one that attacks straight ahead.</summary>
    public const float LungeAhead = Lunge * Charge;

    /// <summary>So many seconds before its jaws shut a shark shoots forward.</summary>
    public const float Strike = 0.42f;

    private const float Charge = 1.4f;
    private const string Layer = "Fight";
    private const float Step = 0.06f;

    /// <summary>Lets a shark or a boss fight, from a part of the loop on.</summary>
    public static void Play(Animator animator, DuelMove move, float fraction = 0, float fadeIn = 0)
    {
        AnimationLayer layer = animator.Controller!.Layers.Find(static layer => layer.Name == Layer)!;
        if (layer.Find(move.Name) is null)
        {
            layer.States.Add(new AnimationState { Name = move.Name, Clip = new Moves(move).Record() });
        }

        // All animals of a kind share their controller: this one may not know yet what another one has brought.
        animator.Rebind();
        animator.Play(move.Name, animator.LayerOf(Layer), fraction, fadeIn);
    }

    private sealed class Moves(DuelMove move)
    {
        private IReadOnlyList<float> Bites => move.Bites;

        private IReadOnlyList<float> Blows => move.Blows;

        private int Side => move.Side;

        public AnimationClip Record()
        {
            AnimationClip clip = new() { Name = move.Name, Length = move.Loop, Loops = true };
            PoseTrack body = new() { Path = "ROOT/BODYW" };
            Dictionary<string, Curve> values = new()
            {
                [nameof(SharkMotion.Gape)] = new(),
                [nameof(SharkMotion.Bend)] = new(),
                [nameof(SharkMotion.Fins)] = new(),
                [nameof(SharkMotion.Lids)] = new(),
                [nameof(SharkMotion.Thrust)] = new(),
            };
            int steps = (int)MathF.Round(move.Loop / Step);
            for (int i = 0; i <= steps; i++)
            {
                float time = i * Step;
                (Vector3 place, Vector3 turn) = BodyAt(time);
                body.Move.Add(new Vector4(time, place.X, place.Y, place.Z));
                body.Turn.Add(new Vector4(time, turn.X, turn.Y, turn.Z));
                values[nameof(SharkMotion.Thrust)].Points.Add(new(time, Side == 0 ? ThrustAt(time) : 0));
                values[nameof(SharkMotion.Gape)].Points.Add(new(time, GapeAt(time)));
                values[nameof(SharkMotion.Bend)].Points.Add(new(time, Sum(Bites, time, Shake) + Sum(Blows, time, static t => -50 * Fade(t, 0.1f, 0.7f))));
                values[nameof(SharkMotion.Fins)].Points.Add(
                    new(time, Sum(Bites, time, static t => (26 * WindUp(t)) - (30 * Thrust(t))) + Sum(Blows, time, static t => 30 * Fade(t, 0.1f, 0.6f))));
                values[nameof(SharkMotion.Lids)].Points.Add(
                    new(time, MathF.Min(1, Sum(Blows, time, static t => Fade(t, 0.06f, 0.5f)) + (0.3f * Sum(Bites, time, WindUp)))));
            }

            clip.Poses.Add(body);
            clip.Values.AddRange(values.Select(static value => new ValueTrack { Script = nameof(SharkMotion), Field = value.Key, Curve = value.Value }));
            clip.Events.AddRange(Bites.Select(static time => new ClipEvent(time, nameof(SharkMotion.OnBite)))
                .Concat(move.Cues).OrderBy(static cue => cue.Time));
            return clip;
        }

        private (Vector3 Place, Vector3 Turn) BodyAt(float time)
        {
            // Who bites while the other one does too is stopped halfway.
            float stopped = 1 - (0.55f * Math.Clamp(Sum(Blows, time, Thrust), 0, 1));
            float ahead = Sum(Bites, time, t => (Lunge * stopped * Thrust(t)) - (0.3f * WindUp(t)))
                - Sum(Blows, time, static t => 0.45f * Fade(t, 0.08f, 0.6f));
            float bob = 0.1f * MathF.Sin(time * MathF.Tau * 2 / move.Loop);
            float roll = Sum(Blows, time, static t => 26 * Fade(t, 0.1f, 0.7f)) + Sum(Bites, time, static t => 12 * Thrust(t));
            float nod = Sum(Bites, time, static t => (9 * Thrust(t)) - (12 * WindUp(t)));
            if (Side == 0)
            {
                return (new Vector3(0, bob, 0), new Vector3(nod, 0, roll));
            }

            // They circle a little, always nose to nose.
            float around = 0.42f * MathF.Sin(time * MathF.Tau / move.Loop);
            (float sin, float cos) = MathF.SinCos(around);
            float away = Distance - ahead;
            return (new Vector3(Side * away * cos, bob * Side, Side * away * sin), new Vector3(nod, (-Side * 90) - (around * 180 / MathF.PI), roll * Side));
        }

        /// <remarks>Bites that follow each other closely share one lunge.</remarks>
        private float ThrustAt(float time)
        {
            float thrust = Bites.Select(bite => Thrust(Since(time, bite))).Append(0).Max();
            return thrust - (0.3f * MathF.Min(1, Sum(Bites, time, WindUp)) * (1 - thrust));
        }

        private float GapeAt(float time)
        {
            // Wide just before each bite, shut at it, held for a moment.
            float gape = Sum(Blows, time, static t => 0.7f * Fade(t, 0.06f, 0.4f));
            foreach (float bite in Bites)
            {
                float since = Since(time, bite);
                gape += since switch
                {
                    > -0.7f and <= -0.06f => Blend.Step(-0.7f, -0.3f, since),
                    > -0.06f and <= 0 => 1 - (2 * Blend.Step(-0.06f, 0, since)),
                    > 0 and < 0.5f => -Blend.Step(0.5f, 0.2f, since),
                    _ => 0,
                };
            }

            return Math.Clamp(gape, -1, 1);
        }

        private float Sum(IReadOnlyList<float> moments, float time, Func<float, float> move)
        {
            float sum = 0;
            foreach (float moment in moments)
            {
                sum += move(Since(time, moment));
            }

            return sum;
        }

        /// <summary>Seconds since a moment of the loop, below 0 before it.</summary>
        private float Since(float time, float moment)
        {
            float since = time - moment;
            return since - (MathF.Round(since / move.Loop) * move.Loop);
        }

        private static float WindUp(float since) => Blend.Step(-1.2f, -0.55f, since) * Blend.Step(-0.15f, -Strike, since);

        /// <summary>Fastest when it hits; then the jaws hold for a moment before they let go.</summary>
        private static float Thrust(float since) => since < 0 ? MathF.Pow(Blend.Part(-Strike, 0, since), 1.7f) : Blend.Step(1, 0.45f, since);

        private static float Shake(float since) => since < 0 ? 0 : 46 * MathF.Sin(since * 24) * Fade(since, 0.03f, 0.55f);

        private static float Fade(float since, float rise, float end) => since < 0 ? 0 : Blend.Step(0, rise, since) * Blend.Step(end, rise, since);
    }
}
