/*
 * Checks how a redirection answer turns into a status, a server address, an error code and the
 * extra content addresses. Each test goes through Check, which sends one fixed request and pumps
 * the HTTP client until it is idle. A local server supplies the answer, except where the request
 * must fail before it is sent.
 */
using Dorvane.ClientSDK.Network;
using Vantor;

namespace Dorvane.ClientSDK.Tests.Redirection;

public sealed class RedirectClientTests
{
    /// <summary>
    /// The code tells the failures apart: 1 for a cut connection, 3 for text that is not JSON, 11
    /// for JSON that lacks a needed part, and the server's own code if it sent one. Status 2 needs
    /// an address, status 0 does not, status 4 drops the one it got, and the unknown 77 gives no
    /// status but also no error.
    /// </summary>
    [Theory]
    [InlineData("""{"Result":{"Status":0,"TargetServerUrl":"https://b"}}""", "Ok", "https://b", 0)]
    [InlineData("""{"Result":{"Status":0}}""", "Ok", null, 0)]
    [InlineData("""{"Result":{"Status":2,"TargetServerUrl":"https://b"}}""", "RequireRedirect", "https://b", 0)]
    [InlineData("""{"Result":{"Status":2}}""", null, null, 11)]
    [InlineData("""{"Result":{"Status":4,"TargetServerUrl":"https://b"}}""", "Upgrade", null, 0)]
    [InlineData("""{"Result":{"Status":77}}""", null, null, 0)]
    [InlineData("""{"ErrorCode":524290,"ErrorMessage":"version"}""", null, null, 524290)]
    [InlineData("{}", null, null, 11)]
    [InlineData("<html>", null, null, 3)]
    [InlineData(null, null, null, 1)]
    public void TellsWhichServerToUse(string? answer, string? status, string? url, int code)
    {
        using TestServer server = new() { Answer = _ => answer };
        RedirectionResult result = Check(server.Url);
        Assert.Equal((status, url, code), (result.ResponseStatus, result.GameServerUrl, result.ErrorCode));
        Assert.Equal("""{"PlatformEnum":6,"GameMainVersion":"1.0","GameBuildId":null,"DevideId":"d"}""", server.Requests.Single().Body);
    }

    [Fact]
    public void ReadsWhereContentComesFrom()
    {
        using TestServer server = new()
        {
            Answer = _ => """
                {"Result":{"TargetPatchId":"p","Parameters":[{"Key":"patch_url","Value":"a"},{"Key":"patch_url","Value":"b"},{"Key":"ota_url","Value":"c"}]}}
                """,
        };
        RedirectionResult.ExtraParameters extra = Check(server.Url).Extra;
        // Of two entries with the same key the later one wins, so patch_url gives "b"; a key that
        // is absent leaves null.
        Assert.Equal(("p", "b", null, "c"), (extra.TargetPatchId, extra.PatchServerUrl, extra.FallbackPatchServerUrl, extra.OTAServerUrl));
    }

    [Fact]
    public void AsksNobodyOverAnOpenLine() =>
        Assert.Equal((int)HttpRequestErrorCode.PrepareError, Check("http://redirect.example").ErrorCode);

    private static RedirectionResult Check(string url)
    {
        using VantorHttpClient http = new(new ManualClock());
        RedirectionResult? result = null;
        new RedirectClient(http).CheckRedirect(
            url, new() { PlatformEnum = 6, GameMainVersion = "1.0", DevideId = "d" }, answer => result = answer);
        // The callback's result is read only once the client is idle. The manual clock stands
        // still here, so the limit of 30 seconds is real time.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                http.Update();
                return http.IsIdle;
            },
            TimeSpan.FromSeconds(30)));
        return result!;
    }
}
