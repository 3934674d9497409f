using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.World;

/// <summary>All records of one player by key, as a login answer carries them.</summary>
[SerializableDataClass("PlayerProfileDTO")]
public sealed class PlayerProfileDTO : SerializableDataBase
{
    [SerializableDataField("game_data")]
    public Dictionary<string, GameData> gameDataList = [];
}
