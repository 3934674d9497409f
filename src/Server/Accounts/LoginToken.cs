using System.Globalization;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Accounts;

namespace ZOLT.Server;

/// <summary>Says from which device a player comes. The device id opens the profile, so it is never logged or stored.</summary>
internal sealed record LoginToken(DevicePlatform Platform, string DeviceId)
{
    /// <exception cref="BaseActionException">There is no token, or it is not one of this game's clients.</exception>
    public static LoginToken Read(string token, string deviceIdKey)
    {
        if (token.Length == 0)
        {
            throw new BaseActionException((int)CoreActionExceptionCode.RequireLoginToken, "The login has no token");
        }

        string text = Decode(token);
        int first = text.IndexOf(':');
        int last = text.LastIndexOf(':');
        string deviceId = last > first ? text[(first + 1)..last] : "";
        if (deviceId.Length == 0 || !Digests.AreEqual(text[(last + 1)..], DeviceIdObfuscation.Generate(deviceId, deviceIdKey)))
        {
            throw new BaseActionException((int)CoreActionExceptionCode.LoginTokenBroken, "The login's token is broken");
        }

        return int.TryParse(text[..first], NumberStyles.None, CultureInfo.InvariantCulture, out int platform)
            && platform is > (int)DevicePlatform.None and < (int)DevicePlatform.Max
                ? new((DevicePlatform)platform, deviceId)
                : throw new BaseActionException((int)CoreActionExceptionCode.InvalidDevicePlatform, "The login's platform is unknown");
    }

    public override string ToString() => $"{Platform}";

    private static string Decode(string token)
    {
        try
        {
            return Base64Util.Decode(token);
        }
        catch (FormatException)
        {
            return "";
        }
    }
}
