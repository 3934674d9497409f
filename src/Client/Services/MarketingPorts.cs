namespace ZOLT;

/// <summary>What the game asks of a social network's library.</summary>
public interface ISocialNetworkPort
{
    /// <summary>Asks through which link the player came to install the game.</summary>
    /// <returns>Null for a player who came by themselves.</returns>
    Task<string?> FetchDeferredLinkAsync();

    void LogEvent(string name);

    void LogPurchase(float amount, string currency);
}

/// <summary>What the game asks of the library that counts installations.</summary>
public interface IAttributionPort
{
    /// <param name="userId">The device.</param>
    /// <param name="onConversion">Hears on the main thread what is known about the installation.</param>
    void Start(string userId, Action<string> onConversion);

    void TrackEvent(string name, Dictionary<string, string> values);
}

/// <summary>Stands in for both libraries on machines that have none. It tells nobody and can fail like them.</summary>
public sealed class StandInMarketing : ISocialNetworkPort, IAttributionPort
{
    private const int KeptCalls = 50;

    private readonly Queue<string> calls = [];

    /// <summary>What the game said last, oldest first; for developers.</summary>
    public IReadOnlyCollection<string> Calls => calls;

    /// <summary>The link that brought the player; a task that fails stands for a network that does not answer.</summary>
    public Task<string?> DeferredLink { get; set; } = Task.FromResult<string?>(null);

    public string? Conversion { get; set; }

    public Task<string?> FetchDeferredLinkAsync() => DeferredLink;

    public void LogEvent(string name) => Keep(name);

    public void LogPurchase(float amount, string currency) => Keep($"purchase {EventPayload.Format(amount)} {currency}");

    public void Start(string userId, Action<string> onConversion)
    {
        if (Conversion is { } known)
        {
            onConversion(known);
        }
    }

    public void TrackEvent(string name, Dictionary<string, string> values) =>
        Keep(string.Join(' ', [name, .. values.Select(static v => $"{v.Key}={v.Value}")]));

    private void Keep(string call)
    {
        calls.Enqueue(call);
        if (calls.Count > KeptCalls)
        {
            calls.Dequeue();
        }
    }
}
