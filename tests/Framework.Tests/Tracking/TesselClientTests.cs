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
        client.NewSigmaGroupWaveBuilder().AddName("feed").AddNumber("n", " -7 ").AddNumber("n", 1).AddNumber("x", "?").Build();
        client.NewSigmaGroupWaveBuilder().AddFloat("f", 2).AddString("s", null).Build();
        client.NewSingleWaveBuilder("nobody").AddName("lost").Build();
        client.Conjure();
        client.Conjure();
        Assert.Equal(["""feed {"n":-7,"x":0}""", """feed {"f":2.0,"s":null}"""], recorder.Sent);
    }

    private sealed class Recorder : JsonWaveGenerator
    {
        public List<string> Sent { get; } = [];

        public override void Conjure() =>
            Sent.AddRange(complexJsonWaveItems.Select(wave => $"{wave.Name} {wave.Content.ToString(Formatting.None)}"));
    }
}
