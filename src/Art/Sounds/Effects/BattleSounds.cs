/*
 * Registers the arena's sounds by name, each as a recipe that mixes simple tones and noises. Plus
 * lays sounds over each other, a factor sets loudness, and At moves a part later. Recipes that
 * take a number pass it on to their parts, so different numbers give variants of the same sound.
 * Roar and Cry hold the mixtures that several creatures share.
 */
using static ZOLT.Art.Sounds.Instruments;
using static ZOLT.Art.Sounds.Matter;
using static ZOLT.Art.Sounds.Tones;

namespace ZOLT.Art.Sounds.Effects;

/// <summary>The arena: bites, skills, results, and who lives in the deep.</summary>
internal sealed class BattleSounds : SoundBook
{
    /// <summary>
    /// Calls such as At and Fade bind tighter than the factor and the plus, so they reach only the
    /// part they are attached to. Parentheses are needed to delay or shape a whole group.
    /// </summary>
    public BattleSounds()
    {
        // Beats 0 and 3 are lower and louder, which gives two groups of three. The last beat falls
        // at 0.4 + 5 * 0.17 = 1.25 seconds.
        Add("FlagAndDrums", () => Wood(190, 0.07f) + (Rush(0.35f, 900, 2100).At(0.08f) * 0.5f)
            + Row(6, 0.17f, i => Drum(i % 3 == 0 ? 68 : 96) * (i % 3 == 0 ? 1.1f : 0.7f)).At(0.4f));
        // The roll grows from a loudness of 0.15 to 0.885 over its 22 beats, the last of them at
        // 1.85 seconds.
        Add("GateAndDrumRoll", () => Stone(0.5f).Swell(0.8f) + (Thud(58, 0.2f) + (Metal(190, 0.35f) * 0.6f)).At(0.45f)
            + Row(22, 0.05f, i => Drum(120, 0.06f) * (0.15f + (i * 0.035f))).At(0.8f));
        // The last beat is pitched higher than the two before it, 95 instead of 75.
        Add("ThreeDrumBeats", () => Row(3, 1, i => Drum(i == 2 ? 95 : 75, 0.25f) + (Wood(300, 0.04f) * 0.4f)));
        Add("RisingRoar", () => Roar(1.3f, 70, 150, 0.75f) + (Drum(70, 0.4f).At(1.1f) * 1.1f));
        Add("SplashWithEdge", () => Splash(0.7f) + (Metal(1250, 0.22f).At(0.03f) * 0.5f));
        Add("BodyRushesBy", () => Rush(0.7f, 380, 1300, 0.45f) + (Sine(0.7f, 75, 48).Swell(0.45f) * 0.8f) + (Rush(0.5f, 1500, 500, 0.3f, 4).At(0.2f) * 0.4f));
        // The thud enters at 0.75 seconds, just as the falling tone ends.
        Add("SoundIsSuckedAway", () => Splash(1.1f).Backwards() + (Sine(0.75f, 420, 55).Swell(0.8f) * 0.5f) + (Thud(48, 0.3f).At(0.75f).Low(300) * 0.9f));
        Add("JuicyPop", () => Bubble(460, 0.045f) + (Noise(0.04f).Low(5000).Fade(0.0005f, 0.006f) * 0.7f)
            + (Row(4, 0.04f, i => Chime(Scale(75 + i), 0.16f) * 0.4f).At(0.04f) * 0.8f));
        Add("DryPop", () => Sine(0.08f, 620, 880).Fade(0.001f, 0.014f) + (Noise(0.03f).Low(3000).Fade(0.0005f, 0.004f) * 0.5f));
        Add("JawsSnap", i => Bite(i) + (Noise(0.2f, i + 7).Band(800, 320, 1).Fade(0.004f, 0.045f) * 0.8f));
        // The cracks step down through 1300, 1130, 960 and 790 while the bite still sounds.
        Add("CrackingBite", () => Bite(2) + (Row(4, 0.025f, i => Wood(1300 - (i * 170), 0.02f)).At(0.04f) * 0.7f) + Thud(52, 0.28f).At(0.05f));
        Add("HeavyBell", () => Bell(185, 1.3f) + (Metal(370, 0.5f) * 0.35f) + (Thud(80, 0.08f) * 0.7f));
        Add("DrumAndCrowd", () => Drum(62, 0.35f) + (Crowd(1.5f, 190, 320) * 0.8f).At(0.12f));
        Add("WhooshIntoDrum", () => Rush(0.5f, 500, 2600, 0.85f) + (Drum(72, 0.3f).At(0.45f) * 1.2f));
        Add("BrightStamp", () => Thud(140, 0.05f) + (Wood(480, 0.03f) * 0.6f) + (Chime(Pitch("G5"), 0.35f) + Chime(Pitch("D6"), 0.35f)).At(0.03f) * 0.6f);
        // The remainder makes the knocks jump about instead of climbing: 700, 886, 772 and 958.
        Add("DullStamp", () => Thud(95, 0.07f).Low(600) + (Row(4, 0.028f, i => Wood(700 + (i * 31 % 50 * 6), 0.014f)).At(0.08f) * 0.45f));
        // A gap of 0 makes the inner row a chord, with the ratios 1, 1.25 and 1.5 of a major
        // triad. The second chord is 4/3 higher, a fourth up, and held longer: C major, then F
        // major.
        Add("CrowdAndHorns", () => (Crowd(2, 230, 360) * 0.85f)
            + (Row(2, 0.3f, i => Row(3, 0, k => Horn(Pitch("C4") * (1 + (k * 0.25f)) * (1 + (i / 3f)), i == 0 ? 0.25f : 1.1f))).At(0.2f) * 1.6f));
        Add("CrowdSighs", () => Crowd(1.5f, 270, 130, 4).Low(1500));
        // Each beat loses a tenth of the first one's loudness, so the ninth is left with 0.2.
        Add("TailBeatsFade", () => Row(9, 0.115f, i => Rush(0.15f, 900, 420, 0.3f, i + 1) * (1 - (i * 0.1f))) + (Bubbles(14, 0.9f) * 0.2f));
        Add("ClearPing", () => (Chime(Pitch("E6"), 0.5f) + (Sine(0.9f, Pitch("E5")).Swell(0.25f) * 0.25f)).Room(0.9f, 0.3f));
        Add("WaterBreath", () => Noise(0.8f).Band(380, 1100, 2).Swell(0.75f) + (Sine(0.8f, 80, 140).Swell(0.8f) * 0.6f));
        Add("BannerSlicesIn", () => Noise(0.26f).Band(1300, 5200, 1.3f).Swell(0.7f) + (Metal(1500, 0.12f).At(0.2f) * 0.4f));
        Add("TwoSplashes", () => Splash(0.5f, 2) + Splash(0.6f, 5).At(0.15f) + (Rush(0.3f, 800, 2200) * 0.4f));
        Add("EnergyWindsUp", () => ((Saw(1.1f, 75, 420).Band(500, 2400, 1.5f) * 0.6f) + (Sine(1.1f, 150, 840) * 0.35f)).Tremble(22, 0.6f).Swell(0.92f));
        Add("PressureWave", () => Thud(46, 0.3f) + (Noise(0.9f).Low(3200, 200).Fade(0.003f, 0.2f) * 1.1f) + (Bubbles(18, 0.7f).At(0.12f) * 0.3f));
        Add("HeadOnCrash", () => Thud(50, 0.25f) + (Wood(230, 0.06f) * 0.8f) + (Noise(0.3f).Low(1500, 300).Fade(0.002f, 0.07f) * 1.2f));
        Add("InkSquirts", () => (Noise(0.35f).Band(600, 1900, 3).Tremble(38, 0.6f).Swell(0.4f) * 1.3f)
            + (Noise(1.1f).Low(450, 160).Swell(0.2f).At(0.22f) * 1.3f) + (Bubbles(14, 0.7f, 180, 600).At(0.25f) * 0.4f));
        // The starting pitches scatter as 270, 241, 212, 183, 244 and so on, so the pulses do not
        // form a scale.
        Add("SickHiss", () => (Noise(1.1f).Band(3800, 2400, 1.6f).Swell(0.25f) * 0.5f)
            + Row(11, 0.09f, i => Sine(0.16f, 270 - (i * 29 % 90), 190).Tremble(40, 0.6f).Fade(0.01f, 0.045f)));
        // Two chimes 8 Hz apart beat against each other eight times a second, which makes the
        // glass shimmer. The third stands a fifth above the first.
        Add("GlassShieldRings", () => (Chime(1420, 0.8f) + Chime(1428, 0.8f) + (Chime(2130, 0.6f) * 0.6f)) + (Shell(3200) * 0.5f));
        // Three blows follow at 1.5, 1.76 and 2.02 seconds, each deeper than the last: 88, 80, 72.
        Add("AbyssGroans", () => Roar(2.3f, 46, 34, 0.4f) + (Sine(2.3f, 55, 41).Tremble(3, 0.5f).Swell() * 0.9f)
            + (Row(3, 0.26f, i => Thud(88 - (i * 8), 0.09f) + (Splash(0.6f, i + 1) * 0.5f)).At(1.5f) * 0.9f));
        Add("ArmSmashes",
            () => Rush(0.35f, 350, 1300, 0.9f) + (Thud(42, 0.35f) + (Splash(1.2f, 3) * 0.7f) + (Stone(0.6f).Fade(0.01f, 0.15f) * 0.6f)).At(0.32f));
        // The crack starts at 0.155 seconds, right at the end of the 0.16 second rush, so the two
        // join without a gap.
        Add("WhipCracks",
            i => Rush(0.16f, 900, 4200, 0.92f, i) + (Noise(0.09f, i).High(1200).Fade(0.0005f, 0.014f) + (Bubble(700 + (i * 90), 0.02f) * 0.6f)).At(0.155f));
        Add("BellowFalls", () => Roar(2.8f, 120, 30, 0.12f) + (Bubbles(40, 2.4f, 150, 800).At(0.4f) * 0.35f) + (Thud(38, 0.4f).At(2.3f) * 0.8f));
        Add("UnderwaterBlast",
            i => Thud(44 + (i * 3), 0.3f) + (Noise(1.1f, i).Low(1300, 130).Fade(0.004f, 0.25f) * 1.5f) + (Bubbles(30, 1, 180, 900, i).At(0.1f) * 0.4f));
        // The death cries differ mainly in where the pitch starts and ends: the whale falls from
        // 95 to 45, the cruiser from 310 to 150. Some add a layer of their own on top.
        Add("HunterDies", () => Cry(190, 85));
        Add("HammerDies", () => Cry(270, 120) + (Wood(420, 0.05f) * 0.4f));
        Add("WhaleDies", () => Cry(95, 45));
        Add("CruiserDies", () => Cry(310, 150));
        Add("GoblinDies", () => Cry(240, 70) + (Noise(0.7f).Band(1900, 900, 2).Tremble(17, 0.8f).Swell(0.2f) * 0.4f));
        Add("GiantDies", () => Cry(70, 36) + (Stone(0.7f).Fade(0.02f, 0.25f) * 0.4f));
    }

    /// <summary>
    /// The second saw starts 1.3 percent higher and ends 1 percent lower, so the pair drifts in and
    /// out of step and sounds rough. Breath noise joins after the drive and the tremble, which
    /// leave it untouched, but Swell shapes both together.
    /// </summary>
    private static Sound Roar(float seconds, float from, float to, float summit) =>
        ((Saw(seconds, from, to) + Saw(seconds, from * 1.013f, to * 0.99f)).Drive(1.4f).Tremble(19, 0.5f).Band(420, 620, 0.9f)
            + (Noise(seconds).Band(500, 750, 0.9f) * 0.5f)).Swell(summit);

    /// <summary>The last cry of a defeated shark, with the air that leaves it.</summary>
    private static Sound Cry(float from, float to) =>
        Roar(0.95f, from, to, 0.12f) + (Sine(0.9f, from * 1.5f, to).Swell(0.1f) * 0.35f) + (Bubbles(18, 0.9f, 250, 1000).At(0.2f) * 0.3f);
}
