namespace ZOLT;

/// <summary>What the config loader needs of the device and the packaged game.</summary>
public interface IConfigLoaderHost
{
    /// <summary>The folder of the player's saved files.</summary>
    string SavePath { get; }

    /// <summary>The stored config group; empty when none was ever stored.</summary>
    string ConfigGroup { get; set; }

    /// <summary>The document of all packaged tables, from which the game starts without a server.</summary>
    string ReadPackagedIndex();
}
