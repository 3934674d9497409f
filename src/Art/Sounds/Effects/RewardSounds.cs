/*
 * Holds the recipes for winnings and triumphs, filed by name in the constructor. Longer pieces are
 * cut into helpers: Burst, Fanfare and BrassRun are whole events, while Shimmer, Squeak and
 * Creaking are layers for them or for the recipes. Note lets a Row play a written list of notes,
 * by turning the row's index into a pitch. Recipes that take a number use it to vary pitch or
 * seed, so one name can have several versions.
 */
using static ZOLT.Art.Sounds.Instruments;
using static ZOLT.Art.Sounds.Matter;
using static ZOLT.Art.Sounds.Tones;

namespace ZOLT.Art.Sounds.Effects;

/// <summary>What the player wins, and moments to be proud of.</summary>
internal sealed class RewardSounds : SoundBook
{
    public RewardSounds()
    {
        Add("CoinsWhirl", () => Coins(9, 0.5f) + (Rush(0.5f, 1500, 3200) * 0.35f));
        // i * 13 % 30 makes the knocks uneven but repeatable: 240, 253, 266, 249 and 262 hertz.
        Add("CoinsIntoChest", () => Coins(18, 0.75f, 3) + (Row(5, 0.15f, i => Wood(240 + (i * 13 % 30), 0.03f)) * 0.35f));
        // Each coin has the same seed and therefore the same pitch; only the loudness climbs, from
        // 0.7 to 0.98.
        Add("CoinsCounted", () => Row(5, 0.085f, i => Coin(2) * (0.7f + (i * 0.07f))) + (Wood(330, 0.03f).At(0.45f) * 0.6f));
        Add("GlassSparkles", () => Row(8, 0.055f, i => Chime(Scale(76 + (i * 7 % 9)), 0.22f) * 0.6f).Room(0.9f, 0.3f) + (Rush(0.5f, 3000, 5200) * 0.12f));
        Add("HarpRises", () => (Row(9, 0.065f, i => Harp(Scale(60 + i), 1.6f) * (0.6f + (i * 0.05f)))
            + Row(3, 0.015f, i => Chime(Pitch("C6") * (1 + (i * 0.25f)), 0.7f) * 0.45f).At(0.62f)).Room(1.2f, 0.25f));
        Add("ThreeNotesRise", () => Row(3, 0.095f, i => Marimba(Note(i, "C5", "E5", "G5")) + (Chime(Note(i, "C6", "E6", "G6"), 0.3f) * 0.35f)));
        Add("LidBursts",
            () => Creaking() + ((Thud(100, 0.09f) + Wood(280, 0.06f) + (Splash(0.7f) * 0.5f)).At(0.2f) * 1.1f) + (Shimmer(10, 70, 0.05f).At(0.3f) * 0.8f));
        Add("WarmFanfare", () => (Fanfare() + (Row(4, 0.09f, i => Bell(Note(i, "C5", "E5", "G5", "C6"), 0.8f)).At(0.72f) * 0.45f)).Room(1.1f, 0.22f));
        Add("SmallCrowdCheers",
            i => (Crowd(0.95f, 225 + (i * 12), 330 + (i * 15), i) * 0.9f).Low(1700) + (Row(5, 0.1f, k => Clap(k + i).Low(1900) * 0.3f).At(0.15f) * 0.7f));
        Add("BabySqueaks", () => Bubble(430, 0.05f) + (Noise(0.05f).Low(4000).Fade(0.0005f, 0.007f).At(0.11f) * 0.5f)
            + (Squeak(0.13f, 1150, 1750).At(0.19f) * 0.7f) + (Squeak(0.2f, 1350, 2150).At(0.35f) * 0.8f));
        Add("RatchetTick", i => Shell(1150 + (i * 170)) + (Wood(410 + (i * 45), 0.014f) * 0.8f));
        // The swell peaks at 0.94 of 1.5 seconds, which is 1.41, and the burst follows at 1.42. If
        // the length changes, the burst has to move with it.
        Add("SwellIntoBurst", () => ((Saw(1.5f, 55, 165).Low(300, 2600) * 0.4f) + (Rush(1.5f, 300, 2600, 0.93f) * 0.9f)).Swell(0.94f) + Burst().At(1.42f));
        Add("Burst", () => Burst());
        Add("BellsClimb", () => Row(5, 0.12f, i => Bell(Note(i, "C5", "D5", "E5", "G5", "C6"), 0.6f) * (0.6f + (i * 0.1f))).Room(0.9f, 0.2f));
        Add("SealBreaks", () =>
            Wood(620, 0.03f) + (Noise(0.1f).High(2200).Fade(0.001f, 0.02f) * 0.7f) + (Shell(1400).At(0.06f) * 0.6f) + (Bell(Pitch("A4"), 1).At(0.16f) * 0.9f));
        Add("WhisperThenReveal", () => (Row(3, 0.2f, i => Noise(0.26f, i + 1).Band(2100 + (i * 500), 2900, 2.4f).Swell()) * 0.5f)
            + (Row(4, 0.03f, i => Bell(Note(i, "C5", "E5", "B5", "D6"), 0.8f) * 0.7f).At(0.72f) + (Shimmer(8, 74, 0.045f).At(0.78f) * 0.5f)).Room(1.3f, 0.3f));
        Add("StoneAwakes", () => (Stone(0.9f).Swell(0.8f) * 0.7f) + (Bell(Pitch("D3"), 1.5f).At(0.75f) * 1.2f) + (Bell(Pitch("A4"), 1).At(0.8f) * 0.25f));
        // Row keeps an even gap, so the clicks are placed by hand: the square widens the gaps from
        // 0.0365 to 0.2185 seconds. The last click falls at 1.91, and the chime at 2.15 comes
        // about where a seventeenth would (2.144). Aggregate without a start value needs at least
        // one click.
        Add("ClicksSlowDown", () => Enumerable.Range(0, 16).Select(i => (Shell(1500) + (Wood(560, 0.014f) * 0.7f)).At((i * 0.03f) + (i * i * 0.0065f)))
            .Aggregate(static (a, b) => a + b) + (Chime(Pitch("G6"), 0.4f).At(2.15f) * 0.7f));
        // i * 7 % 5 runs through 0, 2, 4, 1, 3, so the claps' loudness wanders between 0.25 and
        // 0.45 in a cycle of five.
        Add("GongAndApplause",
            () => Metal(155, 0.9f) + (Bell(110, 1.2f) * 0.7f) + (Row(26, 0.055f, i => Clap(i).Low(2600) * (0.25f + (i * 7 % 5 * 0.05f))).At(0.35f) * 0.55f));
        Add("WhistleAndChord", () => (Sine(0.32f, 2350).Tremble(34, 0.7f).Swell(0.2f) * 0.45f)
            + Row(3, 0, i => Horn(Note(i, "C4", "G4", "E5"), 0.6f) + (Marimba(Note(i, "C5", "G5", "E6")) * 0.4f)).At(0.36f));
        Add("PartyPopper", () => (Noise(0.14f).Low(5200).Fade(0.0005f, 0.022f) * 1.2f) + Thud(170, 0.03f) + (Rush(0.5f, 3600, 1700, 0.1f).At(0.03f) * 0.4f)
            + (Bubbles(16, 0.7f, 600, 2200).At(0.08f) * 0.5f) + (Row(3, 0.07f, i => Marimba(Note(i, "G5", "C6", "E6"))).At(0.14f) * 0.45f));
        Add("BrassRun", () => BrassRun().Room(1.2f, 0.2f));
        // The low E3 enters at 1.26, which is three steps of 0.42, and so carries on the row's
        // fall by semitones as its fourth note.
        Add("TubaFalls", () => (Row(3, 0.42f, i => Tuba(Note(i, "G3", "F#3", "F3"), 0.4f)) + Tuba(Pitch("E3"), 1.1f).Tremble(5.5f, 0.45f).At(1.26f)
            + (Harp(Pitch("G4")).At(2.1f) * 0.5f) + (Harp(Pitch("C5")).At(2.35f) * 0.5f)).Room(0.9f, 0.18f));
    }

    /// <summary>
    /// The list needs at least as many notes as the row has steps; an index beyond it throws.
    /// </summary>
    private static float Note(int number, params ReadOnlySpan<string> notes) => Pitch(notes[number]);

    /// <summary>
    /// Stepping by 3 and wrapping at count mixes the order: 8 notes go 0, 3, 6, 1, 4, 7, 2, 5 above
    /// the lowest. A count divisible by 3 repeats a short figure instead: 9 gives 0, 3, 6 three
    /// times.
    /// </summary>
    private static Sound Shimmer(int count, int lowest, float gap) =>
        Row(count, gap, i => Chime(Scale(lowest + (i * 3 % count)), 0.35f) * 0.5f);

    private static Sound Squeak(float seconds, float from, float to) =>
        (Sine(seconds, from, to) + (Sine(seconds, from * 2, to * 2) * 0.25f)).Tremble(31, 0.35f).Swell(0.3f);

    private static Sound Creaking() => Saw(0.22f, 45, 85).Band(760, 0, 4).Swell(0.7f);

    /// <summary>
    /// Room is put on the shimmer and choir alone, so that the thud and splash stay dry and keep
    /// their punch.
    /// </summary>
    private static Sound Burst() =>
        Thud(70, 0.22f) + (Splash(1.2f) * 0.7f) + ((Shimmer(9, 72, 0.04f) + Row(3, 0, i => Choir(Note(i, "C4", "G4", "E5"), 0.9f))).Room(1.3f, 0.3f) * 0.7f);

    /// <summary>
    /// The third short note starts at 0.32 and lasts 0.17 seconds, so it ends at 0.49, right before
    /// the held chord at 0.5. A gap of 0 makes a Row a chord.
    /// </summary>
    private static Sound Fanfare() =>
        Row(3, 0.16f, i => Horn(Note(i, "G4", "C5", "E5"), 0.17f)) + (Row(3, 0, i => Horn(Note(i, "C4", "E5", "G5"), 1.1f)).At(0.5f) * 0.8f);

    private static Sound BrassRun()
    {
        // The last of these notes starts at 0.77 and ends at 0.89, which leaves a breath before
        // the chords at 0.95.
        Sound run = Row(8, 0.11f, i => Horn(Note(i, "C4", "E4", "G4", "C5", "E4", "G4", "C5", "E5"), 0.12f));
        // The nine notes are three chords of three in one flat list: chord i = 1, tone k = 2 reads
        // index 5, "D5".
        Sound steps = Row(3, 0.3f, i => Row(3, 0, k => Horn(Note((i * 3) + k, "F4", "A4", "C5", "G4", "B4", "D5", "G4", "B4", "F5"), 0.26f)));
        Sound end = Row(4, 0, i => Horn(Note(i, "C4", "G4", "E5", "C6"), 1.5f));
        return run + (steps.At(0.95f) * 0.6f) + (end.At(1.9f) * 0.6f) + (Drum(85, 0.3f).At(1.9f) * 0.9f) + (Shimmer(9, 70, 0.05f).At(1.95f) * 0.4f);
    }
}
