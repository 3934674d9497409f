using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The weekly lucky draw: its days and what it gives.</summary>
[GameConfig("WeeklyLuckyChest")]
public class MondayLuckyDrawConfig : GameConfigBase
{
    [GameConfigItem("settings")]
    protected MondayLuckyDrawSetting settings = new();

    [GameConfigItem("list")]
    protected List<MondayLuckyDrawSettingReward> list = [];

    public MondayLuckyDrawSetting Settings => settings;

    public MondayLuckyDrawSettingReward? GetReward(int playerLevel) =>
        list.Find(row => row.level_min <= playerLevel && playerLevel <= row.level_max);
}

/// <summary>The weekdays of joining and of the draw, from 1 for Monday to 7 for Sunday.</summary>
[SerializableDataClass]
public sealed class MondayLuckyDrawSetting : SerializableDataBase
{
    [SerializableDataField("warm_up_start_day")]
    public int warm_up_start_day { get; init; }

    [SerializableDataField("warm_up_end_day")]
    public int warm_up_end_day { get; init; }

    [SerializableDataField("start_day")]
    public int start_day { get; init; }

    [SerializableDataField("end_day")]
    public int end_day { get; init; }
}

[SerializableDataClass]
public sealed class MondayLuckyDrawSettingReward : SerializableDataBase
{
    [SerializableDataField("level_min")]
    public int level_min { get; init; }

    [SerializableDataField("level_max")]
    public int level_max { get; init; }

    /// <summary>The star of the species that a shark is drawn from.</summary>
    [SerializableDataField("shark_star")]
    public int shark_star { get; init; }

    /// <summary>The chance of a shark, in percent.</summary>
    [SerializableDataField("shark_possibility")]
    public int shark_possibility { get; init; }

    /// <summary>Given when no shark is drawn.</summary>
    [SerializableDataField("item_id")]
    public string item_id { get; init; } = "";
}
