using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>One shark that a player owns.</summary>
[SerializableDataClass("FishData")]
public class FishData : CreatureData
{
    /// <summary>The name the player gave, as Base64 of its UTF-8 text.</summary>
    [SerializableDataField("name_base64")]
    public string? name_base64;

    /// <summary>Ten steps make one level that the player sees.</summary>
    [SerializableDataField("level")]
    public int level;

    /// <summary>Gathered inside the current level.</summary>
    [SerializableDataField("exp")]
    public long exp;

    [SerializableDataField("is_new")]
    public bool isNew;

    /// <summary>One entry for each skill slot.</summary>
    [SerializableDataField("skill_level_list")]
    public List<int> skillLevel = [];

    /// <summary>0 is the breed's plain look.</summary>
    [SerializableDataField("skin")]
    public int skin;

    /// <summary>What keeps a shark busy.</summary>
    public enum Activity
    {
        NONE = 0,
        SWIM = 1,
        BATTLE = 2,
        TRAIN = 3,
        BREED = 4,
        LEND = 5,
        MAP_EVENT = 6,
    }
}
