/*
 * Turns a numeric error code into localised text in two steps: KeyOf picks a text key, then
 * GetErrorLoc looks it up and fills in the code as ERRORID. Clan codes skip KeyOf, because the
 * name of their enum member is itself the key.
 */
using Dorvane.BaseGame.Core.Actions;
using static Dorvane.BaseGame.Core.Actions.GameActionExceptionCode;
using static Dorvane.BaseGame.Core.Actions.SessionServiceExceptionCode;

namespace ZOLT;

/// <summary>Puts error codes of server and client into words for the player.</summary>
public static class ServerErrorMessage
{
    private const string General = "ERROR_GENERAL";
    private const string OutOfSync = "ERROR_OUT_OF_SYNC";

    /// <summary>
    /// For InMaintenance, KeyOf gives "ERROR_MAINTENANCE", and that text receives the code as its
    /// ERRORID.
    /// </summary>
    public static string GetErrorMsg(int errorCode) => GetErrorLoc(KeyOf(errorCode), errorCode);

    /// <summary>For the answers of the clan service.</summary>
    public static string GetClanErrorMsg(int errorCode) =>
        Enum.IsDefined((ErrorCode)errorCode) ? LumentaLocalization.TryGet(((ErrorCode)errorCode).ToString()) : GetDefaultErrorMsg(errorCode);

    /// <summary>
    /// Also serves clan codes that ErrorCode does not define, so the player still sees the number.
    /// </summary>
    public static string GetDefaultErrorMsg(int errorCode) => GetErrorLoc(General, errorCode);

    public static string GetErrorLoc(string key, int errorCode) => LumentaLocalization.TryGet(key, ("ERRORID", errorCode));

    /// <summary>
    /// The first matching arm wins, so order matters: codes defined by the client protocol come
    /// before everything else, and the ranges include both ends. A code that needs its own text
    /// must stand above any range that contains it. Codes that match nothing end at the general
    /// text.
    /// </summary>
    private static string KeyOf(int code) => code switch
    {
        _ when Enum.IsDefined((ClientActionProtocolExceptionCode)code) => "ERROR_DISCONNECT",
        >= (int)SessionNotOpen and <= (int)SessionCheckError => "ERROR_IDLE_TOO_LONG",
        (int)SessionEndForRelogin => "ACCOUNT_KICKED_OUT",
        (int)PlayerProfileStoreFailed => "ERROR_DISK_FULL",
        (int)PlayerActionInvalidActionTime => "ERROR_CLOCK",
        (int)CoreActionExceptionCode.InvalidSignature => "ERROR_WRONG_KEYS",
        (int)CoreActionExceptionCode.InMaintenance => "ERROR_MAINTENANCE",
        (int)CoreActionExceptionCode.InvalidClientVersion => "ERROR_INVALID_VERSION",
        (int)CoreActionExceptionCode.IpFenceBlock => "ERROR_IP_BLOCK",
        (>= (int)SequenceAhead and <= (int)DispatchServiceError) or (>= (int)ActionChannelEmpty and <= (int)ActionNotRegistered) => OutOfSync,
        (int)PlayerProfileNameIsEmpty or (int)IllegalBatchMessageCategory => General,
        >= (int)ProcessMessageRequireMessageId and <= (int)ProcessMessageClaimError => OutOfSync,
        _ => General,
    };
}
