using Dorvane.BaseGame.SerializableData;

namespace ZOLT.DTO.MatchMaking;

/// <summary>The participants of a match: the player who has asked, and the opponents.</summary>
[SerializableDataClass("ArenaStateInfoDTO")]
public sealed class ArenaStateInfoDTO : SerializableDataBase
{
    [SerializableDataField("participants")]
    public List<ArenaPlayer> participants = [];
}
