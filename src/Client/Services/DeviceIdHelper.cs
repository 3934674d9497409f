using Dorvane.BaseGame.Essential.Accounts;
using OrbekServices;

namespace ZOLT;

/// <summary>Knows who this device is.</summary>
/// <param name="library">Where the id comes from; there is no other source.</param>
/// <param name="deviceIdKey">The key that client and server share.</param>
public sealed class DeviceIdHelper(ServicesLibrary library, string deviceIdKey)
{
    private string? obfuscationDeviceId;

    /// <summary>Names the device to the servers. Who knows it can log in as the player: it is never logged or shown.</summary>
    public string GetDeviceId()
    {
        using OrbekServices.String id = PlatformHelper.getDeviceId(library);
        return id.getUtf8() is { Length: > 0 } text
            ? text
            : throw new InvalidOperationException("The services library gave no device id");
    }

    public DevicePlatform GetDevicePlatform() => DevicePlatform.GooglePlay;

    /// <summary>A keyed digest of the id, for people to read out: 64 hexadecimal letters that lead nowhere.</summary>
    public string GetObfuscationDeviceId() =>
        obfuscationDeviceId ??= DeviceIdObfuscation.Generate(GetDeviceId(), deviceIdKey);
}
