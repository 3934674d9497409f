using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;

namespace ZOLT;

/// <summary>The player's way into every battle of the arena and the globe.</summary>
[ManagerKey(ManagerName.Arena)]
public sealed class ArenaManager : Manager
{
    /// <summary>Team changes that the server has not confirmed.</summary>
    private int pendingTeamChanges;

    /// <summary>Where the globe turns when it is shown next.</summary>
    public ArenaWorldFocusData? BufferedFocusData { get; set; }

    /// <summary>The map event whose battle the player has just won, until its panel has shown it.</summary>
    public string? BattleEventWinFlag { get; set; }

    /// <summary>How the last arena battle ended, until the arena has shown it; null afterwards.</summary>
    public bool? LastBattleResult { get; set; }

    /// <summary>The player's standing before the last battle.</summary>
    public ArenaProgressSnapshot? PreBattleSnapshot { get; private set; }

    /// <summary>The arena team by slot; null in a free one.</summary>
    public List<FishData?> BattleFishes => DataManager.Arena!.BattleFishes.ConvertAll(DataManager.Fishes!.Get);

    public override void Restart()
    {
        BufferedFocusData = null;
        BattleEventWinFlag = null;
        LastBattleResult = null;
        PreBattleSnapshot = null;
        pendingTeamChanges = 0;
    }

    /// <summary>Who left the game in the middle of a battle has lost it.</summary>
    public override void RestoreOnRelogin() => FinishLastBattleSession(0);

    public void CreateSnapshot() => PreBattleSnapshot = new ArenaProgressSnapshot(DataManager.Arena!, TimeUtil.ServerTime);

    public void DiscardSnapshot() => PreBattleSnapshot = null;

    /// <summary>The player looks at the arena: what waits for that begins.</summary>
    public void JoinArena() => GameActionManager!.TryRunAction(new JoinArena());

    public bool IsPendingSetArenaTeam() => pendingTeamChanges > 0;

    /// <summary>Sets the team by slot. A shark that stands there twice makes room for another one.</summary>
    public void DoSetArenaTeamAction(List<string> fishes, bool isAutoSet)
    {
        List<string> team = SharkTeam.WithoutDuplicates(DataManager.PlayerData!, fishes);
        if (team.SequenceEqual(DataManager.Arena!.BattleFishes))
        {
            Engine.Log.Info("Arena set team not changed.");
            return;
        }

        if (GameActionManager!.TryRunAction(
            new SetArenaTeam { fishes = team, isAutoSet = isAutoSet },
            _ => pendingTeamChanges = Math.Max(0, pendingTeamChanges - 1)))
        {
            pendingTeamChanges++;
            facade.SendMessageCommand("PlayerSharkChanged");
        }
    }

    /// <summary>Finds an opponent for a duel, through the server.</summary>
    /// <param name="callback">Gets the action that starts the duel, or null when there is no opponent.</param>
    public void MatchNormal(Action<StartBattle?> callback) => StartRoutine(WaitAndMatch(callback));

    /// <summary>Finds the opponents of an endless battle, from the first to the last; null when there are none.</summary>
    public void MatchEndlessMode(string eventId, Action<List<ArenaPlayer>?> callback) =>
        GameActionManager!.JoinMatchmaking(BattleGame.BattleMode.ENDLESS_BATTLE_EVENT, eventId, answer =>
            callback(ArenaMatchmaking.ReadOpponents(answer)));

    /// <summary>Loses a battle that was begun, or for which an opponent was found, and then left.</summary>
    public void FinishLastBattleSession(float battleDuration)
    {
        BattleStatusProxy status = DataManager.BattleStatus!;
        if (status.LastBattleGame is not null || status.MatchMakingState != BattleMatchMakingStatus.eState.IDLE)
        {
            GameActionManager!.TryRunAction(new FinishBattle
            {
                battleSession = status.LastBattleGame?.BattleSession,
                loseRoundCount = ArenaProxy.GroutMemberCount,
                battleDuration = battleDuration,
                isRetreat = true,
            });
        }
    }

    /// <remarks>The server takes the team that it knows, so a change that is on its way goes first.</remarks>
    private IEnumerator<Wait?> WaitAndMatch(Action<StartBattle?> callback)
    {
        yield return Wait.Until(() => !IsPendingSetArenaTeam());
        SetMatchMakingState(BattleMatchMakingStatus.eState.IDLE);
        GameActionManager!.JoinMatchmaking(BattleGame.BattleMode.NORMAL, null, answer =>
        {
            ArenaPlayer? opponent = ArenaMatchmaking.ReadOpponents(answer)?.FirstOrDefault();
            if (opponent is null)
            {
                callback(null);
                return;
            }

            SetMatchMakingState(BattleMatchMakingStatus.eState.OPPONENT_FOUND);
            callback(new StartBattle
            {
                mode = BattleGame.BattleMode.NORMAL,
                player = ArenaMatchmaking.MakePlayer(BattleFishes),
                opponent = opponent,
            });
        });
    }

    private void SetMatchMakingState(BattleMatchMakingStatus.eState state) =>
        GameActionManager!.TryRunAction(new SetBattleMatchMakingState { state = state });
}
