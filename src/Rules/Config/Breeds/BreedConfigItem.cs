using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>A species that sharks can belong to.</summary>
[SerializableDataClass]
public class BreedConfigItemAvailable : SerializableDataBase
{
    /// <summary>Six digits, the first of which is the class: 1 Assassin, 2 Fighter, 3 Tank.</summary>
    [SerializableDataField("breed_id")]
    public string breed_id { get; init; } = "";

    [SerializableDataField("breed_name")]
    public string breed_name { get; init; } = "";

    [SerializableDataField("star")]
    public int star { get; init; }

    /// <summary>Grade within the star.</summary>
    [SerializableDataField("star_quality")]
    public int star_quality { get; init; }

    [SerializableDataField("breeding_weight")]
    public int breeding_weight { get; init; }

    /// <summary>Minutes.</summary>
    [SerializableDataField("breeding_time")]
    public int breeding_time { get; init; }

    [SerializableDataField("breeding_possibility_inc")]
    public int breeding_possibility_inc { get; init; }

    /// <summary>Diamonds for raising the child's chance by ten points.</summary>
    [SerializableDataField("breeding_possibility_cost")]
    public int breeding_possibility_cost { get; init; }

    [SerializableDataField("breeding_cost")]
    public ItemDesc breeding_cost { get; init; } = new();

    [SerializableDataField("world_breeding_cost")]
    public ItemDesc world_breeding_cost { get; init; } = new();

    [SerializableDataField("clan_breeding_cost")]
    public ItemDesc clan_breeding_cost { get; init; } = new();

    /// <summary>The name that event recipes use.</summary>
    [SerializableDataField("breeding_tag")]
    public string? breeding_tag { get; init; }

    [SerializableDataField("family_id")]
    public int family_id { get; init; }

    /// <summary>Model and pictures.</summary>
    [SerializableDataField("mesh_id")]
    public string mesh_id { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("para_tag")]
    public string para_tag { get; init; } = "";

    /// <summary>"Assassin", "Fighter" or "Tank".</summary>
    [SerializableDataField("tag")]
    public string tag { get; init; } = "";

    /// <summary>Item that the species eats.</summary>
    [SerializableDataField("food")]
    public string food { get; init; } = "";

    [SerializableDataField("training_food")]
    public string training_food { get; init; } = "";

    /// <summary>Level from which a shark counts as adult.</summary>
    [SerializableDataField("adult_age")]
    public int adult_age { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("min_size")]
    public int min_size { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("max_size")]
    public int max_size { get; init; }

    /// <summary>"2" is hidden until revealed, "3" is announced.</summary>
    [SerializableDataField("pedia_tag")]
    public string pedia_tag { get; init; } = "";

    /// <summary>0: not unlocked by level.</summary>
    [SerializableDataField("unlock_player_level")]
    public int unlock_player_level { get; init; }

    /// <summary>0: not unlocked by exploration.</summary>
    [SerializableDataField("unlock_exploration_id")]
    public int unlock_exploration_id { get; init; }

    [SerializableDataField("skill")]
    public BreedSkillConfigItem skill { get; init; } = new();

    /// <summary>Shown when a breeding is given up.</summary>
    [SerializableDataField("recycle_revenues")]
    public List<ItemDesc> recycle_revenues { get; init; } = [];

    /// <summary>Given with the first shark of the species.</summary>
    [SerializableDataField("recruit_rewards")]
    public List<ItemDesc> recruit_rewards { get; init; } = [];

    /// <summary>Given instead of a species that is unlocked already; the first is also its selling price.</summary>
    [SerializableDataField("unlock_replace_rewards")]
    public List<ItemDesc> unlock_replace_rewards { get; init; } = [];

    /// <summary>Given when the wheel stops on a parent, by slot.</summary>
    [SerializableDataField("breeding_rewards")]
    public List<ItemDesc> breeding_rewards { get; init; } = [];
}

/// <summary>An ordinary species.</summary>
[SerializableDataClass]
public sealed class BreedConfigItem : BreedConfigItemAvailable
{
    [SerializableDataField("social_point_unlock_required_player_level")]
    public int social_point_unlock_required_player_level { get; init; }

    [SerializableDataField("social_point_unlock_cost")]
    public int social_point_unlock_cost { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("social_point_level_up_level")]
    public int social_point_level_up_level { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("social_point_level_up_cost")]
    public int social_point_level_up_cost { get; init; }

    /// <summary>1 offers to raise a newborn to its highest level for diamonds.</summary>
    [SerializableDataField("hc_level_up_level")]
    public int hc_level_up_level { get; init; }

    [SerializableDataField("hc_level_up_cost")]
    public int hc_level_up_cost { get; init; }

    /// <summary>Above 0, everybody hears of a newborn of this species.</summary>
    [SerializableDataField("broadcast_message_tag")]
    public int broadcast_message_tag { get; init; }
}

/// <summary>A species that only live events give.</summary>
[SerializableDataClass]
public sealed class EventBreedConfigItem : BreedConfigItemAvailable;

/// <summary>A species that is announced and cannot be had yet.</summary>
[SerializableDataClass]
public sealed class BreedComingSoonConfigItem : SerializableDataBase
{
    [SerializableDataField("breed_id")]
    public string breed_id { get; init; } = "";

    [SerializableDataField("family_id")]
    public int family_id { get; init; }

    [SerializableDataField("mesh_id")]
    public string mesh_id { get; init; } = "";

    [SerializableDataField("pedia_tag")]
    public string pedia_tag { get; init; } = "";
}
