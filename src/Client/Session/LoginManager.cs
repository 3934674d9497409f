using System.Runtime.InteropServices;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Logs the device in with all that the server wants to know.</summary>
[ManagerKey(ManagerName.Login)]
public sealed class LoginManager : Manager
{
    private double loginStart;

    /// <summary>Whether a login has succeeded since the last restart.</summary>
    public bool Logined { get; private set; }

    /// <summary>Why the last login failed: the server's code and its own words, which are for the log.</summary>
    public (int Code, string? Message) Failure { get; private set; }

    /// <summary>Closes the old session and opens a new one.</summary>
    public RemoteServiceActionTask Login()
    {
        RemoteManager remote = RemoteManager;
        AppConfig config = Engine.Part<AppConfig>();
        loginStart = Engine.Time.RealNow;
        Failure = default;
        DataManager.Reset();
        ZOLTPlayerDataFactory.Install();
        DeviceIdHelper device = config.Device!;
        DevicePlatform platform = device.GetDevicePlatform();
        string zone = TimeZoneHelper.GetTz();
        Engine.Log.Debug($"get [timezone]{zone}], country[{TimeZoneHelper.GetCountry()}].");
        remote.RemoteService.ResetLoginRequestSent();
        PluginManager plugins = Engine.Part<PluginManager>();
        TickManager?.InitServiceData();
        LoginRequest request = new()
        {
            FBDeferredDeepLink = plugins.DeferredDeepLinkData,
            ConversionData = plugins.ConversionData,
            AcqMarketingId = Engine.Part<TelemetryClient>().AcqMarketingID,
            TimeZone = zone,
            ClientVersion = config.BuildVersion,
            PatchVersion = config.PatchVersion,
            ConfigHashes = remote.ConfigLoader.GetAllSignatures(),
            LiveEventVersion = remote.LiveEventLoader.LiveEventVersion,
            GameLanguage = LocalizationManager.GetPlatformLanguage(Engine.Platform.Device.Language).ToString(),
            DeviceModel = Engine.Platform.Device.Model,
            DeviceFamily = RuntimeInformation.OSDescription,
            SystemName = platform.ToString(),
            SystemVersion = RuntimeInformation.OSDescription,
            ABGroupName = "tutorial_flow",
            ABGroupId = ConfigManagerLoader.GetConfigGroupID(),
        };
        return remote.GameActions.RunLogin(platform, device.GetDeviceId(), request, OnAnswered);
    }

    public override void Restart() => Logined = false;

    private void OnAnswered(LoginResponseDTO? answer, NetActionContext? context, int errorCode, string? message)
    {
        if (errorCode == 0)
        {
            Logined = true;
            facade.SendMessageCommand(NotiConst.ON_GAME_WORLD_LOADED);
            return;
        }

        Failure = (errorCode, message);
        Qeltra.PushCustomPlayerLoginError(errorCode, (float)(Engine.Time.RealNow - loginStart));
        Engine.Log.Error($"RunLoginActionCallback return with error: {errorCode} - {message}");
    }
}
