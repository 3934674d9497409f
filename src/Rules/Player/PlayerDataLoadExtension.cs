using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

public static class PlayerDataLoadExtension
{
    /// <summary>Loads a player out of one JSON text for each record.</summary>
    /// <param name="jsons">By <see cref="GameDataType"/>; a null text leaves the record as it is in a new player.</param>
    /// <exception cref="InvalidPlayerDataProxyTypeException">A text stands where no record belongs; nothing was loaded.</exception>
    public static void LoadFromOfflineJsons(
        this PlayerData playerData, string?[] jsons, string profileId, IRandom random, TesselClient? tesselClient)
    {
        PlayerDataFactory factory = PlayerDataFactory.Instance
            ?? throw new InvalidOperationException("PlayerDataFactory.SetInstance must run before a player is loaded");
        Dictionary<string, GameData> records = [];
        for (int type = 0; type < jsons.Length; type++)
        {
            if (jsons[type] is not { } json)
            {
                continue;
            }

            string key = ((GameDataType)type).ToString();
            Type recordClass = factory.CreateProxy(key).GetGameData()!.GetType();
            if (SerializableDataLibrary.Instance.SerializeFromJsonString(json, recordClass, out SerializableDataBase? record))
            {
                records.Add(key, (GameData)record!);
            }
        }

        playerData.Load(records, profileId, random, tesselClient);
    }
}
