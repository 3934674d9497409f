/*
 * Fills a book with recipes for the noises of the interface, each filed under a name. The
 * constructor hands Add lambdas, so a sound is put together when its recipe is called and not when
 * the lambda is written down. A recipe layers the building blocks of Tones, Matter and
 * Instruments: + mixes, * sets loudness, At delays by seconds, and Row repeats with an index that
 * counts from 0. Conch and Hum are voices built here for ConchCalls and VoicesHum.
 */
using static ZOLT.Art.Sounds.Instruments;
using static ZOLT.Art.Sounds.Matter;
using static ZOLT.Art.Sounds.Tones;

namespace ZOLT.Art.Sounds.Effects;

/// <summary>Pages, buttons and hints: short and soft, since they are heard all day.</summary>
internal sealed class PageSounds : SoundBook
{
    public PageSounds()
    {
        // The index shapes the row: the bubbles begin at 420, 610 and 800 hertz, with loudness 1,
        // 0.8 and 0.6.
        Add("BubbleRises", () => Row(3, 0.06f, i => Bubble(420 + (i * 190), 0.05f) * (1 - (i * 0.2f))).Room(0.4f, 0.15f));
        Add("BubbleSinks", () => Row(3, 0.06f, i => Sine(0.2f, 900 - (i * 200), 520 - (i * 120)).Fade(0.003f, 0.05f)).Room(0.4f, 0.15f));
        Add("FinSwish", () => Rush(0.34f, 650, 2400, 0.35f) + (Bubbles(3, 0.2f, 700, 1500).At(0.1f) * 0.12f));
        Add("FinSwishBack", () => Rush(0.3f, 2200, 600, 0.45f));
        Add("ShellClick", () => Shell());
        Add("ShellClicksRise", () => Shell(1900) + Shell(2900).At(0.085f));
        Add("WoodenTap", () => Wood(540));
        Add("WaterDrop", () => Sine(0.12f, 850, 2000).Fade(0.002f, 0.022f) + (Bubble(1500, 0.015f).At(0.045f) * 0.35f));
        Add("MarimbaHint", () => Marimba(Pitch("E5")) + (Marimba(Pitch("A5")).At(0.14f) * 0.9f));
        Add("DolphinChirp", () => Row(4, 0.095f, i => Sine(0.085f, 1900 + (i * 260), 3400 + (i * 330)).Swell(0.35f) * (i == 2 ? 0.5f : 1)).Room(0.5f, 0.25f));
        Add("ClickLower", () => Wood(760, 0.014f));
        Add("ClickHigher", () => Wood(1080, 0.014f));
        Add("SwishHome", () => Rush(0.75f, 2200, 420, 0.3f) + (Bubbles(9, 0.6f).At(0.2f) * 0.35f));
        Add("WaterPulledNear", () => Rush(0.5f, 280, 1700, 0.8f) + (Sine(0.5f, 90, 190).Swell(0.85f) * 0.4f));
        Add("WaterLetGo", () => Rush(0.55f, 1600, 260, 0.15f) + (Sine(0.45f, 180, 80).Swell(0.15f) * 0.4f));
        // i * 37 % 11 scatters the shells without chance: 0, 4, 8, 1, 5, 9, 2, 6, 10 give nine
        // different pitches between 1500 and 2700 hertz.
        Add("DrawerOfShells", () => (Noise(0.4f).Low(500).Tremble(28, 0.6f).Swell(0.7f) * 0.9f)
            + Row(9, 0.04f, i => Shell(1500 + (i * 37 % 11 * 120)) * 0.5f).At(0.14f) + (Wood(260, 0.05f).At(0.42f) * 0.8f));
        // The long call enters at 0.13, just before the first one's 0.14 seconds are over, and at
        // the 233 hertz where that one ends, so both join into one call.
        Add("ConchCalls", () => (Conch(0.14f, 175, 233) + Conch(0.75f, 233).At(0.13f)).Room(1.4f, 0.35f));
        Add("CashBell", () => (Bell(1980, 0.3f) * 0.8f) + (Coins(3, 0.12f, 4) * 0.4f) + (Bubble(520, 0.06f).At(0.16f) * 0.7f));
        Add("TailSlap", () => Thud(150, 0.05f) + Splash(0.55f).At(0.02f));
        Add("PaperDart", () => Noise(0.3f).Band(1400, 4200, 2.5f).Tremble(46, 0.7f).Swell(0.3f) + (Bubbles(5, 0.25f, 900, 2200).At(0.08f) * 0.3f));
        Add("HammerTwice", () => Row(2, 0.19f, i => Hammer(215 + (i * 20))));
        // The seeds 2 and 3 give the two flaps different noise, so the second is no plain copy.
        Add("CalendarFlap", () => Row(2, 0.09f, i => Noise(0.11f, i + 2).Band(2300, 900, 0.9f).Fade(0.004f, 0.025f))
            + (Chime(Pitch("E6"), 0.3f).At(0.2f) * 0.6f) + (Chime(Pitch("B6"), 0.3f).At(0.28f) * 0.4f));
        Add("VoicesHum", () => (Hum(0.28f, 196, 247) + Hum(0.4f, 247, 243).At(0.24f) + (Hum(0.5f, 294, 330).At(0.2f) * 0.8f)).Room(0.6f, 0.2f));
        Add("ShellShimmer", () => Row(8, 0.05f, i => Chime(Scale(70 + i), 0.25f) * (0.4f + (i * 0.07f))).Room(0.8f, 0.2f));
        Add("GearRatchet", () => Row(6, 0.032f, i => Shell(1250 + (i * 40)) * 0.6f) + Row(2, 0.11f, i => Wood(620 + (i * 160), 0.018f)).At(0.25f));
        Add("BookOpens", () => (Thud(95, 0.06f) * 0.7f) + Noise(0.35f).Band(700, 2600, 0.8f).Swell(0.6f).At(0.06f) + (Wood(190, 0.05f).At(0.36f) * 0.5f));
        // Tone and burst of the pop both wait 0.12 seconds, the length of the squeezing noise
        // before them; change these three numbers together.
        Add("CorkPops", () => (Noise(0.12f).Band(900, 1700, 3).Tremble(70, 0.9f).Swell(0.8f) * 0.4f) + Sine(0.1f, 380, 950).Fade(0.001f, 0.022f).At(0.12f)
            + (Noise(0.05f).Low(4000).Fade(0.0005f, 0.008f).At(0.12f) * 0.7f) + (Bubbles(4, 0.2f).At(0.18f) * 0.4f));
        Add("MuffledKnocks", () => Row(2, 0.1f, _ => Wood(210, 0.035f).Low(700)));
        Add("SonarPulse",
            () => ((Sine(0.9f, 740, 720).Fade(0.004f, 0.2f) * 0.7f) + (Sine(0.6f, 740, 715).Fade(0.01f, 0.2f).At(0.55f) * 0.2f)).Room(1.1f, 0.35f).Cut(2));
    }

    /// <summary>
    /// A call with one pitch leaves "to" at 0, which goes unchanged to Square and Sine as their end
    /// pitch.
    /// </summary>
    private static Sound Conch(float seconds, float from, float to = 0) =>
        ((Square(seconds, from, to).Low(900, 1500) * 0.5f) + (Sine(seconds, from, to) * 0.6f) + (Noise(seconds).Band(from * 2, 0, 2) * 0.15f)).Swell(0.25f);

    private static Sound Hum(float seconds, float from, float to) => (Saw(seconds, from, to).Low(480) + (Sine(seconds, from, to) * 0.5f)).Swell(0.3f);
}
