/*
 * Covers the login: what is sent and signed, what the session holds afterwards, what is logged,
 * and how failures and an early close are reported. Each test has its own ActionServer and
 * SdkClient. The server's Tamper hook replaces the text of an answer, and as it applies to each
 * later answer, it is set only after the login that is meant to succeed. Codes come back from
 * client.Login, or through the callback when Service.Login is called directly.
 */
using System.Text;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.Essential.Accounts;

namespace Dorvane.ClientSDK.Tests.Login;

public sealed class LoginTests
{
    [Fact]
    public void OpensASessionAndShowsTheDeviceIdToNobodyButTheServer()
    {
        using ActionServer server = new();
        using SdkClient client = new(server.Url);
        Assert.Equal(0, client.Login("abc", new() { TimeZone = "Europe/Berlin" }));

        ReceivedRequest request = server.Http.Requests.Single();
        // The header is Base64 over the text "6:abc:" and a signature of the device id made with
        // DeviceIdKey. The id travels in this header, while the body must not contain it.
        string token = Encoding.UTF8.GetString(Convert.FromBase64String(request.Headers["s-ltoken2"]));
        Assert.Equal($"6:abc:{Sha256Signature.GenerateSignature("abc", client.DeviceIdKey)}", token);
        // The signature covers the exact text of the body followed by the salt, so the body must
        // be sent just as it was signed.
        Assert.Equal(Md5Signature.GenerateMd5(request.Body + client.Md5Salt), request.Headers["s-sig"]);
        Assert.Equal("OrderPlayer", request.Headers["s-chn"]);
        Assert.DoesNotContain("abc", request.Body);
        Assert.Contains("\"time_zone\":\"Europe/Berlin\"", request.Body);

        RemoteServiceDataContext session = client.Service.DataContext;
        Assert.Equal("Nemo", session.ProfileName);
        Assert.Equal(5, session.PlayerData!.GetDataProxy<CounterProxy>(TestGame.CounterKey)!.Value);
        // The first number drawn is fixed, so a change to the generator or to the way it is seeded
        // shows up here.
        Assert.Equal(476707713, session.SharedRandom!.Next());
        // Server time is in whole seconds and drops the fraction: 2.9 seconds count as 2.
        client.Clock.Advance(2.9);
        Assert.Equal(1_700_000_002, client.Service.ActionTime.ServerTime);

        // The computer sleeps for an hour; then its clock is set back by a day.
        client.Clock.Jump(TimeSpan.FromHours(1));
        Assert.Equal(1_700_003_602, client.Service.ActionTime.ServerTime);
        client.Run(0);
        // A jump forward counts as time that has passed, one backward doesn't. After the hour and
        // the 2.9 seconds, one more second gives 3603.9, shown as 3603, with no trace of the lost
        // day.
        client.Clock.Jump(TimeSpan.FromDays(-1));
        client.Clock.Advance(1);
        Assert.Equal(1_700_003_603, client.Service.ActionTime.ServerTime);
    }

    /// <summary>Whoever reads a log could otherwise log in as the player.</summary>
    [Fact]
    public void NoCredentialReachesTheLog()
    {
        using ActionServer server = new() { SessionName = Guid.NewGuid().ToString() };
        // Random values can't turn up in a log line by chance, so a match below is a real leak.
        string deviceId = Guid.NewGuid().ToString();
        using SdkClient client = new(server.Url) { DeviceIdKey = Guid.NewGuid().ToString(), Md5Salt = Guid.NewGuid().ToString() };
        client.Login(deviceId);
        client.Worker.RunAction(new Add());
        client.Run(1);
        // An answer that can't be read takes the failing path too, where an error message might
        // quote what was sent or received.
        server.Tamper = _ => "<html>";
        client.Login(deviceId);

        string[] lines = [.. TestGame.Log.Lines];
        // Proves that the log holds lines about this server. With an empty log the last assertion
        // would pass without showing anything.
        Assert.Contains(lines, line => line.Contains(new Uri(server.Url).Port.ToString()));
        string[] secrets =
        [
            deviceId, server.SessionName, client.DeviceIdKey, client.Md5Salt,
            .. server.Http.Requests.Where(request => request.Headers.ContainsKey("s-ltoken2")).Select(request => request.Headers["s-ltoken2"]),
        ];
        Assert.DoesNotContain(lines, line => secrets.Any(line.Contains));
    }

    /// <summary>
    /// Name, raw text of the answer, code the caller gets. A null text cuts the connection. Code
    /// 4099 at the top level reaches the caller unchanged while 4101 becomes 0x20005; a code inside
    /// a response, such as 24595, is passed on as it is.
    /// </summary>
    public static TheoryData<string, string?, int> BadAnswers => new()
    {
        { "cut connection", null, 0x20012 },
        { "empty", "", 0x20003 },
        { "no JSON", "<html>", 0x20004 },
        { "nothing", "null", 0x20004 },
        { "no data", """{"data":null}""", 0x20006 },
        { "maintenance", """{"error_code":4099,"error_message":"soon"}""", 4099 },
        { "another error", """{"error_code":4101}""", 0x20005 },
        { "no responses", """{"data":{"responses":[]}}""", 0x20001 },
        { "refused", """{"data":{"responses":[{"error_code":24595}]}}""", 24595 },
        { "no profile id", """{"data":{"responses":[{"result":{"s_t":"LoginResponseDTO"}}]}}""", 0x2000b },
        {
            "nobody",
            """{"data":{"responses":[{"result":{"s_t":"LoginResponseDTO","profile_id":"00000000-0000-0000-0000-000000000000"}}]}}""",
            0x2000b
        },
        { "no records", """{"data":{"responses":[{"result":{"s_t":"LoginResponseDTO","profile_id":"x"}}]}}""", 0x2000b },
    };

    [Theory]
    [MemberData(nameof(BadAnswers))]
    public void AFailedLoginSaysWhyAndLeavesNoSession(string name, string? answer, int code)
    {
        using ActionServer server = new();
        using SdkClient client = new(server.Url);
        // The first login succeeds, so there is a session that the failed one has to clear away.
        Assert.Equal(0, client.Login());
        server.Tamper = _ => answer;
        // The name serves as the failure message and tells which row went wrong.
        Assert.True(code == client.Login(), name);
        Assert.Null(client.Service.DataContext.SessionId);
    }

    [Fact]
    public void AClosedLoginIsAnsweredOnceAndItsLateAnswerChangesNothing()
    {
        using ActionServer server = new();
        using SdkClient client = new(server.Url);
        List<int> codes = [];
        client.Service.Login(DevicePlatform.GooglePlay, "a", new(), (_, _, code, _) => codes.Add(code));
        // Closes the session while the login is under way, so the callback gets 0x2000c.
        // WaitForNetwork then lets the late answer come in, which must neither call back again nor
        // build a game world.
        client.Service.Reset();
        client.WaitForNetwork();
        Assert.Equal([0x2000c], codes);
        Assert.Null(client.Service.DataContext.GameWorld);
    }
}
