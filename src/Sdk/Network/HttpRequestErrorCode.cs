namespace Dorvane.ClientSDK.Network;

/// <summary>How a request ended.</summary>
public enum HttpRequestErrorCode
{
    NoError = 0,
    ConnectionFailed = 1,

    /// <summary>The server answered with another status than 200.</summary>
    StatusError = 2,

    ReponseCorrupt = 3,
    PrepareError = 4,

    /// <summary>The client was closed before the request's turn came.</summary>
    SystemShutdown = 5,

    UnknownError = 6,
    WriteFileError = 7,

    /// <summary>The connection broke or the time ran out before the whole answer was there.</summary>
    RecvError = 8,
}
