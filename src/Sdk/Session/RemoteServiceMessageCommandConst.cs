namespace Dorvane.ClientSDK;

/// <summary>Messages that the remote service puts on the game's bus.</summary>
public static class RemoteServiceMessageCommandConst
{
    /// <summary>The session is over. The body is an error code, or a text when a single request failed.</summary>
    public const string ClientDisconnected = "ClientDisconnected";

    /// <summary>A handler refused or failed; the body is the exception's text.</summary>
    public const string PreHandleError = "PreHandleError";

    public const string NewGameConfig = "NewGameConfig";
    public const string GameConfigMismatched = "GameConfigMismatched";
    public const string SessionExpired = "SessionExpired";
    public const string NewLiveEventConfig = "NewLiveEventConfig";
    public const string NewShopData = "NewShopData";
    public const string NewPromotionPacks = "NewPromotionPacks";
    public const string PromotionPackUpdated = "PromotionPackUpdated";
    public const string NewShopConfig = "NewShopConfig";
    public const string SyncPlayerMessage = "SyncPlayerMessage";
    public const string SyncBroadcastMessage = "SyncBroadcastMessage";
}
