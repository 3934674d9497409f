namespace ZOLT;

// The fields bear the keys of the backend's JSON.

public sealed class clusterJson : IVarnixJsonResponse
{
    /// <summary>Names of hosts.</summary>
    public string[]? clusters;
}

public sealed class sessionJson : IVarnixJsonResponse
{
    public string? game_session_id;
    public string? cluster;
}

/// <summary>Names the session in which something was done.</summary>
public sealed class CreateBucketJson : IVarnixJsonResponse
{
    public string? game_session_id;
}

public sealed class ListBucketJson : IVarnixJsonResponse
{
    public string? id, rights, type;
}

public sealed class SessionInfoJson : IVarnixJsonResponse
{
    public string? status, cluster, owner, product, portal, created, expiration, matchmacking, game_session_id;
    public string[]? allowed, joined, banned;
}

/// <summary>One entry of a log.</summary>
public sealed class GetDataFromBucket : IVarnixJsonResponse
{
    /// <summary>Its index in the bucket.</summary>
    public int id;
    public string? last_modified, last_fed_id, cas, fed_id, date;
    public DataFromBucket? data;
}

/// <summary>What a writer has stored in an entry.</summary>
public sealed class DataFromBucket
{
    public int id;
    public string? message, from, fromName;
}

public sealed class DeviceRegisterJsonRoot : IVarnixJsonResponse
{
    public DeviceRegisterJsonDevice? device;
}

public sealed class DeviceRegisterJsonDevice : IVarnixJsonResponse
{
    public string? federated_id, orbekmobi_access_token;
}

public sealed class MailboxGetJson
{
    public string? message_id;
}

public sealed class MailboxReadJson
{
    public string? from_fedid, from_source, title, message;
}
