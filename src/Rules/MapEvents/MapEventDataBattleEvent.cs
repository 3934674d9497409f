using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>An event of battles against ever new opponents.</summary>
[SerializableDataClass("MapEventDataBattleEvent")]
public sealed class MapEventDataBattleEvent : MapEventData
{
    [SerializableDataField("win_point")]
    public int winPoint;

    /// <summary>The win point whose reward was claimed last.</summary>
    [SerializableDataField("reward_progress")]
    public int rewardProgress;

    /// <summary>The team lent to the player; cleared after every battle.</summary>
    [SerializableDataField("pick_team")]
    public List<FishData>? pickTeam;

    /// <summary>The team of the next battle.</summary>
    [SerializableDataField("opponent_team")]
    public List<FishData>? opponentTeam;

    [SerializableDataField("current_opponent_deck")]
    public int currentOpponentDeck;

    /// <summary>Decks already beaten; a new team is drawn from the others.</summary>
    [SerializableDataField("opponent_history")]
    public List<int> opponentHistory = [];

    /// <summary>Remaining life by shark uid; no entry is full life, 0 is dead.</summary>
    [SerializableDataField("player_fish_hp")]
    public Dictionary<string, int> playerFishHp = [];

    [SerializableDataField("opponent_fish_hp")]
    public Dictionary<string, int> opponentFishHp = [];

    [SerializableDataField("revive_count")]
    public int reviveCount;

    /// <summary>Areas that the event has moved away from, in order.</summary>
    [SerializableDataField("map_position_history")]
    public List<int> areaHistory = [];

    [SerializableDataField("last_player_team")]
    public List<string>? lastPlayerTeam;

    /// <summary>After n won points the next opponent stands at index n.</summary>
    [SerializableDataField("opponent_list")]
    public List<ArenaPlayer>? opponentList;

    public MapEventDataBattleEvent()
    {
    }

    public MapEventDataBattleEvent(MapEventData other)
        : base(other)
    {
    }
}
