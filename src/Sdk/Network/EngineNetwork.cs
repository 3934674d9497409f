using Vantor;

namespace Dorvane.ClientSDK.Network;

/// <summary>The HTTP client of one running game. Get it with <c>engine.Part&lt;EngineNetwork&gt;()</c>.</summary>
/// <remarks>Answers arrive at the beginning of a frame, before any script's update.</remarks>
public sealed class EngineNetwork : IDisposable
{
    public EngineNetwork(GameEngine engine)
    {
        HttpClient = new(engine.Platform.Clock);
        engine.Phases.Add(FramePhase.TouchesSampled, HttpClient.Update, int.MinValue);
    }

    public VantorHttpClient HttpClient { get; }

    public void Dispose() => HttpClient.Dispose();
}
