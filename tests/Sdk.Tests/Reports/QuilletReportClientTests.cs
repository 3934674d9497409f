/*
 * Pushes one asset three times and expects a single usage in a single request. The push at level 1
 * comes before reports are on and is dropped, not kept for later. Level 2 is sent, and level 3
 * adds nothing because the asset is already reported.
 */
using Dorvane.ClientSDK.Network;
using Vantor;

namespace Dorvane.ClientSDK.Tests.Reports;

public sealed class QuilletReportClientTests
{
    [Fact]
    public void AnAssetIsReportedOnceAndOnlyWhileReportsAreOn()
    {
        using TestServer server = new();
        using VantorHttpClient http = new(new ManualClock());
        QuilletReportClient reports = new(http) { RootUrl = server.Url, DevicePlatform = "Android", GameMainVersion = "1.2", GameBuildId = "12a" };
        reports.Push("reef", 1, false);
        reports.EnableReport = true;
        for (int level = 2; level < 4; level++)
        {
            reports.Push("reef", level, true);
            reports.SendBatch();
        }

        Assert.True(SpinWait.SpinUntil(Settled, TimeSpan.FromSeconds(30)));
        // A build id that is not a number, here "12a", is sent as 0.
        Assert.Equal(
            ["""/quillet/usage/batch_push/v1 {"platform":"Android","gameVersion":"1.2","buildId":0,"usages":[{"assetPath":"reef","playerLevel":2,"preinstall":true}]}"""],
            server.Requests.Select(static request => $"{request.Path} {request.Body}"));

        bool Settled()
        {
            http.Update();
            return http.IsIdle;
        }
    }
}
