/*
 * Tests VantorHttpClient and its two engines against a local server. A request is queued with
 * StartRequest, and Update has to be called until the client is idle; Send and Wait do this for
 * most tests. The server's Answer gives the text, while BeforeAnswer can set the status or
 * headers, write part of the body or hold the answer back. Time for the speed detector comes from
 * the manual clock, whereas the waits for the network are bounded by 30 real seconds.
 */
using System.IO.Compression;
using System.Text;
using Dorvane.ClientSDK.Network;
using Microsoft.AspNetCore.Http;
using Vantor;
using HttpRequest = Dorvane.ClientSDK.Network.HttpRequest;

namespace Dorvane.ClientSDK.Tests.Network;

public sealed class HttpClientTests : IDisposable
{
    private readonly TestServer server = new();
    private readonly ManualClock clock = new();
    private readonly VantorHttpClient http;

    public HttpClientTests() => http = new(clock);

    public void Dispose()
    {
        http.Dispose();
        server.Dispose();
    }

    [Fact]
    public void EveryPartOfAQueryIsEscaped()
    {
        // A GET has no body, so PostData must not be sent. A field with a null value becomes a
        // bare name without an equals sign.
        HttpRequest request = new(server.Url + "/q", HttpRequest.MethodType.GET) { PostData = "ignored" };
        request.AddField("a b", "1&c=2");
        request.AddField("flag", null);
        Send(request);
        Assert.Equal(("/q?a%20b=1%26c%3D2&flag", ""), (server.Requests.Single().Path, server.Requests.Single().Body));
    }

    [Theory]
    [InlineData(HttpEngine.V1, "Known Empty")]
    [InlineData(HttpEngine.V2, "Known")]
    public void OnlyTheSimpleEngineSendsEmptyHeaders(HttpEngine engine, string sent)
    {
        Send(new(server.Url, HttpRequest.MethodType.GET)
        {
            HttpEngine = engine,
            CustomHttpHeaders = new() { ["Known"] = "1", ["Empty"] = "", [""] = "nameless" },
        });
        // Intersect leaves out the headers that the engine adds by itself. The header without a
        // name is in neither list, but it must not stop the request from going out.
        Assert.Equal(sent, string.Join(' ', server.Requests.Single().Headers.Keys.Intersect(["Known", "Empty"])));
    }

    [Theory]
    [InlineData(true, HttpRequestErrorCode.NoError, "Schönes Wetter")]
    [InlineData(false, HttpRequestErrorCode.ReponseCorrupt, null)]
    public void CompressedTextIsUnpacked(bool compressed, HttpRequestErrorCode code, string? text)
    {
        // The body is written by hand in BeforeAnswer, so the regular answer has to add nothing to
        // it.
        server.Answer = _ => "";
        server.BeforeAnswer = async context =>
        {
            context.Response.Headers.ContentEncoding = "gzip";
            byte[] bytes = Encoding.UTF8.GetBytes("Schönes Wetter");
            using MemoryStream packed = new();
            // The inner block closes the gzip stream before the bytes are taken, since its end is
            // written only on closing. ToArray still works on the memory stream that is closed
            // along with it.
            using (GZipStream gzip = new(packed, CompressionMode.Compress))
            {
                gzip.Write(bytes);
            }

            // Plain bytes under a gzip header are the corrupt case: the request ends with an error
            // and its text stays null.
            await context.Response.Body.WriteAsync(compressed ? packed.ToArray() : bytes);
        };
        HttpRequest request = new(server.Url, HttpRequest.MethodType.GET)
        {
            AcceptGzipEncoding = true,
            ResponseMode = HttpRequest.ResponseModeType.Text,
        };
        Assert.Equal(code, Send(request));
        Assert.Equal(text, request.ResponseText);
    }

    [Fact]
    public void ABrokenDownloadLeavesTheOldFile()
    {
        string directory = Directory.CreateTempSubdirectory().FullName;
        // The folder "new" doesn't exist yet, so the first download has to create it.
        string path = Path.Combine(directory, "new", "file");
        HttpRequest Download() => new(server.Url, HttpRequest.MethodType.GET)
        {
            ResponseMode = HttpRequest.ResponseModeType.File,
            PersistenceFilePath = path,
        };

        server.Answer = _ => "first";
        Assert.Equal(HttpRequestErrorCode.NoError, Send(Download()));
        server.Answer = _ => null;
        server.BeforeAnswer = async context =>
        {
            // Promises 100 bytes but sends six, and the null answer then cuts the connection. The
            // flush makes sure that part of the body is on its way before that happens.
            context.Response.ContentLength = 100;
            await context.Response.WriteAsync("second");
            await context.Response.Body.FlushAsync();
        };
        HttpRequest broken = Download();
        Assert.Equal(0, broken.GetDownloadProgress());
        Assert.Equal(HttpRequestErrorCode.ConnectionFailed, Send(broken));
        Assert.Equal("first", File.ReadAllText(path));
        // Only the finished file may be left: a partial download must not stay behind under
        // another name.
        Assert.Equal([path], Directory.GetFiles(directory, "*", SearchOption.AllDirectories));
        Directory.Delete(directory, recursive: true);
    }

    /// <summary>
    /// A null address stands for the test's own server, which answers 404. Nothing is expected to
    /// listen on port 1, and "nowhere" isn't an absolute address, so that request fails before
    /// anything is sent.
    /// </summary>
    [Theory]
    [InlineData(HttpEngine.V1, "http://127.0.0.1:1", HttpRequestErrorCode.ConnectionFailed)]
    [InlineData(HttpEngine.V2, "http://127.0.0.1:1", HttpRequestErrorCode.ConnectionFailed)]
    [InlineData(HttpEngine.V2, "nowhere", HttpRequestErrorCode.PrepareError)]
    [InlineData(HttpEngine.V1, null, HttpRequestErrorCode.StatusError)]
    public void FailuresHaveTheirCode(HttpEngine engine, string? url, HttpRequestErrorCode code)
    {
        server.BeforeAnswer = context =>
        {
            context.Response.StatusCode = 404;
            return Task.CompletedTask;
        };
        HttpRequest request = new(url ?? server.Url, HttpRequest.MethodType.POST) { HttpEngine = engine };
        Assert.Equal(code, Send(request));
        // Without an answer from a server the status stays 0.
        Assert.Equal(url is null ? 404 : 0, request.HttpStatusCode);
    }

    [Fact]
    public void ATransferThatCrawlsIsToldOnce()
    {
        TaskCompletionSource release = new();
        server.BeforeAnswer = _ => release.Task;
        List<int> warnings = [];
        http.StartRequest(new(server.Url, HttpRequest.MethodType.GET) { SlowSpeedDetectorConfig = new(3, 100, warnings.Add) });
        // The transfer has to be open on the server before the clock moves, or the time would not
        // be spent on a crawling transfer.
        Assert.True(SpinWait.SpinUntil(() => server.Requests.Count == 1, TimeSpan.FromSeconds(30)));
        for (int second = 0; second < 8; second++)
        {
            // Compared before the clock moves: rounds 0 to 2 see no warning, and the third update,
            // at 3 seconds, brings the one that round 3 finds. The later rounds must not add
            // another.
            Assert.Equal(second > 2 ? [3] : [], warnings);
            clock.Advance(1);
            http.Update();
        }

        release.SetResult();
        Wait();
        Assert.Equal([3], warnings);
    }

    [Fact]
    public void AClosedClientStillAnswersEveryRequest()
    {
        TaskCompletionSource release = new();
        server.BeforeAnswer = _ => release.Task;
        List<HttpRequestErrorCode> codes = [];
        for (int i = 0; i < 4; i++)
        {
            http.StartRequest(new(server.Url, HttpRequest.MethodType.GET)
            {
                HttpEngine = HttpEngine.V2,
                OnRequestCompleted = (_, code, _) => codes.Add(code),
            });
        }

        // Waits until as many transfers as may run at once have reached the server, so that the
        // client is closed in the middle of its work.
        Assert.True(SpinWait.SpinUntil(() => server.Requests.Count == VantorHttpClient.ConcurrentTransfers, TimeSpan.FromSeconds(30)));
        http.Dispose();
        // Update must still work after Dispose, for the callbacks are collected here. The server
        // is released only afterwards, so all four requests end without its answer.
        Wait();
        release.SetResult();
        Assert.Equal(2, codes.Count(code => code == HttpRequestErrorCode.SystemShutdown));
        Assert.Equal(4, codes.Count);
    }

    /// <summary>
    /// Takes over OnRequestCompleted, so a test that needs its own callback calls StartRequest
    /// itself. The result would be null if the client became idle without calling back.
    /// </summary>
    private HttpRequestErrorCode? Send(HttpRequest request)
    {
        HttpRequestErrorCode? result = null;
        request.OnRequestCompleted = (_, code, _) => result = code;
        http.StartRequest(request);
        Wait();
        return result;
    }

    private void Wait() => Assert.True(SpinWait.SpinUntil(
        () =>
        {
            http.Update();
            return http.IsIdle;
        },
        TimeSpan.FromSeconds(30)));
}
