/*
 * Supplies factories for arena, live story, map event, trial and trial farm actions, with
 * parameters drawn from the player's present state. A factory reads that state when it is invoked,
 * not when the list is built, so the same step makes a different action each time. The properties
 * whose names begin with Any draw anew on each read, and the private methods build the actions
 * whose parameters must fit together. Nothing here checks whether an action is possible; the
 * caller has to do that before it runs one.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.MapEvent;
using ZOLT.GameAction.MapEvent.BattleEvent;
using ZOLT.GameAction.MapEvent.BossFightEvent;
using ZOLT.GameAction.Trial;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT.Server.Tests.Replay;

/// <summary>Battles, map events and trials, as a player would go about them in the present state of things.</summary>
internal sealed class GlobeSteps(Func<PlayerData> currentPlayer, Random dice)
{
    private const string SkillTrigger = "SKILL_TRIGGER";

    /// <summary>
    /// Asks for the player on each read, since a new login may put another PlayerData in its place.
    /// </summary>
    private PlayerData Player => currentPlayer();

    /// <summary>
    /// Shuffles by random keys and takes up to three ids. The list is shorter for a player with
    /// fewer sharks and empty for one with none, and two reads usually give different teams.
    /// </summary>
    private List<string> AnyTeam => [.. Player.GetFishes().GetAll().OrderBy(_ => dice.Next()).Take(3).Select(shark => shark.Id)];

    /// <summary>
    /// Null when the player has no map events; the actions are then made with a null event id.
    /// </summary>
    private string? AnyEvent => Any(Player.GetMapEvent().GetAll())?.InstanceId;

    /// <summary>
    /// Draws from the first three sections of the trial configuration, which must hold at least
    /// one, because callers read section_id without a null check.
    /// </summary>
    private TrialConfigSection AnySection => Any(Player.GameConfigCollection.GetTrialConfig().GetAll().Take(3).ToList())!;

    /// <summary>
    /// The order counts when the list is played from top to bottom: Start stands before Finish, so
    /// that there is a battle to finish, and SkipOpponent stands between the second pair. WinTrial
    /// appears twice and so is drawn twice as often later. The level of a breed reward runs from
    /// PvE_02_1 to PvE_02_5.
    /// </summary>
    public IEnumerable<Func<ReplayAction>> All =>
    [
        () => new SetArenaTeam { fishes = AnyTeam },
        () => new SetTrialTeam { fishes = AnyTeam },
        Start,
        Finish,
        () => new ClaimArenaGachaReward { rewardIndex = dice.Next(6), isWatchAds = dice.Next(2) == 0 },
        Start,
        () => new SkipOpponent { opponentBreeds = ["A", "B"] },
        Finish,
        () => new EnterArenaTier { tier = Player.GetArena().Tier },
        () => new ArenaExploreArea { areaId = Player.GetArena().CurrentExploration + 1 },
        () => new CreateLiveStory
        {
            liveEventId = Any(["stories-every-day", "stories-of-the-weekend", "stories-of-the-week"]),
            storyId = $"{Any([701, 702, 703, 705, 804, 806, 601, 602])}",
        },
        () => new StartMapIdleEvent { eventInstanceId = AnyEvent, data = new() { fishIds = [.. AnyTeam.Take(dice.Next(1, 4))] } },
        () => new FinishMapIdleEvent { eventInstanceId = AnyEvent },
        () => new ContinueStoryLine { eventInstanceId = AnyEvent },
        () => new ViewRule { eventInstanceId = AnyEvent },
        () => new GeneratePlayerTeam { eventInstanceId = AnyEvent },
        () => new GenerateOpponentTeam { eventInstanceId = AnyEvent, playerTeam = Sharks() },
        () => new SetOpponentList { eventInstanceId = AnyEvent, opponents = [Side("rival")] },
        () => new SetLastPlayerTeam { eventInstanceId = AnyEvent, playerTeam = AnyTeam },
        () => new ReviveShark { eventInstanceId = AnyEvent, fishId = AnyTeam.FirstOrDefault() },
        () => new ClaimReward { eventInstanceId = AnyEvent },
        () => new MoveEndlessEvent { eventInstanceId = AnyEvent },
        () => new MoveBossFightEvent { eventInstanceId = AnyEvent },
        () => new ClaimProgressionReward { eventInstanceId = AnyEvent },
        () => new GetAdditionalFightCount { eventInstanceId = AnyEvent },
        () => new ExpireLiveStory { eventInstanceId = dice.Next(10) == 0 ? AnyEvent : null },
        () => new ViewTrialSection { section = AnySection.section_id },
        () => new StartTrialSection { section = AnySection.section_id },
        WinTrial,
        WinTrial,
        () => new ClaimTrialLevelBreedReward { section = "PvE_02", level = $"PvE_02_{dice.Next(1, 6)}" },
        () => new ClaimTrialSectionReward { section = "PvE_02" },
        () => new UnlockTrialFarm { section_id = AnySection.section_id },
        () => new ViewTrialFarm { section_id = AnySection.section_id },
        GoDeeper,
        () => new HarvestTrialFarm { sectionId = AnySection.section_id },
        () => new HarvestTrialFarms { sectionIds = [AnySection.section_id] },
        () => new StoreOfflineProduct { sectionId = AnySection.section_id },
    ];

    /// <summary>
    /// The mode and the event id come from the same draw, so they cannot contradict each other.
    /// Without a suitable event it is a normal battle with a null event id.
    /// </summary>
    private ReplayAction Start()
    {
        // Idle events are left out, so they are not drawn as the ground for a battle.
        MapEventInstance? mapEvent = Any(Player.GetMapEvent().GetAll().FindAll(running => running is not MapEventInstanceIdleEvent));
        return new StartBattle
        {
            mode = mapEvent switch
            {
                null => BattleGame.BattleMode.NORMAL,
                MapEventInstanceBossFightEvent => BattleGame.BattleMode.BOSS_FIGHT,
                _ => BattleGame.BattleMode.BATTLE_EVENT,
            },
            eventInstanceId = mapEvent?.InstanceId,
            player = Side(Player.ProfileId!),
            opponent = Side("rival"),
        };
    }

    /// <summary>
    /// Ends the last battle that was started, with a random result; one in five is a retreat. The
    /// session is null when no battle has been started.
    /// </summary>
    private ReplayAction Finish()
    {
        // The first life is 0 and the others lie between 0 and 99. Both sides receive this same
        // list.
        List<int> lives = [0, dice.Next(100), dice.Next(100)];
        return new FinishBattle
        {
            battleSession = Player.GetBattleStatus().LastBattleGame?.BattleSession,
            winRoundCount = dice.Next(4),
            loseRoundCount = dice.Next(2),
            isRetreat = dice.Next(5) == 0,
            collectedBubbles = new() { ["1001"] = dice.Next(40), ["1002"] = dice.Next(40) },
            battleEndOpponentLife = lives,
            battleEndPlayerLife = lives,
            battleLog = WriteLog(),
        };
    }

    private ReplayAction WinTrial()
    {
        // Held in a variable because a second read of AnySection could draw another section, and
        // the level would then not belong to it. A section without levels gives level 0. Three
        // draws out of four are a win.
        TrialConfigSection section = AnySection;
        return new FinishTrial
        {
            section = section.section_id,
            level = TrialDataProxy.BuildLevelId(section.section_id, Any(section.levels)?.section_level ?? 0),
            win = dice.Next(4) > 0,
            log = WriteLog(),
        };
    }

    private ReplayAction GoDeeper()
    {
        string section = AnySection.section_id;
        TrialFarmProxy farm = Player.GetTrialFarm();
        // At the top level there are no next slots to ask for, so the count is 0 and no shark is
        // sent. Otherwise the team fills the slots, but with three sharks at most: for two slots
        // it sends two, for five slots three.
        int slots = farm.GetLandLevel(section) < farm.GetLevelAmount(section) ? farm.GetSlotsOfNextLevel(section).Count : 0;
        return new UnlockTrialFarmLevel { sectionID = section, fishes = [.. AnyTeam.Take(slots)] };
    }

    private string WriteLog()
    {
        // One draw serves both lists, so that each input names a shark that is in the team. Its
        // second parameter is a number from 0 to 2.
        List<FishData> team = Sharks();
        return new BattleLog
        {
            PlayerTeam = team.ConvertAll(shark => new BattleLog_Shark { uid = shark.Id, breedId = shark.BreedId }),
            Input = team.ConvertAll(shark => new BattleLog_Input { InputType = SkillTrigger, Parameter = [shark.Id, $"{dice.Next(3)}"] }),
        }.ToJson();
    }

    /// <summary>
    /// The ids come from the player's own sharks, so each lookup finds one.
    /// </summary>
    private List<FishData> Sharks() => AnyTeam.ConvertAll(id => Player.GetFishes().Get(id)!);

    private ArenaPlayer Side(string id) => new(id, id) { sharkData = new BattleFishList(Sharks()) };

    /// <summary>
    /// An empty list gives the default of T: null for a class, 0 for an int. Callers with lists
    /// that may be empty have to cope with that.
    /// </summary>
    private T? Any<T>(IReadOnlyList<T> list) => list.Count == 0 ? default : list[dice.Next(list.Count)];
}
