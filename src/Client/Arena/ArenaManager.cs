using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.DTO.MatchMaking;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;

namespace ZOLT;

/// <summary>The player's way into every battle of the arena and the globe.</summary>
[ManagerKey(ManagerName.Arena)]
public sealed class ArenaManager : Manager
{
    /// <summary>Seconds that a search waits for the server to confirm what came before it.</summary>
    private const float Patience = 20;

    /// <summary>Team changes that the server has not confirmed.</summary>
    private int pendingTeamChanges;

    /// <summary>Whether an opponent was skipped and the server has not confirmed it.</summary>
    private bool isSkipPending;

    /// <summary>Where the globe turns when it is shown next.</summary>
    public ArenaWorldFocusData? BufferedFocusData { get; set; }

    /// <summary>The map event whose battle the player has just won, until its panel has shown it.</summary>
    public string? BattleEventWinFlag { get; set; }

    /// <summary>"win" or "lose" for the last arena battle, until the arena has shown it; null afterwards.</summary>
    public string? LastBattleResult { get; set; }

    /// <summary>The player's standing before the last battle.</summary>
    public ProgressSnapshot? PreBattleSnapshot { get; private set; }

    /// <summary>A boss's life as the player last saw it on the globe: the next visit shows the damage done in between.</summary>
    public LastEventSnapShot? LastBossSeen { get; set; }

    /// <summary>The arena team by slot; null in a free one.</summary>
    public List<FishData?> BattleFishes => DataManager.Arena!.BattleFishes.ConvertAll(DataManager.Fishes!.Get);

    public override void Restart()
    {
        // The way to the globe, if the player was on it, would lead him out of the new village.
        StopRoutines();
        BufferedFocusData = null;
        BattleEventWinFlag = null;
        LastBattleResult = null;
        PreBattleSnapshot = null;
        LastBossSeen = null;
        pendingTeamChanges = 0;
        isSkipPending = false;
    }

    /// <summary>A player who left the game in the middle of a battle has lost it.</summary>
    public override void RestoreOnRelogin() => FinishLastBattleSession(0);

    public void CreateSnapshot() => PreBattleSnapshot = new ProgressSnapshot(DataManager.Arena!, TimeUtil.ServerTime);

    public void DiscardSnapshot() => PreBattleSnapshot = null;

    /// <summary>The player looks at the arena: what waits for that begins.</summary>
    public void JoinArena() => GameActionManager.TryRunAction(new JoinArena());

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

        if (GameActionManager.TryRunAction(
            new SetArenaTeam { fishes = team, isAutoSet = isAutoSet },
            _ => pendingTeamChanges = Math.Max(0, pendingTeamChanges - 1)))
        {
            pendingTeamChanges++;
            facade.SendMessageCommand(NotiConst.PLAYER_SHARK_CHANGED);
        }
    }

    /// <summary>Pays for another opponent, whom the next search finds.</summary>
    /// <returns>Whether the action has run.</returns>
    public bool TrySkipOpponent(SkipOpponent action) =>
        isSkipPending = GameActionManager.TryRunAction(action, _ => isSkipPending = false);

    /// <summary>Finds an opponent for a duel, through the server.</summary>
    /// <param name="callback">Gets the action that starts the duel, or null when there is no opponent.</param>
    public void MatchNormal(Action<StartBattle?> callback) => StartRoutine(WaitAndMatch(callback));

    /// <summary>Finds the opponents of an endless battle, from the first to the last; null when there are none.</summary>
    public void MatchEndlessMode(string eventId, Action<List<ArenaPlayer>?> callback) =>
        GameActionManager.JoinMatchmaking(BattleGame.BattleMode.ENDLESS_BATTLE_EVENT, eventId, answer =>
            callback(ArenaMatchmaking.MatchOf(answer) is { } match ? ArenaMatchmaking.ReadOpponents(match) : null));

    /// <summary>Starts a duel of the arena.</summary>
    /// <param name="action">What <see cref="MatchNormal"/> gave.</param>
    /// <returns>False when it could not begin; nothing has changed then.</returns>
    public bool StartBattle(StartBattle action) => StartDuel(action, ArenaBattles.MakeDuelRule());

    /// <summary>Starts a duel of the arena team against an opponent whom a developer has asked for.</summary>
    public bool CheatMatch(ArenaStateInfoDTO matchState) => ArenaMatchmaking.ReadDuel(matchState, BattleFishes) is { } action && StartBattle(action);

    /// <summary>Starts a duel against an opponent of the game's own, for players of the lowest tiers.</summary>
    /// <returns>False when the player has too few sharks.</returns>
    public bool StartLocalMatchMakingBattle()
    {
        int tier = DataManager.Arena!.Tier;
        int needed = ArenaLocalMatchMaking.GetCurrentTierMemberCount(tier);
        if (BattleFishes.OfType<FishData>().Count() < needed)
        {
            List<FishData> adults = DataManager.Fishes!.GetAdults();
            if (adults.Count < needed)
            {
                Engine.Log.Error("Invalid Arena Matchmaking : Not Enough Sharks.");
                return false;
            }

            DoSetArenaTeamAction([.. adults.Take(needed).Select(shark => shark.Id)], isAutoSet: true);
        }

        StartBattle action = ArenaLocalMatchMaking.GetLocalStartBattle(tier, BattleFishes, out ArenaLocalMatchMakingTierConfigTeam match);
        return StartDuel(action, ArenaBattles.MakeLocalRule(tier, match));
    }

    /// <summary>Starts a battle of a map event.</summary>
    /// <param name="e">The event.</param>
    /// <param name="playerTeam">The player's sharks, or those that the event has lent.</param>
    /// <param name="opponentTeam">Those that the event has drawn.</param>
    /// <param name="opponentRawData">Who leads them; null for nobody in particular.</param>
    /// <param name="playerTeamLife">Life by place; null for sharks without wounds.</param>
    /// <param name="opponentTeamLife">The same for the opponents.</param>
    /// <returns>False when it could not begin, as when the event has gone meanwhile.</returns>
    public bool StartBattleEvent(
        MapEventInstanceBattleEvent e,
        List<FishData> playerTeam,
        List<FishData> opponentTeam,
        ArenaPlayer? opponentRawData,
        List<int>? playerTeamLife,
        List<int>? opponentTeamLife)
    {
        ArenaPlayer player = ArenaBattles.MakePlayer(playerTeam);
        ArenaPlayer opponent = ArenaBattles.MakeEventOpponent(opponentTeam, opponentRawData);
        StartBattle action = new()
        {
            mode = e.SubMode == MapEventConfigBattleEvent.eSubMode.ENDLESS
                ? BattleGame.BattleMode.ENDLESS_BATTLE_EVENT
                : BattleGame.BattleMode.BATTLE_EVENT,
            eventInstanceId = e.InstanceId,
            player = player,
            opponent = opponent,
        };
        return MapEventActionHelper.CheckEventExist(e.InstanceId) && ArenaBattles.Start(this, action, game =>
            new ArenaMatch(game, new BattleMatch.Rule { battleFieldId = e.Point!.AreaId }, player, opponent)
            {
                PlayerTeamLife = playerTeamLife,
                OpponentTeamLife = opponentTeamLife,
            });
    }

    /// <summary>Starts a fight with the present boss of an event, who keeps its wounds.</summary>
    /// <returns>False when it could not begin, as when the day's fights are used up.</returns>
    public bool StartBossFightEvent(MapEventInstanceBossFightEvent e, List<FishData> playerTeam)
    {
        if (!MapEventActionHelper.CheckEventExist(e.InstanceId) || !e.CanStartBattle(TimeUtil.ServerTime))
        {
            return false;
        }

        BossConfigElement row = e.CurrentBossConfig;
        BossBreed breed = DataManager.Breeds.Get<BossBreed>(row.breed);
        ArenaPlayer player = ArenaBattles.MakePlayer(playerTeam);
        ArenaBoss boss = new(breed, row.level, [1, 1, 1]);
        StartBattle action = new()
        {
            mode = BattleGame.BattleMode.BOSS_FIGHT,
            eventInstanceId = e.InstanceId,
            player = player,
            opponent = boss,
        };
        return ArenaBattles.Start(this, action, game =>
            new ArenaMatch(game, new BattleMatch.Rule { battleFieldId = e.Point!.AreaId }, player, boss)
            {
                GameplayModel = BattleService.eGameplayMode.RAID,
                OpponentTeamLife = [e.Data.bossHp >= 0 ? e.Data.bossHp : breed.ComputeLife(row.level)],
                PlayerAddionalSkills = ArenaBattles.GetRecommendedSkills(playerTeam),
            });
    }

    /// <summary>Tells what the player chose on the arena's map.</summary>
    /// <param name="id">0 leaves for the village, 1 looks for a battle, 2 changes the team.</param>
    public static void AddButtonTracking(int id)
    {
        ArenaProxy arena = DataManager.Arena!;
        long now = TimeUtil.ServerTime;
        bool isWaiting = arena.GetArenaChestState(now) == ArenaProxy.ChestState.Waiting;
        ClientTracker.Send(new ClientTracker_BATTLE_MATCHMAKING_CLICK
        {
            outcome = id.ToString(),
            arena_level = arena.Tier,
            battle_score = arena.CurrentScore,
            trophy_amount = isWaiting ? 0 : arena.ChestClaimProgress,
            cooldown_time = isWaiting ? arena.GetChestWaitTime(now) : 0,
        });
    }

    /// <summary>Loses a battle that was begun, or for which an opponent was found, and then left.</summary>
    public void FinishLastBattleSession(float battleDuration)
    {
        BattleStatusProxy status = DataManager.BattleStatus!;
        if (status.LastBattleGame is not null || status.MatchMakingState != BattleMatchMakingStatus.eState.IDLE)
        {
            GameActionManager.TryRunAction(new FinishBattle
            {
                battleSession = status.LastBattleGame?.BattleSession,
                loseRoundCount = ArenaProxy.GroutMemberCount,
                battleDuration = battleDuration,
                isRetreat = true,
            });
        }
    }

    private bool StartDuel(StartBattle action, BattleMatch.Rule rule) =>
        ArenaBattles.Start(this, action, game => new ArenaMatch(game, rule, (ArenaPlayer)action.player!, action.opponent!));

    /// <remarks>The server goes by the team and the skips that it knows, so those that are on their way go first.</remarks>
    private IEnumerator<Wait?> WaitAndMatch(Action<StartBattle?> callback)
    {
        // Whoever leaves now has no opponent any more to lose against.
        SetMatchMakingState(BattleMatchMakingStatus.eState.IDLE);
        for (float waited = 0; IsPendingSetArenaTeam() || isSkipPending; waited += Engine.Time.RealFrameTime)
        {
            if (waited > Patience)
            {
                callback(null);
                yield break;
            }

            yield return null;
        }

        GameActionManager.JoinMatchmaking(BattleGame.BattleMode.NORMAL, null, answer =>
        {
            StartBattle? action = ArenaMatchmaking.MatchOf(answer) is { } match ? ArenaMatchmaking.ReadDuel(match, BattleFishes) : null;
            if (action is not null)
            {
                SetMatchMakingState(BattleMatchMakingStatus.eState.OPPONENT_FOUND);
            }

            callback(action);
        });
    }

    private void SetMatchMakingState(BattleMatchMakingStatus.eState state) =>
        GameActionManager.TryRunAction(new SetBattleMatchMakingState { state = state });
}
