/*
 * Feeds failures to the report client by two ways, through the log that it listens to and by a
 * direct call, then reads the bodies that reached a local server. SetupExceptionHandling has to
 * come before the first log call, as it ties the two together.
 */
using Dorvane.ClientSDK.Network;
using Newtonsoft.Json.Linq;
using Vantor;

namespace Dorvane.ClientSDK.Tests.Reports;

public sealed class DravelClientTests
{
    [Fact]
    public void EachDistinctFailureIsReportedOnceWithItsOrigin()
    {
        using TestServer server = new();
        using VantorHttpClient http = new(new ManualClock());
        GameLog log = new(TimeProvider.System);
        DravelClient reports = new(http) { CatchExceptionEnabled = true, RootUrl = server.Url, Identity = new() { profileId = "p" } };
        reports.SetupExceptionHandling(log);

        InvalidOperationException failure = new("broken");
        log.Failure(failure, "Village");
        log.Failure(failure, "Village");
        // An error line without an exception must not lead to a report.
        log.Error("no failure");
        reports.ReportException("RemoteService", "broken", "here");
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                http.Update();
                return http.IsIdle;
            },
            TimeSpan.FromSeconds(30)));

        List<JToken> data = [.. server.Requests.Select(request => JObject.Parse(request.Body)["data"]!)];
        // Sorting makes the check independent of the order of arrival. The logged failure bears
        // "Client" as its source, not the "Village" it was logged with.
        Assert.Equal(["Client p", "RemoteService p"], data.Select(item => $"{item["exceptionSource"]} {item["profileId"]}").Order());
        Assert.All(server.Requests, request => Assert.Equal("/dravel/v2", request.Path));
    }
}
