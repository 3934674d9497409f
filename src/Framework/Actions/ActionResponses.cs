using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Actions;

/// <summary>The answer to one action.</summary>
[SerializableDataClass("BaseActionResponse")]
public class BaseActionResponse : SerializableDataBase
{
    /// <summary>0 for success; other numbers fail this action only.</summary>
    [SerializableDataField("error_code")]
    public int ErrorCode { get; set; }

    [SerializableDataField("error_message")]
    public string? ErrorMessage { get; set; } = "";

    /// <summary>Any record, or null.</summary>
    [SerializableDataField("result")]
    public object? Result { get; set; }
}

/// <summary>The answer to one action, with news that ride along.</summary>
[SerializableDataClass("ActionResponse")]
public sealed class ActionResponse : BaseActionResponse
{
    [SerializableDataField("hitchhiker")]
    public ActionResponseHitchhiker? Hitchhiker { get; set; }

    /// <summary>A set of <see cref="PlayerNotificationFlags"/>.</summary>
    [SerializableDataField("notification_flags")]
    public long NotificationFlags { get; set; }
}

/// <summary>Room for whatever a server wants to attach; a client reads nothing of it.</summary>
[SerializableDataClass("ActionResponseHitchhiker")]
public sealed class ActionResponseHitchhiker : SerializableDataBase;

/// <summary>One answer for each action of a batch, in the batch's order.</summary>
[SerializableDataClass("GameActionResponseContainer")]
public sealed class GameActionResponseContainer : SerializableDataBase
{
    [SerializableDataField("responses")]
    public List<ActionResponse> Responses { get; set; } = [];
}

/// <summary>The answer to a login or to a batch.</summary>
[SerializableDataClass("RunActionResponseDTO")]
public sealed class RunActionResponseDTO : SerializableDataBase
{
    /// <summary>0 for success; other numbers fail the whole request.</summary>
    [SerializableDataField("error_code")]
    public int ErrorCode { get; set; }

    [SerializableDataField("error_message")]
    public string? ErrorMessage { get; set; }

    [SerializableDataField("data")]
    public GameActionResponseContainer? Data { get; set; } = new();
}

/// <summary>What has changed on the server since the last answer.</summary>
[Flags]
public enum PlayerNotificationFlags : long
{
    None = 0,
    NewPlayerMessage = 1,
    NewBroadCastMessage = 2,
    NewGameConfiguration = 4,
    NewLiveEventConfig = 8,
    NewTag = 16,
    NewShopData = 32,
    NewClubMessage = 4096,
}
