using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The trial team, and which trials the player has seen, started, won and claimed.</summary>
[SerializableDataClass("TrialData")]
public sealed class TrialData : GameData
{
    public const int ConfigMigrationVersionClearAllProgress = 0;

    /// <summary>Shark uids by slot; a slot whose shark was sold holds an empty text.</summary>
    [SerializableDataField("battle_fishes")]
    public List<string> battleFishes = [];

    /// <summary>One entry for each won level: section id, ":" and level id. Entries may repeat.</summary>
    [SerializableDataField("finish_trail_record")]
    public List<string> finishTrailRecord = [];

    [SerializableDataField("claimed_sections")]
    public List<string> claimedSections = [];

    [SerializableDataField("claimed_levels")]
    public List<string> claimedLevels = [];

    [SerializableDataField("started_sections")]
    public List<string> startedSections = [];

    [SerializableDataField("viewed_sections")]
    public List<string> viewedSections = [];

    [SerializableDataField("config_mver")]
    public int ConfigMigrationVersion;
}
