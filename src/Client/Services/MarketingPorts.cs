namespace ZOLT;

/// <summary>What the game asks of a social network's library.</summary>
public interface ISocialNetworkPort
{
    bool IsInitialized { get; }

    /// <summary>Nothing else may be asked before it has ended.</summary>
    Task InitializeAsync();

    /// <summary>The link with which the game was opened this time; null without one.</summary>
    Task<string?> GetAppLinkAsync();

    /// <summary>Asks through which link the player came to install the game.</summary>
    /// <returns>Null for a player who came by themselves.</returns>
    Task<string?> FetchDeferredLinkAsync();

    void LogEvent(string name);

    void LogPurchase(float amount, string currency);
}

/// <summary>The identity of game and player at the service that counts installations.</summary>
/// <param name="UserId">The device.</param>
public readonly record struct AttributionSettings(string? DeveloperKey, bool IsDebug, string? ApplicationId, string UserId);

/// <summary>What the game asks of the library that counts installations.</summary>
public interface IAttributionPort
{
    /// <param name="onConversion">Hears on the main thread what is known about the installation.</param>
    void Start(AttributionSettings settings, Action<string> onConversion);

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

    public bool IsInitialized { get; private set; }

    public Task InitializeAsync()
    {
        IsInitialized = true;
        return Task.CompletedTask;
    }

    public Task<string?> GetAppLinkAsync() => Task.FromResult<string?>(null);

    public Task<string?> FetchDeferredLinkAsync() => DeferredLink;

    public void LogEvent(string name) => Keep(name);

    public void LogPurchase(float amount, string currency) => Keep($"purchase {EventPayload.Format(amount)} {currency}");

    public void Start(AttributionSettings settings, Action<string> onConversion)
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
