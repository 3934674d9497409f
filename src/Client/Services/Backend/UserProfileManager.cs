using Dorvane.ClientSDK.Network;
using Vantor;

namespace ZOLT;

public enum InitStatus
{
    INIT_NOT_STARTED = 0,
    INIT_IN_PROGRESS = 1,
    INIT_SUCCESS = 2,
    INIT_FAILED = 3,
}

/// <summary>The player's identity at the backend, and their mailbox there. Id and token don't outlive the program.</summary>
public sealed class UserProfileManager(GameEngine engine)
{
    private const string PlayerNameKey = "PlayerName";

    /// <summary>The backend answers for a message that is gone with a text this long at most.</summary>
    private const int EmptyReply = 3;

    private string address = "";
    private string productId = "";

    public InitStatus initStatus { get; private set; }

    public string? federatedId { get; private set; }

    /// <summary>Goes with every question; never logged.</summary>
    internal string? accessToken { get; private set; }

    /// <summary>The name beside the player's lines; null forgets it.</summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public string PlayerName
    {
        get => engine.Preferences.GetText(PlayerNameKey);
        set
        {
            if (value is null)
            {
                engine.Preferences.Remove(PlayerNameKey);
            }
            else
            {
                engine.Preferences.SetText(PlayerNameKey, value);
            }

            engine.Preferences.Save();
        }
    }

    /// <summary>Introduces this device.</summary>
    public void Init(string userProfileURL, string varnixProductID)
    {
        address = userProfileURL;
        productId = varnixProductID;
        initStatus = InitStatus.INIT_IN_PROGRESS;
        UpdateAccessToken();
    }

    /// <summary>Introduces the device again, after the backend has forgotten it. What a reply lacks stays as it was.</summary>
    public void UpdateAccessToken()
    {
        string device = Uri.EscapeDataString(engine.Part<TelemetryClient>().DeviceId);
        VarnixRequest.Get($"{address}?action=register&productid={Uri.EscapeDataString(productId)}&deviceuid={device}&gcm_regid=gcm_regid", Register);
    }

    /// <summary>Does nothing, and calls nobody, without a recipient.</summary>
    /// <param name="done">Gets the words of an error, or null.</param>
    /// <param name="autodestruct">The message goes once it has been read.</param>
    public void MailboxSend(
        Action<string?> done, List<string> participantsID, string message,
        string? portal = null, string? expiry = null, string? title = null, bool autodestruct = true)
    {
        if (participantsID.Count > 0)
        {
            Request("send_message").AddField("productid", productId).AddField("destinations", string.Join('|', participantsID))
                .AddField("message", message).AddGiven("portal", portal).AddGiven("expiry", expiry).AddGiven("title", title)
                .AddGiven("autodestruct", autodestruct ? null : "0").Send(result => done(result.FindFailure()));
        }
    }

    /// <summary>Reads all messages, one after the other; those that can't be read are left out.</summary>
    /// <param name="done">Gets the messages, or null when there are none, and the words of an error, or null.</param>
    public void MailboxGet(Action<MailboxReadJson[]?, string?> done, string? portal = null) =>
        Request("get_messagebox").AddField("productid", productId).AddGiven("portal", portal).Send(result =>
        {
            if (result.Read<MailboxGetJson[]>() is { } listed)
            {
                ReadNext(new Queue<MailboxGetJson>(listed), [], done);
            }
            else
            {
                done(null, result.FindFailure() ?? VarnixResult.Unreadable);
            }
        });

    private VarnixRequest Request(string action) => new VarnixRequest(address, HttpRequest.MethodType.GET).AddField("action", action);

    private void ReadNext(Queue<MailboxGetJson> waiting, List<MailboxReadJson> read, Action<MailboxReadJson[]?, string?> done)
    {
        if (!waiting.TryDequeue(out MailboxGetJson? next))
        {
            done(read.Count > 0 ? [.. read] : null, null);
            return;
        }

        Request("read_message").AddField("messageid", next.message_id).Send(result =>
        {
            if (result.Text.Length > EmptyReply && result.FindFailure() is null && result.Read<MailboxReadJson>() is { } message)
            {
                read.Add(message);
            }

            ReadNext(waiting, read, done);
        });
    }

    private void Register(VarnixResult result)
    {
        DeviceRegisterJsonDevice? device = result.Read<DeviceRegisterJsonRoot>()?.device;
        if (device is not { error: null or "" })
        {
            initStatus = InitStatus.INIT_FAILED;
            engine.Log.Warning($"The device is not registered: {result.Error ?? $"{device?.error ?? VarnixResult.Unreadable} {device?.reason}"}");
            return;
        }

        (federatedId, accessToken) = (device.federated_id ?? federatedId, device.orbekmobi_access_token ?? accessToken);
        initStatus = InitStatus.INIT_SUCCESS;
    }
}
