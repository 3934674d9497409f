using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.MapEvent;
using ZOLT.GameAction.MapEvent.BattleEvent;
using ZOLT.GameAction.MapEvent.BossFightEvent;

namespace ZOLT.Rules.Tests.MapEvents;

/// <summary>A player who wins everything on the globe, through actions that are asked and run as in the game.</summary>
internal sealed class GlobePlayer
{
    private static readonly string[] Species = ["100012", "200013", "300014", "200021"];

    private readonly GameWorld world;
    private readonly GLibcRandR random = new(1);

    public GlobePlayer(GameConfigCollection configs, int level, int tier, LiveEventCollection? liveEvents = null)
    {
        Player = TestWorld.Player(configs);
        world = new GameWorld(configs, Player, liveEvents);
        while (Player.GetPlayerStatus().Level < level)
        {
            Player.GetPlayerStatus().AddPlayerExp(Player.GetPlayerStatus().GetCurrentExpMax());
        }

        Player.GetArena().SetScore(configs.GetArenaConfig().Get(tier)!.score, TestWorld.Noon);
        for (int area = Player.GetArena().ExplorationsCount; area <= tier; area++)
        {
            Player.GetArena().AddExploration(area);
        }

        foreach (string breed in Species)
        {
            Player.GetFishes().Add(
                Player.GetFishes().SpawnNewShark(TestWorld.ProfileId, breed, breed, 250, null), Player.Context(random), null, null);
        }
    }

    public PlayerData Player { get; }

    public long Now { get; set; } = TestWorld.Noon;

    /// <summary>How many actions have run, by name.</summary>
    public SortedDictionary<string, int> Ran { get; } = [];

    private List<FishData> OwnTeam => [.. Player.GetFishes().GetAll().Take(ArenaProxy.GroutMemberCount)];

    public object? Run(ReplayAction action)
    {
        HandlerContext context = new(TestWorld.ProfileId, world, Now, random);
        ActionHandlers.Instance.Check(context, action);
        Ran[action.GetType().Name] = Ran.GetValueOrDefault(action.GetType().Name) + 1;
        return ActionHandlers.Instance.PreHandle(context, action);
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
        if (idle.IsJoined())
        {
            return idle.IsCompleted(Now) && Continue(idle);
        }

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
        if (battles.CanClaim(Now))
        {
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
            if (MoveEndlessEventActionHelper.CanMove(battles, Now))
            {
                Run(new MoveEndlessEvent { eventInstanceId = id });
            }

            Fight(battles, BattleGame.BattleMode.ENDLESS_BATTLE_EVENT, OwnTeam, Side("rival", OwnTeam));
            return true;
        }

        List<FishData?> lent = (List<FishData?>)Run(new GeneratePlayerTeam { eventInstanceId = id })!;
        List<FishData> team = [.. lent.Take(OwnTeam.Count).Select((shark, place) => shark ?? OwnTeam[place])];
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

        BossConfigElement row = bosses.CurrentBossConfig;
        BossBreed boss = Player.GameConfigCollection.GetBreedRepository().Get<BossBreed>(row.breed);
        Fight(bosses, BattleGame.BattleMode.BOSS_FIGHT, OwnTeam, new ArenaBoss(boss, row.level, [1, 1, 1]));
        return true;
    }

    private void Fight(MapEventInstance mapEvent, BattleGame.BattleMode mode, List<FishData> team, ArenaParticipable opponent)
    {
        BattleGame game = (BattleGame)Run(new StartBattle
        {
            mode = mode,
            eventInstanceId = mapEvent.InstanceId,
            player = Side(TestWorld.ProfileId, team),
            opponent = opponent,
        })!;
        Run(new FinishBattle
        {
            battleSession = game.BattleSession,
            winRoundCount = 3,
            battleEndOpponentLife = [0, 0, 0],
            battleEndPlayerLife = [9, 9, 9],
        });
    }

    private bool Continue(MapEventInstance mapEvent)
    {
        Run(new ContinueStoryLine { eventInstanceId = mapEvent.InstanceId });
        return true;
    }

    private static ArenaPlayer Side(string id, List<FishData> team) => new(id, id) { sharkData = new BattleFishList(team) };
}
