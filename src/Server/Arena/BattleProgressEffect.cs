using ZOLT.GameAction.Actions.Battle;

namespace ZOLT.Server;

/// <summary>Keeps each player's last battle as told by the client, for whoever has to find out how it went.</summary>
internal sealed class BattleProgressEffect : ActionEffect<BattleProgress>
{
    public const string Schema =
        "CREATE TABLE IF NOT EXISTS battle_diary (profile_id TEXT PRIMARY KEY, time INTEGER NOT NULL, diary TEXT NOT NULL) WITHOUT ROWID;";

    protected override object? Run(ActionTurn turn, BattleProgress action)
    {
        turn.Write("INSERT OR REPLACE INTO battle_diary VALUES ($1, $2, $3)", turn.Player.ProfileId, turn.Time, action.data ?? "");
        return null;
    }
}
