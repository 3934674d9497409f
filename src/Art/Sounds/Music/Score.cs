using Vantor;

namespace ZOLT.Art.Sounds;

/// <summary>A short piece that goes round without a seam: what rings on at its end is heard again at its beginning.</summary>
/// <remarks>
/// Notes are words: "C4", "F#3", "Bb5", several at once as "C4+E4", "." for silence, "-" to hold the last one; "|" only helps
/// the eye. A part that is shorter than the piece starts again.
/// </remarks>
public sealed class Score(float beatsPerMinute, int beats, float room = 1.6f)
{
    private readonly int length = (int)(beats * 60 / beatsPerMinute * Sound.Rate);
    private readonly List<Action<float[]>> parts = [];

    private float BeatSeconds => 60 / beatsPerMinute;

    /// <summary>Chords as notes, one word a bar with its tones joined by "+", played one tone after another.</summary>
    /// <param name="pattern">For each step the number of a tone, from 1, or "." or "-".</param>
    public static string Broken(string chords, string pattern) => string.Join(' ', Words(chords).SelectMany(chord =>
    {
        string[] tones = chord.Split('+');
        return Words(pattern).Select(step => int.TryParse(step, out int tone) ? tones[(tone - 1) % tones.Length] : step);
    }));

    /// <summary>Adds a part.</summary>
    /// <param name="play">Makes a note from its pitch and the seconds that it is held.</param>
    /// <param name="step">Beats from one word to the next.</param>
    /// <param name="side">-1 left to 1 right.</param>
    public Score With(Func<float, float, Sound> play, string notes, float step, float volume, float side = 0)
    {
        parts.Add(piece =>
        {
            string[] words = [.. Words(notes)];
            var chance = new Chance(words.Length + parts.Count);
            Dictionary<(string Note, int Held), Sound> known = [];
            for (int i = 0; i * step < beats - 0.001f; i++)
            {
                string word = words[i % words.Length];
                if (word is "." or "-")
                {
                    continue;
                }

                int held = 1;
                while (held < words.Length && words[(i + held) % words.Length] == "-")
                {
                    held++;
                }

                // Hands are never quite even.
                int start = (int)(((i * step * BeatSeconds) + chance.Between(0, 0.012f)) * Sound.Rate);
                float loud = volume * chance.Between(0.8f, 1);
                foreach (string note in word.Split('+'))
                {
                    if (!known.TryGetValue((note, held), out Sound? sound))
                    {
                        known.Add((note, held), sound = play(Instruments.Pitch(note), held * step * BeatSeconds));
                    }

                    Put(sound, piece, start, loud * MathF.Sqrt((1 - side) / 2), loud * MathF.Sqrt((1 + side) / 2));
                }
            }
        });
        return this;
    }

    /// <summary>Adds a rhythm: "x" is a beat, "o" a soft one.</summary>
    public Score Beat(Func<Sound> hit, string rhythm, float step, float volume, float side = 0)
    {
        Sound sound = hit();
        string notes = rhythm.Replace('x', 'X');
        With((_, _) => sound, string.Join(' ', Words(notes).Select(static w => w == "X" ? "C4" : ".")), step, volume, side);
        return rhythm.Contains('o')
            ? With((_, _) => sound, string.Join(' ', Words(notes).Select(static w => w == "o" ? "C4" : ".")), step, volume * 0.45f, side)
            : this;
    }

    public SoundData Render()
    {
        // What stays is made before what goes: .NET gives back the room behind a large array, not that before it.
        SoundData sound = new(length * 2, Sound.Rate, channels: 2);

        // Left and right in turn, in one array: a piece is large, and others may be computed beside it.
        float[] piece = new float[length * 2];
        parts.ForEach(part => part(piece));
        AddRoom(piece, 0);
        AddRoom(piece, 1);
        Loudness.Match(piece, Loudness.MeasureMusic(piece), Loudness.MusicTarget);
        sound.Write(piece);
        return sound;
    }

    private static IEnumerable<string> Words(string text) =>
        text.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries).Where(static w => w != "|");

    private static void Put(Sound sound, float[] piece, int start, float left, float right)
    {
        int place = start * 2 % piece.Length;
        foreach (float sample in sound.Samples)
        {
            piece[place] += sample * left;
            piece[place + 1] += sample * right;
            place = place + 2 == piece.Length ? 0 : place + 2;
        }
    }

    /// <summary>Its echoes begin with the piece's end, as if it had been played before.</summary>
    private void AddRoom(float[] piece, int side)
    {
        Cave cave = new(room, side);
        for (int i = Math.Max(0, length - (int)(room * Sound.Rate)); i < length; i++)
        {
            cave.Answer(piece[(i * 2) + side]);
        }

        for (int i = side; i < piece.Length; i += 2)
        {
            piece[i] += cave.Answer(piece[i]) * 0.4f;
        }
    }
}
