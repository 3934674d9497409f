/*
 * Plays a player's map events by building actions and handing them to the run delegate. Tick lets
 * events refresh, expire and begin, while Act takes the next step in one event and picks the
 * method by the event's type. The steps read the player's records to decide what is possible, and
 * a battle is started and at once reported as won. Actions pass through Run, which also counts
 * them in Ran.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.MapEvent;
using ZOLT.GameAction.MapEvent.BattleEvent;
using ZOLT.GameAction.MapEvent.BossFightEvent;

namespace ZOLT.Rules.Tests.MapEvents;

/// <summary>Does and wins everything that the globe offers a player.</summary>
/// <param name="player">The player's records.</param>
/// <param name="run">Asks an action's check, runs the action and gives back its handler's result.</param>
/// <param name="now">The time in server seconds.</param>
internal sealed class GlobePlayer(Func<PlayerData> player, Func<ReplayAction, object?> run, Func<long> now)
{
    /// <summary>How many actions have run, by name.</summary>
    public SortedDictionary<string, int> Ran { get; } = [];

    /// <summary>
    /// Asked for on each use rather than kept, so the next step sees the current records even if
    /// the caller has replaced the object.
    /// </summary>
    private PlayerData Player => player();

    private long Now => now();

    /// <summary>
    /// Built anew on each use; it holds fewer than GroutMemberCount sharks when the player owns
    /// fewer.
    /// </summary>
    private List<FishData> OwnTeam => [.. Player.GetFishes().GetAll().Take(ArenaProxy.GroutMemberCount)];

    public object? Run(ReplayAction action)
    {
        // Counted before it runs, so an action that throws is counted too.
        Ran[action.GetType().Name] = Ran.GetValueOrDefault(action.GetType().Name) + 1;
        return run(action);
    }

    /// <summary>Does the next thing in an event; false when there is nothing to do but wait.</summary>
    public bool Act(MapEventInstance mapEvent) => mapEvent switch
    {
        MapEventInstanceIdleEvent idle => ActIdle(idle),
        MapEventInstanceBattleEvent battles => ActBattles(battles),
        MapEventInstanceBossFightEvent bosses => ActBosses(bosses),
        _ => throw new InvalidOperationException($"{mapEvent}"),
    };

    private bool ActIdle(MapEventInstanceIdleEvent idle)
    {
        // Once joined there is nothing to do until the time is up; only then does the story go on.
        if (idle.IsJoined())
        {
            return idle.IsCompleted(Now) && Continue(idle);
        }

        // Sends the strongest sharks, as many as the event asks for. If the player owns fewer, the
        // list is simply shorter.
        List<string> sent =
        [
            .. Player.GetFishes().GetAll().OrderByDescending(FishDataHelper.ComputeMatchmakingPower)
                .Take(idle.SharkCountCondition()).Select(shark => shark.Id),
        ];
        Run(new StartMapIdleEvent { eventInstanceId = idle.InstanceId, data = new() { fishIds = sent } });
        return true;
    }

    private bool ActBattles(MapEventInstanceBattleEvent battles)
    {
        string id = battles.InstanceId;
        // Claiming comes before the completion check, because continuing the story would take the
        // event away with its reward still waiting.
        if (battles.CanClaim(Now))
        {
            // A selectable pack needs a choice, so the first sub-items are taken up to its select
            // count: with a count of 2, the first two. Only the first such pack is looked at;
            // without one the choice stays null.
            List<string>? choice = battles.GetRewardsInPoint(battles.WinPoint)!
                .Select(reward => Player.GameConfigCollection.GetItemFactory().SpawnItem(reward)).OfType<SelectablePackItem>()
                .FirstOrDefault() is { } pack
                ? [.. pack.GetSubItems().Take(pack.GetSelectCount()).Select(item => item.ItemId)]
                : null;
            Run(new ClaimReward { eventInstanceId = id, selectRewardList = choice });
            return true;
        }

        if (battles.IsCompleted(Now))
        {
            return Continue(battles);
        }

        if (battles.SubMode == MapEventConfigBattleEvent.eSubMode.ENDLESS)
        {
            // Moving is optional and does not use up the step: the fight follows either way, with
            // the player's own sharks on both sides.
            if (MoveEndlessEventActionHelper.CanMove(battles, Now))
            {
                Run(new MoveEndlessEvent { eventInstanceId = id });
            }

            Fight(battles, BattleGame.BattleMode.ENDLESS_BATTLE_EVENT, OwnTeam, Side("rival", OwnTeam));
            return true;
        }

        List<FishData?> lent = (List<FishData?>)Run(new GeneratePlayerTeam { eventInstanceId = id })!;
        // A null place is to be filled by the player's own shark at the same index: null, X, null
        // becomes own 0, X, own 2. Take keeps the index within the player's team.
        List<FishData> team = [.. lent.Take(OwnTeam.Count).Select((shark, place) => shark ?? OwnTeam[place])];
        // The opponents are generated against the finished team, so the empty places have to be
        // filled first.
        List<FishData> opponents =
            (List<FishData>)Run(new GenerateOpponentTeam { eventInstanceId = id, playerTeam = team })!;
        Fight(battles, BattleGame.BattleMode.BATTLE_EVENT, team, Side("rival", opponents));
        return true;
    }

    private bool ActBosses(MapEventInstanceBossFightEvent bosses)
    {
        if (bosses.CanClaim(Now))
        {
            Run(new ClaimProgressionReward { eventInstanceId = bosses.InstanceId });
            return true;
        }

        if (!bosses.CanStartBattle(Now))
        {
            return false;
        }

        if (MoveBossFightEventActionHelper.CanMove(bosses))
        {
            Run(new MoveBossFightEvent { eventInstanceId = bosses.InstanceId });
        }

        // Read after the possible move, so that the fight is against the boss that is current by
        // then.
        BossConfigElement row = bosses.CurrentBossConfig;
        BossBreed boss = Player.GameConfigCollection.GetBreedRepository().Get<BossBreed>(row.breed);
        BossTournamentConfig rules = Player.GameConfigCollection.GetBossTournamentConfig();
        // Banned breeds are dropped before Take; the other way round they would use up places and
        // leave the team short.
        List<FishData> allowed = [.. Player.GetFishes().GetAll().Where(shark => !rules.IsBanned(shark.BreedId)).Take(ArenaProxy.GroutMemberCount)];
        Fight(bosses, BattleGame.BattleMode.BOSS_FIGHT, allowed, new ArenaBoss(boss, row.level, [1, 1, 1]));
        return true;
    }

    private void Fight(MapEventInstance mapEvent, BattleGame.BattleMode mode, List<FishData> team, ArenaParticipable opponent)
    {
        // The handler's result is the game, whose session tells FinishBattle which battle is
        // meant.
        BattleGame game = (BattleGame)Run(new StartBattle
        {
            mode = mode,
            eventInstanceId = mapEvent.InstanceId,
            player = Side(Player.ProfileId!, team),
            opponent = opponent,
        })!;
        // Reports a clear win: the opponent's three lives are at 0 and the player's at 9.
        Run(new FinishBattle
        {
            battleSession = game.BattleSession,
            winRoundCount = 3,
            battleEndOpponentLife = [0, 0, 0],
            battleEndPlayerLife = [9, 9, 9],
        });
    }

    /// <summary>What happens by itself each second.</summary>
    public void Tick(LiveEventCollection liveEvents, string? timeZone)
    {
        MapEventProxy events = Player.GetMapEvent();
        Run(new RefreshMapEvent());
        // The copy is needed because the actions in the loop can add or remove events, which would
        // break a running enumeration.
        foreach (MapEventInstance running in events.GetAll().ToArray())
        {
            // Other stories move on when they expire, while a live event's story ends once that
            // event is no longer active. An idle event already joined is spared, so the sharks
            // sent out can finish.
            if (!running.IsLiveStory() && running.Expired(Now))
            {
                Run(new ContinueStoryLine { eventInstanceId = running.InstanceId });
            }
            else if (running.IsLiveEventStory()
                && !(running is MapEventInstanceIdleEvent && running.IsJoined())
                && !LiveMapEventHelper.IsMapEventInstanceActive(liveEvents, running, timeZone, Now))
            {
                Run(new ExpireLiveStory { eventInstanceId = running.InstanceId });
            }
        }

        foreach (LiveEventItem liveEvent in LiveMapEventHelper.GetAllMapEventConfigs(liveEvents))
        {
            foreach (string story in LiveMapEventHelper.GetStoryValue(liveEvent)!)
            {
                // Asked right before each creation, since a story created a moment earlier may
                // change the answer for the next one.
                if (CreateLiveStoryHelper.CanCreateLiveEventStory(story, Player, liveEvent, Now, timeZone))
                {
                    Run(new CreateLiveStory { liveEventId = liveEvent.EventId, storyId = story });
                }
            }
        }
    }

    private bool Continue(MapEventInstance mapEvent)
    {
        Run(new ContinueStoryLine { eventInstanceId = mapEvent.InstanceId });
        return true;
    }

    private static ArenaPlayer Side(string id, List<FishData> team) => new(id, id) { sharkData = new BattleFishList(team) };
}
