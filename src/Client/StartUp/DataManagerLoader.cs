using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Tessel;
using Dorvane.ClientSDK;
using Vantor;

namespace ZOLT;

/// <summary>Reads a player out of record files, one for each kind of record, for a game without a server.</summary>
internal sealed class DataManagerLoader(GameEngine engine) : IRemoteServiceOfflinePlayerLoader
{
    /// <summary>A kind of record without a file stays as a new player has it.</summary>
    public void LoadOfflinePlayerData(PlayerData playerData, string profileId, IRandom random, TesselClient tessel)
    {
        string?[] records = new string?[(int)Enum.GetValues<GameDataType>().Max() + 1];
        foreach (GameDataType type in Enum.GetValues<GameDataType>())
        {
            records[(int)type] = Read(type);
        }

        playerData.LoadFromOfflineJsons(records, profileId, random, tessel);
    }

    private string? Read(GameDataType type)
    {
        string file = Path.Combine(engine.Platform.Directories.Persistent, "SavedData", $"{type}.json");
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }
}
