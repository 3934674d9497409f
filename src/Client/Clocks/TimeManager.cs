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
    public long ServerTime => RemoteManager.ActionTime.ServerTime;

    /// <summary>A duration in its two largest units, such as "1h 5m"; a whole number of the largest stands alone.</summary>
    /// <param name="t">Seconds.</param>
    /// <param name="separator">Stands between each number and its unit.</param>
    public static string GetTimeStr(long t, string separator = "") => BasicFunc.GetTimeString(t, t switch
    {
        < Minute => $"{{0}}{separator}s",
        < Hour => t % Minute == 0 ? $"{{1}}{separator}m" : $"{{1}}{separator}m {{0}}{separator}s",
        < Day => t % Hour == 0 ? $"{{2}}{separator}h" : $"{{2}}{separator}h {{1}}{separator}m",
        _ => t % Day == 0 ? $"{{3}}{separator}d" : $"{{3}}{separator}d {{2}}{separator}h",
    });

    /// <summary>How long ago a chat message was sent.</summary>
    public string GetChatTimeStr(long timestamp) => (ServerTime - timestamp) switch
    {
        < Minute => LumentaLocalization.TryGet("CHAT_AGE_NOW"),
        < Hour and var d => LumentaLocalization.TryGet("CHAT_AGE_MINUTES", ("MINUTES", d / Minute)),
        >= Day and var d => LumentaLocalization.TryGet("CHAT_AGE_DAYS", ("DAYS", d / Day), ("HOURS", d % Day / Hour)),
        var d => LumentaLocalization.TryGet("CHAT_AGE_HOURS", ("HOURS", d / Hour)),
    };

    protected override void OnCreated() => TimeUtil.CreateInstance(new LocalServerTimeProvider());
}

/// <summary>Gives shared code the server's time as the game on this thread knows it.</summary>
internal sealed class LocalServerTimeProvider : IServerTimeProvider
{
    public long GetServerTime() => AppFacade.Instance.RequireManager<TimeManager>(ManagerName.Time).ServerTime;
}
