/*
 * Holds the recipes for sea, buildings, feeding and passing animals, which the constructor files
 * by name. Many take a number that shifts pitch, timing or seed, so that repeats of one event need
 * not sound alike. WhaleSong is passed to Add as a method, since it already has the shape of such
 * a recipe; it builds its phrases with Call. Whistle, Creak and Propeller are further voices for
 * the recipes, and Creak serves wood as well as the groaning hull.
 */
using static ZOLT.Art.Sounds.Instruments;
using static ZOLT.Art.Sounds.Matter;
using static ZOLT.Art.Sounds.Tones;

namespace ZOLT.Art.Sounds.Effects;

/// <summary>The sea, buildings, feeding, and who passes by.</summary>
internal sealed class VillageSounds : SoundBook
{
    public VillageSounds()
    {
        // The three layers use the noise seeds 1, 2 and 3, so they do not copy each other. The
        // second runs from 1.5 to 9.5 seconds and thus comes and goes within the 11 of the others.
        Add("SeaCurrent", () => (Rush(11, 260, 520, 0.45f) + (Rush(8, 700, 380, 0.4f, 2).At(1.5f) * 0.35f) + (Noise(11, 3).Low(170).Swell() * 1.1f)).Low(1300));
        // The number also moves the second rumble: it comes at 0.7 seconds for 0 and at 1.1 for 2.
        Add("FarThunder", i => ((Noise(4.5f, i).Low(190, 70).Swell(0.12f) * 1.4f) + (Thud(48 + (i * 5), 0.6f).At(0.15f) * 1.2f)
            + (Thud(41, 0.5f).At(0.7f + (i * 0.2f)) * 0.7f)).Low(300).Room(2, 0.35f));
        Add("WhaleSong", WhaleSong);
        Add("SeaDive", () => (Splash(1.7f) * 1.3f) + (Rush(3.4f, 900, 170, 0.12f, 5).At(0.15f) * 1.4f) + (Sine(2.8f, 85, 48).Swell(0.15f).At(0.1f) * 0.5f)
            + (Bubbles(60, 2.6f, 260, 1300, 8).At(0.25f).Low(1900, 700) * 0.45f));
        Add("ShortDive", () => Splash(1.1f) + (Rush(1.2f, 800, 220, 0.15f).At(0.08f) * 0.9f) + (Bubbles(26, 1).At(0.15f) * 0.4f));
        // i % 2 alternates two hammers, 200 and 245 hertz. The fifth blow falls at 0.6, so the
        // whistling at 0.78 has room.
        Add("HammersAndWhistle", () =>
            Row(5, 0.15f, i => Hammer(200 + (i % 2 * 45))) + (Whistle(0.18f, 1500, 2100).At(0.78f) * 0.35f) + (Whistle(0.3f, 1750, 2350).At(0.98f) * 0.35f));
        Add("LastNail", () => Hammer(240) + (Hammer(300) * 1.1f).At(0.22f)
            + ((Bell(Pitch("G5"), 0.6f) + Bell(Pitch("C6"), 0.7f).At(0.1f) + (Bell(Pitch("E6"), 0.8f).At(0.2f) * 0.8f)).At(0.42f) * 0.7f));
        Add("HollowKnock", () => Wood(310, 0.07f) + (Bubble(480, 0.06f).At(0.1f) * 0.8f));
        Add("SlowCreak", i => Creak(0.9f, 26 + (i * 4), 52 + (i * 5)));
        // Here i is the version and stays the same through the recipe, while k counts the planks
        // and bubbles inside each row.
        Add("PlanksLifted", i => Row(3, 0.07f, k => Wood(250 + (i * 25) + (k * 60), 0.045f)) + (Creak(0.25f, 60, 90) * 0.25f)
            + Row(3, 0.1f, k => Bubble(1200 + (k * 260), 0.015f) * 0.35f).At(0.24f));
        Add("ThudInSand", i => Thud(78 + (i * 6), 0.1f) + (Noise(0.5f, i).Band(1300, 500, 0.8f).Fade(0.03f, 0.1f) * 0.8f));
        Add("SandTick", i => Noise(0.06f, i).Band(1900 + (i * 150), 0, 1.2f).Fade(0.002f, 0.011f) + (Wood(420, 0.01f) * 0.25f));
        Add("KeyInStone", () => Row(3, 0.07f, i => Metal(900 + (i * 150), 0.02f) * 0.6f) + (Stone(0.5f).Swell(0.3f).At(0.26f) * 0.8f) + Thud(90, 0.08f).At(0.7f)
            + (Metal(520, 0.1f).At(0.7f) * 0.4f));
        Add("FogBlownAway", () => Rush(1.3f, 350, 1900, 0.7f) + (Drum(72, 0.35f).At(1.05f) * 1.3f) + (Bubbles(12, 0.5f).At(1.1f) * 0.25f));
        Add("RockOpens", () => (Stone(1.5f).Swell(0.6f) * 0.8f) + (Thud(62, 0.2f).At(1.15f) * 1.2f)
            + (Row(3, 0, i => Choir(Scale(60 + (i * 2)), 1.6f)).Room(1.5f, 0.4f).At(0.9f) * 0.9f));
        Add("BarrelGulps", i => Row(3, 0.12f, k => Sine(0.14f, 300 - (k * 40) + (i * 20), 130).Fade(0.01f, 0.035f)) + (Wood(170, 0.06f).At(0.4f) * 0.6f));
        // The rush is loudest at 0.7 of its 0.3 seconds, about 0.21, which is where the splash
        // breaks in.
        Add("NetFull", () => Rush(0.3f, 600, 1700, 0.7f) + Splash(0.8f).At(0.2f) + (Row(3, 0.08f, i => Marimba(Scale(67 + (i * 2)))).At(0.3f) * 0.6f));
        Add("NetEmpty",
            () => (Rush(0.3f, 900, 500, 0.5f) * 0.6f) + Thud(120, 0.05f).Low(600).At(0.24f) + (Noise(0.14f).Low(700).Fade(0.004f, 0.03f).At(0.24f) * 1.3f));
        Add("ScalesTip", () => Metal(880, 0.09f) + (Metal(700, 0.09f).At(0.13f) * 0.7f)
            + Row(4, 0.06f, i => Noise(0.06f, i + 1).Band(1300, 600, 1).Fade(0.003f, 0.014f)).At(0.26f));
        Add("WetPlop", i => Sine(0.16f, 260 + (i * 35), 620 + (i * 70)).Fade(0.003f, 0.035f) + (Noise(0.08f, i).Band(1500, 600, 1).Fade(0.001f, 0.014f) * 0.6f)
            + (Sine(0.12f, 330, 150).Fade(0.01f, 0.03f).At(0.17f) * 0.7f));
        Add("TailRush", i => Rush(0.5f, 500 + (i * 60), 1700, 0.35f, i).Tremble(13 + i, 0.75f) + (Bubbles(6, 0.3f, 500, 1500, i).At(0.1f) * 0.25f));
        // Adding 3 to the seed gives the second bite other noise and, at 40 hertz a seed, teeth
        // that sound 120 hertz higher.
        Add("JawsCrunch", i => Bite(i) + (Bite(i + 3).At(0.16f) * 0.7f) + (Bubbles(8, 0.3f, 500, 1700, i).At(0.12f) * 0.4f));
        Add("BubblesBurst", i => Bubbles(9, 0.16f, 500, 1900, i));
        Add("DarkPuff", i => Noise(0.5f, i).Low(650, 220).Fade(0.02f, 0.12f) + (Bubbles(5, 0.3f, 200, 500, i) * 0.3f));
        Add("DiverGasps", () => (Noise(0.35f).Band(900, 1900, 2.2f).Swell(0.75f) * 0.8f) + (Saw(0.28f, 260, 420).Band(1000, 0, 2).Swell(0.6f) * 0.4f)
            + (Bubbles(26, 0.8f, 350, 1500).At(0.34f) * 0.8f));
        // Room belongs to the ping alone; the propeller is added after it and stays dry.
        Add("SubmarineEscapes", () => Sine(0.8f, 980, 960).Fade(0.004f, 0.16f).Room(0.8f, 0.3f) + (Propeller(1.5f).At(0.45f) * 0.8f));
        Add("TeethOnSteel",
            i => Metal(430 + (i * 45), 0.12f) + (Bite(i) * 0.8f) + (Noise(0.2f, i).Band(3200, 2200, 4).Tremble(60, 0.8f).Fade(0.01f, 0.05f) * 0.9f));
        Add("HullGroans", i => (Creak(1.6f, 44 + (i * 3), 22).Low(900) * 1.2f) + (Sine(1.5f, 130, 62).Tremble(5, 0.4f).Swell(0.3f) * 0.5f)
            + (Bubbles(24, 1.5f, 200, 900, i).At(0.2f) * 0.4f));
        Add("PunchedBubble",
            i => Thud(150 + (i * 12), 0.035f) + (Bubble(380 + (i * 50), 0.05f).At(0.015f) * 0.8f) + (Bubbles(7, 0.14f, 700, 2000, i).At(0.04f) * 0.6f));
        Add("SharkBite", i => Bite(i));
    }

    /// <summary>
    /// The voice sets the base pitch, 150 hertz for 0 and 206 for 2, and the phrases are multiples
    /// of it, so the melody keeps its intervals in each voice.
    /// </summary>
    private static Sound WhaleSong(int voice)
    {
        float pitch = 150 + (voice * 28);
        // The second call starts at 1.05, within the 1.3 seconds of the first and at the pitch
        // where that one ends, so they sound as one breath. The third stands apart at 3 seconds:
        // it rises for voice 2 (about 453 to 597 hertz) and falls for others (330 to 240 for voice
        // 0).
        Sound call = Call(1.3f, pitch, pitch * 1.7f) + Call(1.7f, pitch * 1.7f, pitch * 1.25f).At(1.05f)
            + (Call(1.5f, pitch * 2.2f, pitch * (voice == 2 ? 2.9f : 1.6f)).At(3) * 0.6f);
        // The cave's answer outweighs the direct call, 0.9 to 0.35, which sets the whale far away.
        // Low comes last so that it dulls both.
        return ((call * 0.35f) + (Cave.Answer(call.Samples, 4.5f, 4) * 0.9f)).Low(1100);
    }

    /// <summary>
    /// The overtone starts at exactly twice the pitch but ends at 2.01 times: for an end of 255
    /// hertz that is 512.55 instead of 510, a slow beating that grows along the glide.
    /// </summary>
    private static Sound Call(float seconds, float from, float to) =>
        (Sine(seconds, from, to) + (Sine(seconds, from * 2, to * 2.01f) * 0.3f) + (Saw(seconds, from, to).Low(700) * 0.15f)).Swell(0.4f);

    /// <summary>
    /// The noise band glides between the same pitches as the sine, so breath and tone stay
    /// together.
    /// </summary>
    private static Sound Whistle(float seconds, float from, float to) =>
        (Sine(seconds, from, to) + (Noise(seconds).Band(from, to, 8) * 0.8f)).Swell(0.3f);

    /// <summary>Wood that slips and holds in turn.</summary>
    private static Sound Creak(float seconds, float from, float to)
    {
        // The saw's own pitch lies far below 300 hertz in the recipes here, so High leaves its
        // overtones: a train of clicks whose rate follows from and to.
        Sound slips = Saw(seconds, from, to).High(300);
        // The bands act as the body of the wood and do not follow the saw's pitch; callers change
        // the speed of the creak, not its timbre.
        return ((slips.Band(520, 640, 5) * 1.5f) + slips.Band(1150, 1350, 5) + (slips.Band(2300, 0, 4) * 0.4f)).Swell(0.6f);
    }

    /// <summary>
    /// The bubbles are added after Tremble and Swell, so the beating of the blades does not chop
    /// them.
    /// </summary>
    private static Sound Propeller(float seconds) =>
        ((Noise(seconds).Band(300, 900, 1) * 1.2f) + (Saw(seconds, 70, 190).Low(700) * 0.5f)).Tremble(17, 0.85f).Swell(0.3f)
            + (Bubbles(20, seconds, 400, 1500) * 0.3f);
}
