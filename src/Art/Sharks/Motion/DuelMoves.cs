using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>
/// Builds the movements of duels: both sharks stand on one point, circle each other, lunge at their own bites and flinch at
/// the other's.
/// </summary>
internal static class DuelMoves
{
    private const float Step = 0.06f;
    private const float Distance = 2.3f;
    private const float Lunge = 1.35f;

    /// <summary>Places beside a boss from which sharks attack it.</summary>
    private const int RaidPlaces = 3;

    /// <summary>How often a boss strikes in each of its loops.</summary>
    private static readonly int[] BossStrikes = [2, 3, 4, 6];

    /// <summary>
    /// Adds a state for each pairing of classes and each rhythm, and those against bosses; or a boss's own. A layer that has
    /// them stays as it is.
    /// </summary>
    public static void AddTo(AnimationLayer layer, bool isBoss)
    {
        if (layer.Find("Raid_Tank_1") is not null || layer.Find("Boss_1") is not null)
        {
            return;
        }

        if (isBoss)
        {
            for (int i = 0; i < BossStrikes.Length; i++)
            {
                int count = BossStrikes[i];
                Add($"Boss_{i + 1}", new Moves([.. Enumerable.Range(0, count).Select(strike => (strike + 0.5f) * DuelRhythm.Loop / count)], [], 0));
            }

            return;
        }

        for (int group = 1; group <= DuelRhythm.Groups; group++)
        {
            foreach (string own in DuelRhythm.Classes)
            {
                foreach (string other in DuelRhythm.Classes)
                {
                    foreach (int order in own == other ? (int[])[-1, 1] : [0])
                    {
                        int side = order != 0 ? order : IndexOf(own) < IndexOf(other) ? -1 : 1;
                        Add(DuelRhythm.StateOf(own, other, group, order), new Moves(
                            DuelRhythm.BiteTimes(own, group, order), DuelRhythm.BiteTimes(other, group, -order), side));
                    }
                }
            }
        }

        foreach (string own in DuelRhythm.Classes)
        {
            for (int place = 1; place <= RaidPlaces; place++)
            {
                Add($"Raid_{own}_{place}", new Moves(DuelRhythm.BiteTimes(own, place, place - 2), [], 0));
            }
        }

        void Add(string name, Moves moves) => layer.States.Add(new AnimationState { Name = name, Clip = moves.Record(name) });
    }

    private static int IndexOf(string sharkClass) => DuelRhythm.Classes.ToList().IndexOf(sharkClass);

    /// <param name="Side">-1 left, 1 right; 0 attacks straight ahead.</param>
    private sealed record Moves(float[] Bites, float[] Blows, int Side)
    {
        public AnimationClip Record(string name)
        {
            AnimationClip clip = new() { Name = name, Length = DuelRhythm.Loop, Loops = true };
            PoseTrack body = new() { Path = "ROOT/BODYW" };
            Dictionary<string, Curve> values = new()
            {
                [nameof(SharkMotion.Gape)] = new(),
                [nameof(SharkMotion.Bend)] = new(),
                [nameof(SharkMotion.Fins)] = new(),
                [nameof(SharkMotion.Lids)] = new(),
            };
            int steps = (int)MathF.Round(DuelRhythm.Loop / Step);
            for (int i = 0; i <= steps; i++)
            {
                float time = i * Step;
                (Vector3 place, Vector3 turn) = BodyAt(time);
                body.Move.Add(new Vector4(time, place.X, place.Y, place.Z));
                body.Turn.Add(new Vector4(time, turn.X, turn.Y, turn.Z));
                values[nameof(SharkMotion.Gape)].Points.Add(new(time, GapeAt(time)));
                values[nameof(SharkMotion.Bend)].Points.Add(new(time, Sum(Bites, time, Shake) + Sum(Blows, time, static t => -50 * Fade(t, 0.1f, 0.7f))));
                values[nameof(SharkMotion.Fins)].Points.Add(new(time, Sum(Bites, time, static t => (26 * WindUp(t)) - (30 * Thrust(t))) + Sum(Blows, time, static t => 30 * Fade(t, 0.1f, 0.6f))));
                values[nameof(SharkMotion.Lids)].Points.Add(new(time, MathF.Min(1, Sum(Blows, time, static t => Fade(t, 0.06f, 0.5f)) + (0.3f * Sum(Bites, time, WindUp)))));
            }

            clip.Poses.Add(body);
            clip.Values.AddRange(values.Select(static value => new ValueTrack { Script = nameof(SharkMotion), Field = value.Key, Curve = value.Value }));
            clip.Events.AddRange(Bites.Order().Select(static time => new ClipEvent(time, nameof(SharkMotion.OnBite))));
            return clip;
        }

        private (Vector3 Place, Vector3 Turn) BodyAt(float time)
        {
            float ahead = Sum(Bites, time, static t => (Lunge * Thrust(t)) - (0.5f * WindUp(t))) - Sum(Blows, time, static t => 0.45f * Fade(t, 0.08f, 0.6f));
            float bob = 0.1f * MathF.Sin(time * MathF.Tau * 2 / DuelRhythm.Loop);
            float roll = Sum(Blows, time, static t => 26 * Fade(t, 0.1f, 0.7f)) + Sum(Bites, time, static t => 12 * Thrust(t));
            float nod = Sum(Bites, time, static t => (9 * Thrust(t)) - (12 * WindUp(t)));
            if (Side == 0)
            {
                return (new Vector3(0, bob, ahead * 1.4f), new Vector3(nod, 0, roll));
            }

            // They circle a little, always nose to nose.
            float around = 0.42f * MathF.Sin(time * MathF.Tau / DuelRhythm.Loop);
            (float sin, float cos) = MathF.SinCos(around);
            float away = Distance - ahead;
            return (new Vector3(Side * away * cos, bob * Side, Side * away * sin), new Vector3(nod, (-Side * 90) - (around * 180 / MathF.PI), roll * Side));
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
                    > -0.36f and <= -0.06f => Shaping.Step(-0.36f, -0.14f, since),
                    > -0.06f and <= 0 => 1 - (2 * Shaping.Step(-0.06f, 0, since)),
                    > 0 and < 0.5f => -Shaping.Step(0.5f, 0.2f, since),
                    _ => 0,
                };
            }

            return Math.Clamp(gape, -1, 1);
        }

        private static float Sum(float[] moments, float time, Func<float, float> move)
        {
            float sum = 0;
            foreach (float moment in moments)
            {
                sum += move(Since(time, moment));
            }

            return sum;
        }

        /// <summary>Seconds since a moment of the loop, below 0 before it.</summary>
        private static float Since(float time, float moment)
        {
            float since = time - moment;
            return since - (MathF.Round(since / DuelRhythm.Loop) * DuelRhythm.Loop);
        }

        private static float WindUp(float since) => Shaping.Step(-0.75f, -0.45f, since) * Shaping.Step(-0.12f, -0.32f, since);

        private static float Thrust(float since) => Shaping.Step(-0.3f, 0, since) * Shaping.Step(0.75f, 0.15f, since);

        private static float Shake(float since) => since < 0 ? 0 : 46 * MathF.Sin(since * 24) * Fade(since, 0.03f, 0.55f);

        private static float Fade(float since, float rise, float end) => since < 0 ? 0 : Shaping.Step(0, rise, since) * Shaping.Step(end, rise, since);
    }
}
