using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests;

/// <summary>All records of a player as they are stored, a line each.</summary>
internal static class RecordTexts
{
    public static string Of(PlayerData player) =>
        string.Join('\n', player.DataProxies.Select(entry => $"{entry.Key} {Stored.Write(entry.Value.GetGameData()!)}"));

    /// <summary>The player as another login finds it.</summary>
    public static PlayerData Reload(this PlayerData player)
    {
        Dictionary<string, GameData> records =
            player.DataProxies.ToDictionary(entry => entry.Key, entry => Stored.Copy(entry.Value.GetGameData()!));
        PlayerData again = new(player.GameConfigCollection, new ZOLTPlayerDataFactory());
        again.Load(records, TestWorld.ProfileId, null, null);
        return again;
    }
}
