/*
 * Writes the game's music as text, so that it is computed and not loaded. SoundMaker takes a
 * function from All by the name after "music/", calls it on a worker thread and renders the Score
 * it gets. Each piece hands chords and tune to a new Score part by part, each with an instrument,
 * the length of one mark and a volume. Harp, marimba, chime and bell leave out how long a tone is
 * written, while choir, horn, tuba and bass are given the seconds.
 */
using static ZOLT.Art.Sounds.Instruments;

namespace ZOLT.Art.Sounds;

/// <summary>The game's music, by name.</summary>
public static class Scores
{
    /// <summary>
    /// Holds functions and not finished scores, so nothing is composed until a name is asked for,
    /// and each call writes a new Score. "music/Boss" is looked up as "Boss", upper and lower case
    /// included; for a name that is missing here SoundMaker.Make returns null.
    /// </summary>
    public static IReadOnlyDictionary<string, Func<Score>> All { get; } = new Dictionary<string, Func<Score>>
    {
        ["Village"] = Village,
        ["Feeding"] = Feeding,
        ["Breeding"] = Breeding,
        ["Training"] = Training,
        ["Trial"] = Trial,
        ["Party"] = Party,
        ["Arena"] = Arena,
        ["Battle"] = Battle,
        ["Boss"] = Boss,
    };

    /// <summary>Slow harp over far voices, with a melody that rests as often as it sings.</summary>
    private static Score Village()
    {
        // Each chord has four tones with the lowest first, because the patterns given to
        // Score.Broken count from 1 to 4 and the bass takes number 1. 24 chords of 4 beats make
        // the 96 that the Score is given; one more or less would put them out of step with the
        // melody.
        const string Chords = """
            F3+C4+A4+E4 E3+C4+G4+D4 D3+A3+F4+C4 Bb2+F3+D4+A4 | F3+C4+A4+G4 A2+E3+C4+G4 Bb2+F3+D4+A4 C3+G3+F4+D4
            D3+A3+F4+E4 A2+E3+C4+G4 Bb2+F3+D4+A4 F3+C4+A4+G4 | G2+D3+Bb3+F4 D3+A3+F4+C4 Bb2+F3+D4+A4 C3+G3+E4+D4
            F3+C4+A4+E4 C3+G3+E4+D4 D3+A3+F4+C4 A2+E3+C4+G4 | Bb2+F3+D4+A4 F3+C4+A4+G4 G2+D3+Bb3+F4 C3+G3+F4+D4
            """;
        // Eight marks of half a beat fill the 4 beats of one chord, so bar and chord change
        // together, and 24 bars make 96 beats. Bars 17, 18 and 21 are written as rests to keep
        // that count.
        const string Melody = """
            A4 - - - C5 - A4 - | G4 - - - - - . . | F4 - - G4 A4 - F4 - | D4 - - - - - . .
            A4 - - - C5 - D5 - | C5 - - - G4 - . . | F4 - G4 - A4 - - F4 | G4 - - - - - . .
            D5 - - C5 A4 - - - | C5 - - A4 G4 - - - | . . F4 G4 A4 - D5 - | C5 - - - - - . .
            D5 - - C5 Bb4 - - - | A4 - - - F4 - - - | . . D4 F4 G4 - A4 - | G4 - - - - - . .
            . . . . . . . . | . . . . . . . . | . . . . A4 - C5 - | G4 - - - - - . .
            . . . . . . . . | . . . . C5 - A4 - | Bb4 - - A4 F4 - - - | G4 - - - - - . .
            """;
        // The melody is given twice, to a marimba and to a chime an octave higher, as twice the
        // hertz is one octave; at 0.045 against 0.3 the chime only adds a shine. The bass halves
        // the pitch: F3, about 175 Hz, becomes 87 Hz.
        return new Score(68, 96, 2.6f)
            .With(Choir, Chords, 4, 0.16f)
            .With(static (pitch, _) => Harp(pitch, 3), Score.Broken(Chords, "1 2 4 3 . 2 4 ."), 0.5f, 0.3f, -0.3f)
            .With(static (pitch, _) => Marimba(pitch).Low(2200), Melody, 0.5f, 0.3f, 0.25f)
            .With(static (pitch, _) => Chime(pitch * 2, 0.6f), Melody, 0.5f, 0.045f, 0.5f)
            .With(static (pitch, seconds) => Bass(pitch / 2, seconds), Score.Broken(Chords, "1 - - ."), 1, 0.24f);
    }

    private static Score Feeding()
    {
        // Eight chords of 4 beats are 32, half of the 64 beats that the melody fills, so the same
        // chords have to fit both halves of the tune.
        const string Chords = "C3+G3+C4+E4 C3+G3+C4+E4 F3+A3+C4+F4 G3+B3+D4+F4 C3+G3+C4+E4 A2+E3+C4+E4 F3+A3+D4+F4 G3+B3+D4+G4";
        const string Melody = """
            E4 . G4 . . E4 C5 . | . G4 . E4 G4 . . . | F4 . A4 . . F4 C5 . | B4 . G4 . D4 . . .
            E4 . G4 . . E4 C5 . | . A4 . C5 E5 . . . | D5 . C5 . A4 . F4 . | G4 . . B4 . . . .
            C5 . . G4 . . E4 . | . . G4 . C5 . . . | A4 . . F4 . . A4 . | G4 . B4 . D5 . . .
            E5 . C5 . . G4 . . | E5 . C5 . . A4 . . | F4 . A4 . C5 . D5 . | B4 . G4 . . . . .
            """;
        // The second marimba plays on marks 2, 4, 6 and 8, which leaves the start of each chord to
        // bass and drum. The wood pattern has 16 marks, or 8 beats, and so spans two chords, where
        // the drum pattern spans one.
        return new Score(108, 64, 0.7f)
            .With(static (pitch, _) => Marimba(pitch), Melody, 0.5f, 0.4f, 0.15f)
            .With(static (pitch, _) => Marimba(pitch), Score.Broken(Chords, ". 3 . 4 . 3 . 4"), 0.5f, 0.16f, -0.4f)
            .With(static (pitch, seconds) => Bass(pitch / 2, seconds), Score.Broken(Chords, "1 . . 1 2 . . ."), 0.5f, 0.36f)
            .Beat(static () => Shaker(), "o . x . o . x o", 0.5f, 0.13f, 0.4f)
            .Beat(static () => Matter.Wood(620, 0.02f), ". . x . . . x . . . x . . x x .", 0.5f, 0.1f, -0.5f)
            .Beat(static () => Drum(80, 0.12f), "x . . . o . . .", 0.5f, 0.25f);
    }

    /// <summary>
    /// Counts in three: a chord lasts 3 beats, so a broken pattern must come to 3 as well, six
    /// marks of 0.5 for the harp or three of 1 for the bass. Eight marks would drift against the
    /// choir.
    /// </summary>
    private static Score Breeding()
    {
        const string Chords = """
            G2+D3+B3+G4 E3+B3+G4+B4 C3+G3+E4+G4 D3+A3+F#4+A4 G2+D3+B3+G4 B2+F#3+D4+A4 C3+G3+E4+B4 D3+A3+G4+D4
            E3+B3+G4+D4 B2+F#3+D4+F#4 C3+G3+E4+G4 G2+D3+B3+G4 A2+E3+C4+G4 D3+A3+F#4+C4 G2+D3+B3+D4 D3+A3+F#4+C4
            """;
        // 16 bars of 3 beats make 48, as the 16 chords do, so both fit twice into the 96 beats.
        const string Melody = """
            B4 - - | G4 - B4 | C5 - - | A4 - - | D5 - B4 | A4 - - | G4 - E4 | D4 - -
            G4 - A4 | B4 - - | E5 - D5 | B4 - - | C5 - A4 | F#4 - - | G4 - - | . . .
            """;
        // In the melody the harp gives each tone its beginning, and the choir, scaled to 0.35, is
        // given the written length to hold it. The sum lasts as long as the longer of the two.
        return new Score(88, 96, 2)
            .With(static (pitch, _) => Harp(pitch, 2.5f), Score.Broken(Chords, "1 . 2 3 4 3"), 0.5f, 0.3f, -0.2f)
            .With(static (pitch, seconds) => Harp(pitch, 3) + (Choir(pitch, seconds) * 0.35f), Melody, 1, 0.36f, 0.2f)
            .With(Choir, Chords, 3, 0.1f)
            .With(static (pitch, seconds) => Bass(pitch / 2, seconds), Score.Broken(Chords, "1 - -"), 1, 0.24f);
    }

    private static Score Training()
    {
        const string Chords = "A2+E3+G3+C4 A2+E3+G3+C4 D3+A3+C4+F4 E3+B3+D4+G4 A2+E3+G3+C4 F3+C4+E4+A4 D3+A3+C4+F4 E3+G3+B3+D4";
        // Bars 1, 3 and 5 are silent yet written out, as each bar belongs to one of the eight
        // chords; without them the phrases would slip onto other chords.
        const string Melody = """
            . . . . . . . . | . . A4 . C5 . . . | . . . . . . . . | . . G4 . E4 . D4 .
            . . . . . . . . | . . A4 . C5 . E5 . | D5 . . C5 . . A4 . | B4 . . . . . . .
            """;
        // The claps fall on marks 3, 7 and 11 and then on 14 and 15, so their 16 marks end every
        // second chord with a small break.
        return new Score(116, 64, 0.6f)
            .With(static (pitch, seconds) => Bass(pitch / 2, seconds), Score.Broken(Chords, "1 . 1 2 . 3 . 2"), 0.5f, 0.45f)
            .With(static (pitch, _) => Marimba(pitch), Melody, 0.5f, 0.28f, 0.3f)
            .With(static (pitch, _) => Harp(pitch, 0.7f), Score.Broken(Chords, ". . 3 . . 4 . ."), 0.5f, 0.2f, -0.4f)
            .Beat(static () => Clap().Low(3500), ". . x . . . x . . . x . . x x .", 0.5f, 0.26f, 0.2f)
            .Beat(static () => Drum(74, 0.13f), "x . . x x . . .", 0.5f, 0.38f)
            .Beat(static () => Shaker(), "o x", 0.5f, 0.08f, -0.3f);
    }

    private static Score Trial()
    {
        const string Chords = "D3+A3+D4+F4 Bb2+F3+D4+F4 C3+G3+E4+G4 A2+E3+C4+E4 D3+A3+D4+F4 F3+C4+F4+A4 G2+D3+Bb3+G4 A2+E3+C#4+E4";
        // Eight bars of tune and eight of rests fill all 64 beats, while the chords come to 32.
        // The rests keep the horn out of the second half; without them its line would be just as
        // long as the chords.
        const string Melody = """
            D4 - - - F4 - A4 - | F4 - - - D4 - - - | E4 - - G4 C5 - - - | A4 - - - - - . .
            D5 - - - C5 - A4 - | C5 - - A4 F4 - - - | G4 - - Bb4 A4 - G4 - | A4 - - - - - . .
            . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . .
            """;
        return new Score(100, 64, 1.3f)
            .With(static (pitch, _) => Harp(pitch, 1.4f), Score.Broken(Chords, "1 3 2 4 3 4 2 3"), 0.5f, 0.26f, -0.3f)
            .With(static (pitch, seconds) => Horn(pitch, seconds).Low(1500), Melody, 0.5f, 0.17f, 0.2f)
            .With(static (pitch, seconds) => Bass(pitch / 2, seconds), Score.Broken(Chords, "1 - . 1 1 - . ."), 0.5f, 0.35f)
            .Beat(static () => Drum(70, 0.2f), "x . . o . . x . x . . o x . o o", 0.5f, 0.36f)
            .Beat(static () => Shaker(), ". o x o", 0.5f, 0.08f, 0.4f);
    }

    private static Score Party()
    {
        const string Chords = "F3+A3+C4+F4 D3+A3+C4+F4 Bb2+F3+D4+F4 C3+G3+E4+Bb4 F3+A3+C4+F4 A2+E3+C4+G4 Bb2+F3+D4+A4 C3+G3+E4+G4";
        const string Melody = """
            C5 . A4 . F4 . A4 C5 | . D5 . C5 A4 . . . | D5 . Bb4 . F4 . Bb4 D5 | . C5 . Bb4 G4 . . .
            C5 . A4 . F4 . A4 C5 | . E5 . D5 C5 . . . | D5 . . C5 . . A4 . | G4 . E4 . G4 . . .
            """;
        // Two horns take tones 3 and 4 of a chord on the same marks, with -0.4 and 0.4 to set them
        // apart, and 0.8 of the written time leaves a gap after each tone. The shaker counts in
        // quarter beats: its four marks last one beat.
        return new Score(124, 64, 0.8f)
            .With(static (pitch, _) => Marimba(pitch) + (Chime(pitch * 2, 0.2f) * 0.2f), Melody, 0.5f, 0.36f, 0.15f)
            .With(static (pitch, seconds) => Horn(pitch, seconds * 0.8f), Score.Broken(Chords, ". . 3 . . . 3 ."), 0.5f, 0.12f, -0.4f)
            .With(static (pitch, seconds) => Horn(pitch, seconds * 0.8f), Score.Broken(Chords, ". . 4 . . . 4 ."), 0.5f, 0.12f, 0.4f)
            .With(static (pitch, seconds) => Bass(pitch / 2, seconds), Score.Broken(Chords, "1 . . 2 1 . 2 ."), 0.5f, 0.4f)
            .Beat(static () => Drum(78, 0.13f), "x . . . x . . o", 0.5f, 0.4f)
            .Beat(static () => Clap(), ". . x . . . x .", 0.5f, 0.18f, -0.2f)
            .Beat(static () => Shaker(), "o x x o", 0.25f, 0.08f, 0.4f);
    }

    private static Score Arena()
    {
        const string Chords = "D2+A2+D3+F3 D2+A2+D3+F3 Bb1+F2+D3+F3 C2+G2+C3+Eb3 D2+A2+D3+F3 G2+D3+F3+Bb3 Eb2+Bb2+Eb3+G3 A1+E2+A2+C#3";
        // The bell line has 32 marks of one beat, as long as the eight chords, but only four
        // strokes, after 0, 14, 16 and 22 beats. Four times the pitch is two octaves up, so D3,
        // about 147 Hz, sounds at 587. Tuba and choir take the chords as written, which already go
        // down to A1.
        return new Score(76, 64, 2.8f)
            .With(Tuba, Score.Broken(Chords, "1 - - -"), 1, 0.3f)
            .With(Choir, Chords, 4, 0.2f)
            .With(static (pitch, _) => Bell(pitch * 4, 1.2f), "D3 . . . . . . . . . . . . . Eb3 . D3 . . . . . A2 . . . . . . . . .", 1, 0.07f, 0.5f)
            .Beat(static () => Drum(56, 0.4f), "x . . . . . x . x . . o . . o .", 0.5f, 0.6f)
            .Beat(static () => Drum(92, 0.2f), ". . . x . . . . . . . x . x o o", 0.5f, 0.25f, -0.4f);
    }

    private static Score Battle()
    {
        // These chords begin as low as E2, about 82 Hz, so the bass takes the pitch as it is and
        // the harp doubles it. Halved as in Trial, the bass would lie at 41 Hz.
        const string Chords = "E2+B2+E3+G3 E2+B2+E3+G3 C3+G3+C4+E4 D3+A3+D4+F#4 E2+B2+E3+G3 G2+D3+G3+B3 A2+E3+A3+C4 B2+F#3+B3+D#4";
        // The eight bars of rests bring the horn's line to 64 beats, so it is heard in the first
        // half and leaves the second to the others.
        const string Melody = """
            E4 - - - B4 - - - | A4 - G4 - F#4 - - - | G4 - - - E4 - G4 - | F#4 - - - - - . .
            E4 - - - B4 - - - | D5 - B4 - G4 - - - | A4 - - C5 B4 - A4 - | B4 - - - - - . .
            . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . .
            """;
        return new Score(128, 64, 1.1f)
            .With(static (pitch, seconds) => Bass(pitch, seconds), Score.Broken(Chords, "1 1 . 1 1 . 2 1"), 0.5f, 0.4f)
            .With(Horn, Melody, 0.5f, 0.2f, 0.2f)
            .With(static (pitch, _) => Harp(pitch * 2, 0.8f), Score.Broken(Chords, "3 4 2 4 3 4 2 4"), 0.5f, 0.13f, -0.4f)
            .Beat(static () => Drum(64, 0.18f), "x . . x . . x . x . . x . x o o", 0.5f, 0.55f)
            .Beat(static () => Drum(110, 0.1f), ". . x . . o x . . . x . o o x o", 0.5f, 0.25f, 0.4f)
            .Beat(static () => Shaker(), "o x", 0.5f, 0.09f, -0.3f);
    }

    private static Score Boss()
    {
        const string Chords = "C2+G2+C3+Eb3 C2+G2+C3+Eb3 Ab1+Eb2+C3+Eb3 G1+D2+B2+F3 C2+G2+C3+Eb3 F2+C3+F3+Ab3 Db2+Ab2+Db3+F3 G1+D2+G2+B2";
        // Eight bars last 32 beats, just as the eight chords do, so each bar of brass must suit
        // the chord in the same place.
        const string Brass = """
            C3 - - - - - Eb3 - | G3 - - - F#3 - - - | Ab3 - - - - - G3 - | F3 - - - D3 - - -
            C3 - - - - - Eb3 - | C4 - - - Ab3 - - - | F3 - - - Db3 - F3 - | G3 - - - - - . .
            """;
        // The rest at the end of the tuba's pattern parts its tones where the next chord has the
        // same lowest one, as the first two do with C2. The metal has one stroke in 16 marks and
        // so marks every second chord.
        return new Score(112, 64, 1.6f)
            .With(Horn, Brass, 0.5f, 0.28f, -0.2f)
            .With(Tuba, Score.Broken(Chords, "1 - - 1 1 - - ."), 0.5f, 0.3f, 0.1f)
            .With(Choir, Chords, 4, 0.16f)
            .Beat(static () => Drum(52, 0.3f), "x . x . . x x .", 0.5f, 0.7f)
            .Beat(static () => Drum(84, 0.16f), ". x . x x . o x", 0.5f, 0.3f, 0.4f)
            .Beat(static () => Matter.Metal(260, 0.25f), "x . . . . . . . . . . . . . . .", 0.5f, 0.12f, -0.5f);
    }
}
