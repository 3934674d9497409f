using Dorvane.BaseGame.Core.Utils;

namespace ZOLT;

/// <summary>Tells the server's time and puts durations into words.</summary>
[ManagerKey(ManagerName.Time)]
public sealed class TimeManager : Manager
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    /// <summary>Server time in Unix seconds.</summary>
    public long ServerTime => RemoteManager!.ActionTime.ServerTime;

    /// <summary>A duration in its two largest units, such as "1h 5m"; a whole number of the largest stands alone.</summary>
    /// <param name="t">Seconds.</param>
    /// <param name="separator">Stands between each number and its unit.</param>
    public static string GetTimeStr(int t, string separator)
    {
        return t switch
        {
            < Minute => In(t, "s"),
            < Hour => Pair(Minute, "m", 1, "s"),
            < Day => Pair(Hour, "h", Minute, "m"),
            _ => Pair(Day, "d", Hour, "h"),
        };

        string In(int value, string unit) => $"{value}{separator}{unit}";

        string Pair(int large, string largeUnit, int small, string smallUnit) =>
            t % large == 0 ? In(t / large, largeUnit) : $"{In(t / large, largeUnit)} {In(t % large / small, smallUnit)}";
    }

    /// <summary>How long ago a chat message was sent.</summary>
    public string GetChatTimeStr(long timestamp) => (ServerTime - timestamp) switch
    {
        < Minute => "Just Now",
        < Hour and var d => $"{d / Minute}Min ago",
        >= Day and var d => $"{d / Day}D {d % Day / Hour}H ago",
        var d => $"{d / Hour}H ago",
    };

    protected override void OnCreated() => TimeUtil.CreateInstance(new LocalServerTimeProvider());
}

/// <summary>Gives shared code the server's time as the game on this thread knows it.</summary>
internal sealed class LocalServerTimeProvider : IServerTimeProvider
{
    public long GetServerTime() => AppFacade.Instance.GetManager<TimeManager>(ManagerName.Time)!.ServerTime;
}
