using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The boosts granted to a player, by the name of what they boost.</summary>
[SerializableDataClass("BoostDatas")]
public sealed class BoostDatas : GameData
{
    [SerializableDataField("boost_list")]
    public Dictionary<string, BoostList?> boostDict = [];

    public Dictionary<string, BoostList?> BoostDict => boostDict;
}

[SerializableDataClass("BoostList")]
public sealed class BoostList : SerializableDataBase
{
    [SerializableDataField("boost_list")]
    public List<BoostData> boostList = [];
}

/// <summary>One boost, with its value at the time it was granted.</summary>
[SerializableDataClass("BoostData")]
public sealed class BoostData : SerializableDataBase
{
    [SerializableDataField("target_type")]
    public TargetType target_type;

    [SerializableDataField("target_id")]
    public string target_id = "";

    [SerializableDataField("config_id")]
    public string config_id = "";

    [SerializableDataField("value_snapshot")]
    public int value_snapshot;

    [SerializableDataField("end_time")]
    public int end_time;

    public enum TargetType
    {
        PRODUCTIVITY = 0,
        BREEDING_COST = 1,
    }
}
