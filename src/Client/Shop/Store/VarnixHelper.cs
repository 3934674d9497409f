using Dorvane.ClientSDK.Network;
using Vantor;

namespace ZOLT;

/// <summary>Asks the maker's servers which products the game sells in a platform's store.</summary>
public sealed class VarnixHelper(GameEngine engine)
{
    /// <summary>Begins the answer when none has come.</summary>
    public const string Failure = "Error : ";

    private const string UsualPortal = "Google";

    private static readonly string[] Portals = ["All", UsualPortal, "Amazon", "Samsung", "SKT"];

    private bool isDevelopment;

    public void SetIsDevelopment(bool isDev) => isDevelopment = isDev;

    /// <param name="callback">Gets the reply as it is, or why there is none.</param>
    /// <param name="portal">The store.</param>
    /// <returns>The routine that asks.</returns>
    public IEnumerator<Wait?> GetVarnixProduct(Action<string> callback, string? portal = null, string? language = null, string? currency = null)
    {
        if (portal is not null && !Portals.Contains(portal))
        {
            engine.Log.Error($"The portal {portal} is not listed; {UsualPortal} takes its place.");
            portal = null;
        }

        ConfigInfo config = engine.Part<AppConfig>().Data;
        string? host = (isDevelopment ? config.CatalogueDevAddress : config.CatalogueAddress) ?? config.ServerAddress;
        (string Key, string? Value)[] fields =
            [("product", config.VarnixProductID ?? ""), ("portal", portal ?? UsualPortal), ("language", language), ("currency", currency)];
        string query = string.Join('&', fields.Where(static f => f.Value is not null).Select(static f => $"{f.Key}={Uri.EscapeDataString(f.Value!)}"));
        HttpRequestCoroutine request = engine.Part<EngineNetwork>().HttpClient.StartRequestCoroutine(
            new HttpRequest($"{host}/store/v2/packs.php?{query}", HttpRequest.MethodType.GET)
            {
                NeedsPinnedAuthority = true,
                ResponseMode = HttpRequest.ResponseModeType.Text,
            });
        yield return request;
        callback(string.IsNullOrEmpty(request.ErrorMessage) && request.ResponseText is { } reply ? reply : Failure + request.ErrorMessage);
    }
}
