using Vantor;

namespace ZOLT;

/// <summary>Tells the outside services about a player's milestones, and asks them how the player found the game.</summary>
/// <remarks>They are started once a run of the program, with the game's start. One that fails stops no other.</remarks>
public sealed class PluginManager(GameEngine engine)
{
    private bool isStarted;

    /// <summary>The social network that players may come from.</summary>
    public ISocialNetworkPort SocialNetwork { get; set; } = new StandInMarketing();

    /// <summary>Counts installations and where they come from.</summary>
    public IAttributionPort Attribution { get; set; } = new StandInMarketing();

    /// <summary>What the attribution service knows about the installation; empty until it answers.</summary>
    public string ConversionData { get; set; } = "";

    /// <summary>The link through which a social network sent the player; empty without one.</summary>
    public string DeferredDeepLinkData { get; set; } = "";

    private static PluginManager Instance => GameEngine.Current.Part<PluginManager>();

    /// <summary>Something that a player does once.</summary>
    public static void TrackEvent(string eventName)
    {
        PluginManager plugins = Instance;
        plugins.Tell(
            eventName,
            network => network.LogEvent($"fb_{eventName}"),
            attribution => attribution.TrackEvent($"af_{eventName}", []));
    }

    /// <summary>A purchase in the platform's store.</summary>
    public static void TrackPurchase(float revenue, string currency) => Instance.Tell(
        "purchase",
        network => network.LogPurchase(revenue, currency),
        attribution => attribution.TrackEvent("af_purchase", new() { ["af_revenue"] = EventPayload.Format(revenue), ["af_currency"] = currency }));

    /// <summary>Connects the services and says that the game runs; does nothing the second time.</summary>
    internal void Start(string deviceId)
    {
        if (isStarted)
        {
            return;
        }

        isStarted = true;
        if (!SocialNetwork.IsInitialized)
        {
            _ = InitializeSocialSdkAsync();
        }

        ConfigInfo build = engine.Part<AppConfig>().Data;
        AttributionSettings settings = new(build.AttributionDeveloperKey, build.ClientDebugOn, build.GetAppId(), deviceId);
        engine.Guard.Run(Attribution, a => a.Start(settings, conversion => ConversionData = conversion));
        Tell("launch", static _ => { }, static attribution => attribution.TrackEvent("af_app_launch", []));
    }

    private async Task InitializeSocialSdkAsync()
    {
        try
        {
            await SocialNetwork.InitializeAsync();
            Task<string?> deferred = SocialNetwork.FetchDeferredLinkAsync();
            _ = LogAppLinkAsync();
            DeferredDeepLinkData = await deferred ?? DeferredDeepLinkData;
        }
        catch (Exception fault)
        {
            // The server is told of failures in the link's place.
            DeferredDeepLinkData = $"error:{fault.Message}";
        }
    }

    private async Task LogAppLinkAsync()
    {
        if (await SocialNetwork.GetAppLinkAsync() is { Length: > 0 } link)
        {
            engine.Log.Debug($"url : {link.Split('?')[0]}");
        }
    }

    private void Tell(string what, Action<ISocialNetworkPort> network, Action<IAttributionPort> attribution)
    {
        engine.Log.Info($"Milestone: {what}");
        engine.Guard.Run(SocialNetwork, network);
        engine.Guard.Run(Attribution, attribution);
    }
}
