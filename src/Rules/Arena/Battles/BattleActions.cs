using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Battle;

/// <summary>Opens a battle. One that was left open is forgotten.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class StartBattle : ReplayAction
{
    [ActionParameter("mode")]
    public BattleGame.BattleMode mode;

    /// <summary>The map event that the battle belongs to; none in the arena.</summary>
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;

    [ActionParameter("player")]
    public ArenaParticipable? player;

    [ActionParameter("opponent")]
    public ArenaParticipable? opponent;

    [ActionParameter("player_team_power_dynamic")]
    public int playerTeamPowerDynamic;

    [ActionParameter("player_team_power")]
    public int playerTeamPower;

    [ActionParameter("opponent_team_power")]
    public int opponentTeamPower;
}

/// <summary>Closes a battle and pays it.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class FinishBattle : ReplayAction
{
    [ActionParameter("battle_session")]
    public string? battleSession;

    [ActionParameter("win_round")]
    public int winRoundCount;

    [ActionParameter("lose_round")]
    public int loseRoundCount;

    /// <summary>Seconds.</summary>
    [ActionParameter("battle_duration")]
    public float battleDuration;

    [ActionParameter("is_retreat")]
    public bool isRetreat;

    /// <summary>How many of each bubble, by id.</summary>
    [ActionParameter("bubbles")]
    public Dictionary<string, int> collectedBubbles = [];

    /// <summary>Life left by place in the team.</summary>
    [ActionParameter("battle_end_opponent_life")]
    public List<int>? battleEndOpponentLife;

    [ActionParameter("battle_end_player_life")]
    public List<int>? battleEndPlayerLife;

    [ActionParameter("battle_log")]
    public string? battleLog;
}

/// <summary>Pays for refusing an opponent.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SkipOpponent : ReplayAction
{
    [ActionParameter("player_team_power")]
    public int playerTeamPower;

    [ActionParameter("opponent_team_power")]
    public int opponentTeamPower;

    [ActionParameter("battle_score")]
    public int Score;

    [ActionParameter("battle_score_opponent")]
    public int ScoreOpponent;

    /// <summary>What the opponent's species are called, by place in the team.</summary>
    [ActionParameter("opponent_breeds")]
    public List<string> opponentBreeds = [];

    /// <summary>1 for a real player.</summary>
    [ActionParameter("is_player")]
    public int isPlayer;

    /// <summary>1 when the player's first shark has the better class, -1 when the opponent's has.</summary>
    [ActionParameter("first_breed_restrain")]
    public int firstBreedRestrain;
}

/// <summary>Notes whether an opponent has been found.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SetBattleMatchMakingState : ReplayAction
{
    [ActionParameter("state")]
    public BattleMatchMakingStatus.eState state;
}
