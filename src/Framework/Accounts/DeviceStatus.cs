using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Essential.Accounts;

/// <summary>Asks before the login whether a device has a profile.</summary>
[SerializableDataClass("QueryDeviceStatusAction")]
public sealed class QueryDeviceStatusAction : SerializableDataBase
{
    [SerializableDataField("platform")]
    public DevicePlatform Platform { get; set; }

    [SerializableDataField("device_id")]
    public string? DeviceId { get; set; }
}

[SerializableDataClass("QueryDeviceStatusResponse")]
public sealed class QueryDeviceStatusResponse : SerializableDataBase
{
    [SerializableDataField("error_code")]
    public int ErrorCode { get; set; }

    [SerializableDataField("error_string")]
    public string? ErrorMessage { get; set; }

    [SerializableDataField("has_profile")]
    public bool HasProfile { get; set; }
}

/// <summary>Signs device ids, so that a server takes none that a client has not made.</summary>
public static class DeviceIdObfuscation
{
    public static string Generate(string deviceId, string key) => Sha256Signature.GenerateSignature(deviceId, key);
}
