using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The skill slots of a species.</summary>
[SerializableDataClass]
public sealed class BreedSkillConfigItem : SerializableDataBase
{
    [SerializableDataField("slots")]
    public List<BreedSkillSlotConfigItem> slots { get; init; } = [];
}

[SerializableDataClass]
public sealed class BreedSkillSlotConfigItem : SerializableDataBase
{
    [SerializableDataField("unlock_level")]
    public int unlock_level { get; init; }

    /// <summary>Level n of the skill at index n − 1.</summary>
    [SerializableDataField("skills")]
    public List<BreedSkillDefinition> skills { get; init; } = [];
}

/// <summary>One level of a skill.</summary>
[SerializableDataClass]
public sealed class BreedSkillDefinition : SerializableDataBase
{
    [SerializableDataField("skill_id")]
    public string skill_id { get; init; } = "";

    /// <summary>Level in the skill power table.</summary>
    [SerializableDataField("skill_power_level")]
    public int skill_power_level { get; init; }

    [SerializableDataField("unlock_level")]
    public int unlock_level { get; init; }
}
