namespace Dorvane.ClientSDK.Network;

/// <summary>Counts the slow seconds of one transfer and warns once.</summary>
internal sealed class SlowSpeedDetector(SlowSpeedDetectorParams config, TimeProvider clock)
{
    private static readonly LogHelper Log = new("HttpClient");

    private long lastMark = clock.GetTimestamp();
    private long lastBytes;
    private int slowSeconds;
    private bool hasWarned;

    /// <param name="bytes">All that has left and arrived so far.</param>
    public void Check(long bytes)
    {
        double elapsed = clock.GetElapsedTime(lastMark).TotalSeconds;
        if (hasWarned || elapsed < 1)
        {
            return;
        }

        slowSeconds = (bytes - lastBytes) / elapsed < config.WarnSpeed ? slowSeconds + 1 : 0;
        (lastBytes, lastMark) = (bytes, clock.GetTimestamp());
        if (slowSeconds >= config.WarnContinueSeconds)
        {
            hasWarned = true;
            Log.Warn($"detected slow speed less than (bytes/s): [{config.WarnSpeed}], keep in: [{slowSeconds}] seconds");
            config.SlowSpeedCallBack(slowSeconds);
        }
    }
}
