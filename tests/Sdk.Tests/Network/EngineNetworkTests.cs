/*
 * Checks that a script's routine can yield an HTTP request and go on once the answer is there,
 * with a headless game and a local server.
 */
using Dorvane.ClientSDK.Network;
using Vantor;

namespace Dorvane.ClientSDK.Tests.Network;

public sealed class EngineNetworkTests
{
    [Fact]
    public void ARoutineWaitsForAnAnswer()
    {
        using TestServer server = new() { Answer = _ => "hello" };
        using HeadlessGame game = new();
        Caller caller = new SceneObject("caller").AddScript<Caller>();
        caller.StartRoutine(caller.Ask(server.Url));
        // The routine only moves on when a frame runs, so the wait has to drive the frames itself;
        // the 30 seconds are real time.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                game.Frame();
                return caller.Answer != null;
            },
            TimeSpan.FromSeconds(30)));
        Assert.Equal("hello", caller.Answer);
    }

    private sealed class Caller : Script
    {
        public string? Answer { get; private set; }

        public IEnumerator<Wait?> Ask(string url)
        {
            HttpRequestCoroutine request = Engine.Part<EngineNetwork>().HttpClient.StartRequestCoroutine(
                new(url, HttpRequest.MethodType.GET) { ResponseMode = HttpRequest.ResponseModeType.Text });
            // ResponseText is read only after this yield, because until then the transfer may
            // still be running.
            yield return request;
            Answer = request.ResponseText;
        }
    }
}
