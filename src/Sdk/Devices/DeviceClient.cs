using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK.Network;
using Newtonsoft.Json;

namespace Dorvane.ClientSDK;

/// <summary>Asks, before a login, whether the server has a profile for this device.</summary>
public sealed class DeviceClient(VantorHttpClient httpClient)
{
    /// <summary>Follows the game server's address.</summary>
    public const string RelativeUrl = "/query_device_status";

    private const int ServerTimeOut = 60;

    private static readonly LogHelper Log = new(nameof(DeviceClient));

    /// <summary>Sends the question; the callback comes exactly once, with an error code when there is no answer.</summary>
    public void QueryStatus(string serverUrl, QueryDeviceStatusAction query, Action<QueryDeviceStatusResponse> callback) =>
        httpClient.StartRequest(new HttpRequest(serverUrl, HttpRequest.MethodType.POST)
        {
            HttpEngine = HttpEngine.V2,
            PostData = JsonUtil.SerializeObject(query),
            ResponseMode = HttpRequest.ResponseModeType.Text,
            Timeout = ServerTimeOut,
            OnRequestCompleted = (request, code, message) => callback(
                code == HttpRequestErrorCode.NoError
                    ? Read(request.ResponseText!)
                    : Failed((int)request.HttpStatusCode, message)),
        });

    private static QueryDeviceStatusResponse Failed(int status, string? message)
    {
        Log.Error("send query device status request failed! error : " + message);
        return new() { ErrorCode = status, ErrorMessage = message };
    }

    private static QueryDeviceStatusResponse Read(string text)
    {
        try
        {
            return JsonUtil.DeserializeObject<QueryDeviceStatusResponse>(text) ?? new() { ErrorMessage = "The answer is empty" };
        }
        catch (JsonException error)
        {
            return new() { ErrorMessage = error.Message };
        }
    }
}
