using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Essential.Accounts;

/// <summary>The kind of device that a player logs in from.</summary>
public enum DevicePlatform
{
    None = 0,
    Any = 1,
    Agent = 2,
    Windows = 3,
    Mac = 4,
    Apple = 5,
    GooglePlay = 6,
    WeChat = 7,
    Custom001 = 8,

    /// <summary>Counts the platforms; never one itself.</summary>
    Max = 9,
}

/// <summary>An outside account that a profile can be bound to.</summary>
public enum AccountServicePlatform
{
    AppleGameCenter = 0,
    [SerializedName]
    Apple = 0,
    GooglePlayGame = 1,
    [SerializedName]
    GooglePlay = 1,
    Facebook = 2,
    WeChat = 3,
    Weibo = 4,
}

/// <summary>How an attempt to bind a profile ended.</summary>
public enum PlatformBindResult
{
    ESuccess = 0,
    EFailed = 1,
    EAlreadyBoundSameToken = 2,
    EAlreadyBoundAnotherToken = 3,
}
