/*
 * Sends waves through a client to a recording generator, then checks how the builders treat keys
 * and numbers. A builder's wave is finished by Build and waits in the lists of the generator
 * registered for its category until the client's Conjure. Recorder then notes it as its name and
 * compact JSON, which the test compares as text.
 */
using Dorvane.BaseGame.Tessel;
using Newtonsoft.Json;

namespace Dorvane.BaseGame.Tests.Tracking;

public sealed class TesselClientTests
{
    [Fact]
    public void EmitsTheWavesOfOneRunAndForgetsThem()
    {
        Recorder recorder = new();
        TesselClient client = new();
        client.RegisterWaveGenerator(TesselClient.CategorySigma, recorder);
        // Spaces and a sign are accepted, the second n is ignored, and text that is no number
        // becomes 0.
        client.NewSigmaGroupWaveBuilder().AddName("feed").AddNumber("n", " -7 ").AddNumber("n", 1).AddNumber("x", "?").Build();
        client.NewSigmaGroupWaveBuilder().AddFloat("f", 2).AddString("s", null).Build();
        client.NewCommonWaveBuilder(TesselClient.CategorySigma).AddName("common").AddNumber("level", 4L).Build();
        // No generator is registered for this category, so the wave is dropped without an
        // exception.
        client.NewSingleWaveBuilder("nobody").AddName("lost").Build();
        client.Conjure();
        // Recorder doesn't empty the lists itself, so a wave that wasn't forgotten would appear in
        // Sent twice.
        client.Conjure();
        Assert.Equal(["""feed {"n":-7,"x":0}""", """feed {"f":2.0,"s":null}""", """common {"level":4}"""], recorder.Sent);
    }

    [Fact]
    public void TheFirstValueOfAKeyStays()
    {
        GenericTracker tracker = GenericTracker.NewTracker("login")
            .AddNumber("age", " +3 ").AddNumber("age", 4).AddNumber("day", "soon")
            .AddNumber("id", long.MaxValue).AddFloat("share", 0.5f).AddString("name", "Ada");
        Assert.Equal(
            ("login", """{"age":3,"day":0,"id":9223372036854775807,"share":0.5,"name":"Ada"}"""),
            (tracker.TrackerName, tracker.TrackerContent.ToString(Formatting.None)));
        Assert.True(tracker.HasKey("age"));
        Assert.False(tracker.HasKey("Age"));

        JsonWaveBuilder wave = new([]);
        wave.AddNumber("age", 3).Build();
        // Build leaves the builder without its keys.
        Assert.False(wave.HasKey("age"));
    }

    private sealed class Recorder : JsonWaveGenerator
    {
        public List<string> Sent { get; } = [];

        public override void Conjure() =>
            Sent.AddRange(complexJsonWaveItems.Concat(commonJsonWaveItems).Select(wave => $"{wave.Name} {wave.Content.ToString(Formatting.None)}"));
    }
}
