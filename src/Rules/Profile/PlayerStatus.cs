using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The player's level, village and progress.</summary>
[SerializableDataClass("PlayerStatus")]
public sealed class PlayerStatus : GameData
{
    public const int ConfigMigrationVersionUpdateAreaUnlockProgress = 0;

    [SerializableDataField("exp")]
    public PlayerExp exp = new();

    /// <summary>The highest unlocked reef area.</summary>
    [SerializableDataField("unlocked_progress")]
    public int unlockedProgress = 1;

    /// <summary>The village's layout; 0 until the player is set up.</summary>
    [SerializableDataField("mountain_id")]
    public int mountainId;

    /// <summary>One-off marks, values of <see cref="ePlayerFlag"/>, each at most once.</summary>
    [SerializableDataField("flags")]
    public List<int> flags = [];

    /// <summary>Only read in old records; <see cref="PlayerOTAStage"/> has taken its place.</summary>
    [SerializableDataField("is_old_player")]
    public bool isOldPlayer = true;

    /// <summary>The download stages reached: stage n is bit n.</summary>
    [SerializableDataField("player_ota_stage")]
    public int PlayerOTAStage;

    [SerializableDataField("config_mver")]
    public int ConfigMigrationVersion;

    public enum ePlayerFlag
    {
        HasShowEconomyChange = 1,

        /// <summary>The save is of the present scale: a migration would raise its sharks a second time.</summary>
        IsMigrated = 2,
    }
}
