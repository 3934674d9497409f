/*
 * Builds the account-binding actions and sends each through the base client's Run. QueryBindToken
 * unpacks its answer and splits it between two callbacks; the other methods hand the caller's
 * callback to Run as it is, so their callers judge success and errors themselves. The three bind
 * methods send the token together with a credential and a device id. BindBlank adds the choice to
 * unbind the previous profile, while BindExist and BindNewProfile add the device platform. Nothing
 * about the binding is kept in this class.
 */
using Dorvane.BaseGame.Essential.Accounts;

namespace Dorvane.ClientSDK;

/// <summary>Ties the profile to accounts of outside services.</summary>
public sealed class AccountBindActionClient(RemoteService service) : RemoteActionClient(service)
{
    private static readonly LogHelper Log = new("AccountBind");

    /// <summary>Asks for the token of the outside account that the profile is bound to.</summary>
    public void QueryBindToken(AccountServicePlatform platform, Action<string?>? success, Action<int>? failure) =>
        Run(new PlatformBindQueryTokenAction { AccountServicePlatform = platform }, answer =>
        {
            // HasError decides which one of the two callbacks runs. Either may be null, and then
            // that outcome goes unreported to the caller.
            if (answer.HasError)
            {
                // The debug text goes to the log alone; the caller gets the numeric code.
                Log.Error($"QueryBindToken return error {answer.ErrorCode}:{answer.DebugErrorMessage}");
                failure?.Invoke(answer.ErrorCode);
            }
            else
            {
                // Success does not promise a token: a result of another type, or none, reaches the
                // callback as null, so callers must handle that.
                success?.Invoke((answer.ActionResult as PlatformBindQueryTokenResponse)?.PlatformToken);
            }
        });

    /// <summary>Binds the profile to an account that is still free.</summary>
    public void BindBlank(
        AccountServicePlatform platform, string token, string credential, string deviceId, bool unbindPreviousProfile, NetActionCallback? callback) =>
        Run(
            new PlatformBindBlankAction
            {
                AccountServicePlatform = platform,
                AccountServiceToken = token,
                Credential = credential,
                DeviceId = deviceId,
                UnBindPreviousProfile = unbindPreviousProfile,
            },
            callback);

    /// <summary>Switches this device to the profile that an account is bound to.</summary>
    public void BindExist(
        AccountServicePlatform platform, string token, string credential, DevicePlatform devicePlatform, string deviceId, NetActionCallback? callback) =>
        Run(
            new PlatformBindExistAction
            {
                AccountServicePlatform = platform,
                AccountServiceToken = token,
                Credential = credential,
                DevicePlatform = devicePlatform,
                DeviceId = deviceId,
            },
            callback);

    /// <summary>Starts a new profile for an account.</summary>
    public void BindNewProfile(
        AccountServicePlatform platform, string token, string credential, DevicePlatform devicePlatform, string deviceId, NetActionCallback? callback) =>
        Run(
            new PlatformBindNewProfileAction
            {
                AccountServicePlatform = platform,
                AccountServiceToken = token,
                Credential = credential,
                DevicePlatform = devicePlatform,
                DeviceId = deviceId,
            },
            callback);

    /// <summary>
    /// Names its fields differently: the platform travels as TargetPlatform and the token as
    /// SocialToken. No credential or device id is sent.
    /// </summary>
    public void BindProfilePreview(AccountServicePlatform platform, string token, NetActionCallback? callback) =>
        Run(new PlatformBindProfilePreviewAction { TargetPlatform = platform, SocialToken = token }, callback);

    public void BindQueryStatus(AccountServicePlatform platform, string token, string displayName, NetActionCallback? callback) =>
        Run(
            new PlatformBindQueryStatusAction
            {
                AccountServicePlatform = platform,
                AccountServiceToken = token,
                DisplayName = displayName,
            },
            callback);
}
