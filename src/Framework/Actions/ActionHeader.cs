namespace Dorvane.BaseGame.Core.Actions;

/// <summary>Names of the HTTP headers that requests with actions carry.</summary>
public static class ActionHeader
{
    /// <summary>Digest of the body and the salt that client and server share.</summary>
    public const string Signature = "s-sig";

    public const string SessionId = "s-sid";

    /// <summary>An older form of the login token; no client sends it.</summary>
    public const string LoginToken = "s-ltoken";

    /// <summary>Platform, device id and the id's signature.</summary>
    public const string LoginTokenV2 = "s-ltoken2";

    public const string Channel = "s-chn";
}
