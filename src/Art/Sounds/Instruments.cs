/*
 * Builds the musical voices from the tones in Tones, and turns written notes into hertz. Horn,
 * Tuba, Harp, Bass, Bell, Chime and Choir take a pitch and seconds, the shape that Score.With asks
 * of a player; Score itself calls Pitch for each note. Struck voices list their partials as a
 * multiple of the pitch, a loudness and a decay in seconds.
 */
namespace ZOLT.Art.Sounds;

/// <summary>The village's band. Pitches are in hertz.</summary>
public static class Instruments
{
    public static Sound Harp(float pitch, float seconds = 2.5f) =>
        Tones.Pluck(pitch, seconds, 0.55f) + (Tones.Sine(seconds, pitch).Fade(0.002f, 0.5f) * 0.12f);

    public static Sound Bass(float pitch, float seconds = 1.2f) =>
        (Tones.Pluck(pitch, seconds, 0.95f) * 0.6f) + (Tones.Sine(seconds, pitch).Fade(0.008f, seconds * 0.35f) * 0.6f);

    public static Sound Marimba(float pitch) =>
        Tones.Struck(pitch, (1, 0.7f, 0.28f), (3.93f, 0.16f, 0.07f), (9.6f, 0.06f, 0.025f))
        + (Tones.Noise(0.02f).Band(pitch * 3, 0, 1).Fade(0.001f, 0.004f) * 0.12f);

    /// <summary>
    /// The partial at half the pitch rings longest and the higher ones die sooner, so the bell
    /// darkens as it fades: for 440 hertz, 220 outlasts the 1206 of the factor 2.74.
    /// </summary>
    public static Sound Bell(float pitch, float seconds = 0.8f) => Tones.Struck(
        pitch, (0.5f, 0.25f, seconds), (1, 0.5f, seconds * 0.8f), (1.19f, 0.22f, seconds * 0.5f), (2, 0.3f, seconds * 0.4f), (2.74f, 0.16f, seconds * 0.25f),
        (4.07f, 0.1f, seconds * 0.12f));

    /// <summary>A small clear bell, as of glass or a shell.</summary>
    public static Sound Chime(float pitch, float seconds = 0.4f) =>
        Tones.Struck(pitch, (1, 0.5f, seconds), (2.76f, 0.18f, seconds * 0.4f), (5.4f, 0.07f, seconds * 0.2f));

    /// <summary>
    /// Two saws slightly out of tune beat against each other: at 440 hertz they are 438.7 and
    /// 441.8, about three beats a second.
    /// </summary>
    public static Sound Horn(float pitch, float seconds) =>
        Swelling((Tones.Saw(seconds, pitch * 0.997f) + Tones.Saw(seconds, pitch * 1.004f)).Low(pitch * 2, pitch * 5), seconds) * 0.4f;

    public static Sound Tuba(float pitch, float seconds) =>
        Swelling((Tones.Saw(seconds, pitch) + (Tones.Sine(seconds, pitch) * 0.8f)).Low(pitch * 3.5f), seconds) * 0.5f;

    /// <summary>Voices without words, or strings far away.</summary>
    public static Sound Choir(float pitch, float seconds)
    {
        // The sound lasts 0.9 seconds longer than asked, so chords that follow each other overlap.
        float length = seconds + 0.9f;
        Sound voices = Tones.Saw(length, pitch * 0.9965f) + Tones.Saw(length, pitch) + Tones.Saw(length, pitch * 1.0042f);
        return ((voices.Band(620, 0, 1.4f) * 0.5f) + voices.Low(pitch * 1.6f)).Swell(0.45f) * 0.22f;
    }

    public static Sound Drum(float pitch, float decay = 0.22f) =>
        Tones.Sine(decay * 5, pitch * 1.7f, pitch * 0.85f).Fade(0.002f, decay)
        + (Tones.Noise(0.08f).Low(900).Fade(0.001f, 0.02f) * 0.5f);

    /// <summary>
    /// Three bursts 11 milliseconds apart make one clap, and the last alone rings on. Seeds seed to
    /// seed + 2 are used.
    /// </summary>
    public static Sound Clap(int seed = 1) =>
        Tones.Row(3, 0.011f, i => Tones.Noise(0.16f, seed + i).Band(1500, 1100, 1.3f).Fade(0.001f, i == 2 ? 0.045f : 0.006f));

    public static Sound Shaker(int seed = 1) => Tones.Noise(0.09f, seed).High(5200).Swell(0.25f) * 0.4f;

    /// <summary>The pitch of a note such as "C4", "F#3" or "Bb5"; A4 has 440 hertz.</summary>
    public static float Pitch(string note)
    {
        // The place in the string is the number of semitones above C: the spaces stand for the
        // black keys, so E is 4, F is 5 and A is 9. Lower case is not found and ends in the
        // exception.
        int step = "C D EF G A B".IndexOf(note[0], StringComparison.Ordinal);
        int sign = note.Length < 3 ? 0 : note[1] == '#' ? 1 : -1;
        // Counts semitones from A4: "C4" gives -9 and 261.6 hertz, "Bb5" gives 12 + 11 - 1 - 9 =
        // 13 and 932.3. The octave is the last character, so it has one digit.
        return step < 0
            ? throw new FormatException($"\"{note}\" is no note.")
            : 440 * MathF.Pow(2, (((note[^1] - '4') * 12) + step + sign - 9) / 12f);
    }

    /// <summary>
    /// The rise takes 0.06 seconds, but at most 0.3 of the note, so that short notes still speak:
    /// 0.12 seconds gives 0.036.
    /// </summary>
    private static Sound Swelling(Sound tone, float seconds) => tone.Fade(Math.Min(0.06f, seconds * 0.3f), seconds * 0.8f);
}
