using Dorvane.ClientSDK.Network;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Vantor;

namespace ZOLT;

public enum InitStatus
{
    INIT_NOT_STARTED = 0,
    INIT_IN_PROGRESS = 1,
    INIT_SUCCESS = 2,
    INIT_FAILED = 3,
}

/// <summary>Who the player is to the chat's servers. Nothing of it outlives the program.</summary>
public sealed class UserProfileManager(GameEngine engine)
{
    private string address = "";
    private string productId = "";

    public InitStatus initStatus { get; private set; }

    public string? federatedId { get; private set; }

    /// <summary>Goes with every question; never logged.</summary>
    internal string? accessToken { get; private set; }

    /// <summary>The name beside the player's lines.</summary>
    public string PlayerName { get; set; } = "";

    /// <summary>Introduces this device.</summary>
    /// <param name="host">Carries the routine that waits for the answer.</param>
    public void Init(Script host, string userProfileURL, string varnixProductID)
    {
        (address, productId, initStatus) = (userProfileURL, varnixProductID, InitStatus.INIT_IN_PROGRESS);
        UpdateAccessToken(host);
    }

    /// <summary>Introduces the device again, after the servers have forgotten it.</summary>
    public void UpdateAccessToken(Script host) => host.StartRoutine(Register());

    private IEnumerator<Wait?> Register()
    {
        accessToken = null;
        HttpRequestCoroutine request = VarnixRequest.Send(
            engine, address, ("action", "register"), ("productid", productId), ("deviceuid", engine.Part<TelemetryClient>().DeviceId));
        yield return request;
        JObject? device = null;
        try
        {
            device = (JsonConvert.DeserializeObject<JToken>(request.ResponseText ?? "") as JObject)?["device"] as JObject;
        }
        catch (JsonException fault)
        {
            engine.Log.Warning($"The chat's answer can't be read: {fault.Message}");
        }

        (federatedId, accessToken) = ((string?)device?["federated_id"] ?? federatedId, (string?)device?["orbekmobi_access_token"]);
        initStatus = accessToken is null ? InitStatus.INIT_FAILED : InitStatus.INIT_SUCCESS;
    }
}
