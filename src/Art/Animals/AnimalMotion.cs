/*
 * Turns a sketch's spine bend and limb beats into four looping clips and the controller that
 * switches between them. Clip samples a sine wave for each moving joint through Track, and Dance
 * lays a sway of the whole body over such a clip. The paths must list the spine joints from the
 * head on, then the limbs in the order of the sketch, because tracks find their joints by that
 * index alone.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Makes the clips of an animal out of how its body bends and its limbs beat.</summary>
internal static class AnimalMotion
{
    /// <summary>
    /// Twelve steps give thirteen keys, one every 30 degrees of the sine wave.
    /// </summary>
    private const int KeysPerBeat = 12;

    /// <summary>"Swim" for ever, "Idle" and "Dance" after the triggers of those names, "Hurt" for a moment after its trigger.</summary>
    public static AnimationController ControllerOf(AnimalSketch sketch, IReadOnlyList<string> paths)
    {
        // The last two numbers are strength and slowness. With a BeatTime of 1.6 seconds, a
        // swimming beat lasts 1.6 seconds, an idle one 3.2 at about a third of the bend, and a
        // hurt one 0.48 at nearly double.
        AnimationClip swim = Clip("Swim", sketch, paths, 1, 1);
        AnimationClip idle = Clip("Idle", sketch, paths, 0.35f, 2);
        AnimationClip hurt = Clip("Hurt", sketch, paths, 1.9f, 0.3f);
        // Hurt alone has a way of its own, back to Swim; the other states wait for a trigger. No
        // state uses the two steering parameters: AnimalSteering reads them from the animator.
        return new AnimationController
        {
            Name = "Animal",
            Parameters = { ["Swim"] = AnimationController.Trigger, ["Idle"] = AnimationController.Trigger, ["Hurt"] = AnimationController.Trigger,
            ["Dance"] = AnimationController.Trigger, [AnimalSteering.Aside] = "0", [AnimalSteering.Up] = "0" },
            Layers =
            {
                new AnimationLayer
                {
                    Name = "Body",
                    States =
                    {
                        new AnimationState { Name = "Swim", Clip = swim },
                        new AnimationState { Name = "Idle", Clip = idle },
                        new AnimationState { Name = "Dance", Clip = Dance(sketch, paths) },
                        new AnimationState { Name = "Hurt", Clip = hurt, Ways = { new AnimationTransition { To = "Swim", After = 2, Duration = 0.2f } } },
                    },
                    Always =
                    {
                        new AnimationTransition { To = "Swim", When = { "Swim" }, Duration = 0.4f },
                        new AnimationTransition { To = "Idle", When = { "Idle" }, Duration = 0.4f },
                        new AnimationTransition { To = "Dance", When = { "Dance" }, Duration = 0.4f },
                        new AnimationTransition { To = "Hurt", When = { "Hurt" }, Duration = 0.05f },
                    },
                },
            },
        };
    }

    /// <summary>Sways from side to side and nods, in the time of the party's music.</summary>
    private static AnimationClip Dance(AnimalSketch sketch, IReadOnlyList<string> paths)
    {
        // Dividing by BeatTime below cancels the multiplication in Clip, so the clip lasts two
        // beats of the music whatever the animal's own rhythm.
        const float length = 2 * PartyStage.Beat;
        AnimationClip clip = Clip("Dance", sketch, paths, 1.6f, length / sketch.BeatTime);
        // Clip leaves the first joint without a track, so this one has it to itself, and the rest
        // of the spine hangs from it. Here beat runs from 0 to 1 over two beats of music: one sway
        // to both sides, but two nods between -15 and 3 degrees. At 0.25 the turn is (-15, 0, 24).
        clip.Poses.Add(Track(paths[0], length, static beat =>
            new Vector3(-6 + (9 * MathF.Cos(beat * 2 * MathF.Tau)), 12 * MathF.Cos(beat * MathF.Tau), 24 * MathF.Sin(beat * MathF.Tau))));
        return clip;
    }

    private static AnimationClip Clip(string name, AnimalSketch sketch, IReadOnlyList<string> paths, float strength, float slowness)
    {
        float length = sketch.BeatTime * slowness;
        AnimationClip clip = new() { Name = name, Loops = true, Length = length };
        // Starts at 1 because joint 0, the head, stays still.
        for (int joint = 1; joint < AnimalSketch.SpineJoints; joint++)
        {
            float share = joint / (float)(AnimalSketch.SpineJoints - 1);
            Vector3 bend = new Vector3(sketch.SpineBend.X, sketch.SpineBend.Y, 0) * (share * strength);
            // Joints further back bend more and later, so the wave runs towards the tail. With a
            // bend of 9 degrees at strength 1, joint 1 reaches 1.8 degrees and lags 0.084 of a
            // beat; joint 5 reaches 9 and lags 0.42.
            clip.Poses.Add(Track(paths[joint], length, beat => bend * MathF.Sin((beat - (share * 0.42f)) * MathF.Tau)));
        }

        for (int i = 0; i < sketch.Limbs.Count; i++)
        {
            LimbBeat limb = sketch.Limbs[i].Beat;
            // A spinning limb ignores strength and phase. It ends the clip turned by Turn, so the
            // loop closes without a jump only if that is made of whole turns.
            clip.Poses.Add(Track(paths[AnimalSketch.SpineJoints + i], length, beat =>
                limb.Spins ? limb.Turn * beat : limb.Turn * strength * MathF.Sin((beat - limb.Phase) * MathF.Tau)));
        }

        return clip;
    }

    private static PoseTrack Track(string path, float length, Func<float, Vector3> turn)
    {
        PoseTrack track = new() { Path = path };
        // Both ends get a key, so the last pose of a sine wave meets the first when the clip
        // repeats. Each key holds the time in seconds, then the degrees around x, y and z; key 3
        // of a 1.6 second clip lies at 0.4.
        for (int key = 0; key <= KeysPerBeat; key++)
        {
            float beat = key / (float)KeysPerBeat;
            track.Turn.Add(new Vector4(beat * length, turn(beat).X, turn(beat).Y, turn(beat).Z));
        }

        return track;
    }
}
