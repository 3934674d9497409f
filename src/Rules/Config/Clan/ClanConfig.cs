/*
 * Wraps a single settings object and exposes its values through getters, so callers never handle
 * ClanConfigElement itself.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The rules of clans.</summary>
[GameConfig("Clan")]
public class ClanConfig : GameConfigBase
{
    /// <summary>
    /// Starts as an empty element, so before it is filled the numbers are 0 and the cost list is
    /// empty.
    /// </summary>
    [GameConfigItem("config")]
    protected ClanConfigElement config = new();

    public int GetMaxMember() => config.max_member;

    public int GetJoinApproveTimeout() => config.join_approve_timeout;

    /// <summary>
    /// Hands out the stored list itself, which callers must not change.
    /// </summary>
    public List<ItemDesc> GetCreateCost() => config.create_costs;
}

[SerializableDataClass]
public sealed class ClanConfigElement : SerializableDataBase
{
    [SerializableDataField("max_member")]
    public int max_member { get; init; }

    /// <summary>Seconds.</summary>
    [SerializableDataField("join_approve_timeout")]
    public int join_approve_timeout { get; init; }

    [SerializableDataField("create_costs")]
    public List<ItemDesc> create_costs { get; init; } = [];
}
