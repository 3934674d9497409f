/*
 * Plays the trials and arena duels of a visit, and fights battles for other habits through Fight
 * and Side. Follow claims prizes, takes on trials while the team is ready for them, then fights at
 * most one duel. A trial is fought locally and reported in one FinishTrial, while other battles go
 * through StartBattle, the runner and FinishBattle. The threshold set by a lost trial lasts from
 * visit to visit, whereas the duels are refilled by BeginVisit, which has to come before Follow.
 */
using ZOLT.DTO.MatchMaking;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.Trial;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT.Benchmarks;

/// <summary>Fights the next trial as long as it is won, and some duels at each visit.</summary>
internal sealed class Fighting(PlayedGame game, BattleRunner runner) : Habit(game)
{
    private const int DuelsAVisit = 3;

    /// <summary>Seconds for the pages around a battle.</summary>
    private const int Pages = 20;

    /// <summary>Who has lost comes back when the team has grown by so much.</summary>
    private const double Growth = 1.1;

    /// <summary>
    /// Starts at zero, so at first only a level's SuggestPower counts. A trial lost with power 1000
    /// sets it to 1100; a win leaves it as it is.
    /// </summary>
    private double neededPower;
    /// <summary>
    /// Spent in Follow and refilled only by BeginVisit, so the limit holds for a visit, not for one
    /// round of habits.
    /// </summary>
    private int duelsLeft;

    public int TrialsWon { get; private set; }

    public int TrialsLost { get; private set; }

    public int DuelsWon { get; private set; }

    public int DuelsLost { get; private set; }

    /// <summary>The first level of the trials that is not won; null at the end.</summary>
    public TrialBattleLevelConfig? NextTrial => runner.Trials.Values.FirstOrDefault(level => !Player.GetTrial().IsCompleted(SectionOf(level), level.Id));

    public void BeginVisit() => duelsLeft = DuelsAVisit;

    public override void Follow()
    {
        // Prizes left from earlier come first, since a shark among them may already strengthen the
        // team for the next trial.
        ClaimPrizes();
        // NextTrial is looked up anew on each pass, so a win recorded by the game moves on to the
        // following level. After a loss it stays, and IsReadyFor ends the loop unless the team has
        // grown enough.
        while (NextTrial is { } level && Player.GetTrial().IsSectionUnlocked(SectionOf(level)) && IsReadyFor(level))
        {
            if (!FightTrial(level))
            {
                // Measured before the prizes are claimed, so a shark won by claiming already
                // counts towards the growth.
                neededPower = Teams.PowerOf(Teams.Best(Player)) * Growth;
            }

            ClaimPrizes();
        }

        // One duel for each call, because the habits are followed again and again in a visit; the
        // remaining duels wait for later rounds.
        if (IsOpen(FeatureUnlockConfigItem.eFeature.BattleMap) && Has("4601") && duelsLeft > 0)
        {
            // Counted before the duel, so a search that finds no opponent uses one up too.
            duelsLeft--;
            FightDuel();
        }
    }

    /// <summary>Starts a battle, fights it and brings its end to the server.</summary>
    /// <returns>Whether it was won.</returns>
    public bool Fight(StartBattle start, BattleMatch.Rule rule) =>
        Fight(start, battle => new(battle, rule, start.player!, start.opponent!)) is { } end && end.WinRounds > end.LoseRounds;

    /// <returns>Null when the game refused it.</returns>
    public BattleOutcome? Fight(StartBattle start, Func<BattleGame, BattleMatch> makeMatch)
    {
        // The match is made only after the game has accepted the start, because it needs the
        // BattleGame that this action returns. A refusal costs no time and leaves nothing to
        // finish.
        if (!Game.Try(start, out object? opened, Pages) || opened is not BattleGame battle)
        {
            return null;
        }

        // The runner plays the whole match here. Its length is charged to the game's clock
        // afterwards, as the seconds of FinishBattle.
        BattleOutcome end = runner.Fight(makeMatch(battle), Tables);
        FinishBattle finish = new()
        {
            battleSession = battle.BattleSession,
            winRoundCount = end.WinRounds,
            loseRoundCount = end.LoseRounds,
            battleDuration = end.Duration,
            battleEndPlayerLife = end.PlayerLife,
            battleEndOpponentLife = end.OpponentLife,
            battleLog = end.Record,
        };
        Game.Try(finish, end.Duration);
        return end;
    }

    public ArenaPlayer Side(List<FishData> team) => new(Player.ProfileId!, "Ann") { sharkData = new BattleFishList(team) };

    /// <summary>
    /// Cuts the id at its last underscore: "a_2_7" belongs to section "a_2". An id without an
    /// underscore would throw, so level ids must have one.
    /// </summary>
    private static string SectionOf(TrialBattleLevelConfig level) => level.Id[..level.Id.LastIndexOf('_')];

    private bool IsReadyFor(TrialBattleLevelConfig level)
    {
        // The team must be full, as strong as the level suggests and, after a loss, stronger than
        // the losing team by the factor Growth.
        List<FishData> team = Teams.Best(Player);
        int power = Teams.PowerOf(team);
        return team.Count == ArenaProxy.GroutMemberCount && power >= neededPower && power >= level.SuggestPower;
    }

    private bool FightTrial(TrialBattleLevelConfig level)
    {
        string section = SectionOf(level);
        // A section is viewed and started once, before its first level is fought; later levels
        // find it viewed and skip both actions.
        if (!Player.GetTrial().IsSectionViewed(section))
        {
            Game.Try(new ViewTrialSection { section = section });
            Game.Try(new StartTrialSection { section = section });
        }

        List<FishData> team = Teams.Best(Player);
        // The game is told the same sharks that Side puts into the match below, so its records and
        // the battle agree on the team.
        Game.Try(new SetTrialTeam { fishes = team.ConvertAll(static shark => shark.Id) });
        // No StartBattle comes before a trial, so the session id is built here from the player,
        // the time and the level.
        BattleGame battle = new() { BattleSession = $"PVE_{Player.ProfileId}_{Game.Now}_{level.Id}" };
        BattleMatch.Rule rule = new()
        {
            AIReactionOffset = level.VirtualData.AIReactionOffset,
            isAIAvailable = level.isAIAvailable,
            SkillChargeFactor = level.SkillChargeFactor,
            isBubbleAvailable = false,
        };
        BattleOutcome end = runner.Fight(new BattleMatch(battle, rule, Side(team), MakeOpponent($"trial_{level.Id}", level.VirtualData))
        {
            OpponentSharkPatches = level.VirtualData.OpponentTeam.ConvertAll(static shark => shark.Patch),
        });
        // A trial is won by having survivors, while Fight compares the rounds won and lost.
        bool isWon = end.HasSurvivors;
        Game.Try(
            new FinishTrial
            {
                section = section,
                level = level.Id,
                win = isWon,
                log = end.Record,
                battle_session = end.Session,
                battle_duration = end.Duration,
            },
            Pages + end.Duration);
        (TrialsWon, TrialsLost) = isWon ? (TrialsWon + 1, TrialsLost) : (TrialsWon, TrialsLost + 1);
        return isWon;
    }

    private void ClaimPrizes()
    {
        // Levels are gone through before sections, so the sharks of single levels are claimed
        // first. CanClaimSection runs only when the second loop reaches a section, after those
        // claims.
        TrialDataProxy trials = Player.GetTrial();
        foreach (TrialBattleLevelConfig level in runner.Trials.Values)
        {
            string section = SectionOf(level);
            if (trials.IsCompleted(section, level.Id) && !trials.IsLevelClaimed(level.Id) && trials.GetLevelBreedRewards(section, level.Id).Count > 0)
            {
                Game.Try(new ClaimTrialLevelBreedReward { section = section, level = level.Id }, 5);
            }
        }

        // Several levels share a section, so Distinct keeps it from being claimed once for each of
        // them.
        foreach (string section in runner.Trials.Values.Select(SectionOf).Distinct().Where(trials.CanClaimSection))
        {
            Game.Try(new ClaimTrialSectionReward { section = section }, 5);
            Game.Try(new UnlockTrialFarm { section_id = section });
        }
    }

    /// <summary>A shark of a class that some quest wants to see in a battle.</summary>
    private FishData? FindWished(string sharkClass) => Player.GetMilestoneQuest().GetByType(MilestoneQuestConfig.Type.USE_SHARK_IN_BATTLE)
        .Where(static quest => !quest.CanClaim()).Select(quest => Player.GetFishes().GetWithBreedId(quest.Param2))
        .FirstOrDefault(shark => shark?.Breed.SharkClass == sharkClass);

    private ArenaPlayer MakeOpponent(string id, BattleVirtualData team) => new(id, "")
    {
        sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(team.OpponentTeam, Battle.BattleGroup.OPPONENT, Tables.GetBreedRepository()),
    };

    /// <summary>
    /// Gives null when no answer comes or when nobody but the player takes part; FightDuel then
    /// gives up.
    /// </summary>
    private ArenaPlayer? FindOpponent()
    {
        Game.Finish();
        return Game.Ask<ArenaStateInfoDTO>(new JoinAction())?.participants.Find(other => other.Id != Player.ProfileId)?.Copy(Tables);
    }

    private void FightDuel()
    {
        Game.Try(new JoinArena());
        ArenaProxy arena = Player.GetArena();
        // A quest's shark replaces only a team member of its own class, so the mix of classes
        // stays as Teams.Best chose it.
        List<FishData> team = [.. Teams.Best(Player).Select(shark => FindWished(shark.Breed.SharkClass) ?? shark)];
        Game.Try(new SetArenaTeam { fishes = team.ConvertAll(static shark => shark.Id) });
        ArenaLocalMatchMakingTierConfig? tier = runner.PreparedDuels.ElementAtOrDefault(arena.Tier);
        // A tier beyond the prepared list, or a score that no prepared team holds, gives null, and
        // the opponent is then sought on the server.
        ArenaLocalMatchMakingTierConfigTeam? prepared = tier?.MatchMakingTeamList.Find(match => match.Holds(arena.CurrentScore));
        ArenaPlayer? opponent = prepared is null
            ? FindOpponent()
            : new("rival", "") { sharkData = prepared.MakeOpponents(Tables.GetBreedRepository()) };
        if (opponent is null)
        {
            return;
        }

        BattleMatch.Rule rule = new()
        {
            AIReactionOffset = arena.GetRoomConfig().skill_trigger_timer,
            SkillChargeFactor = prepared?.SkillChargeFactor ?? 1,
            BiteDamageFactor = prepared?.BiteDamageFactor ?? 1,
            isBubbleAvailable = false,
        };
        // A start that the game refuses gives false as well and is counted among the lost duels.
        bool isWon = Fight(new() { player = Side(team), opponent = opponent }, rule);
        (DuelsWon, DuelsLost) = isWon ? (DuelsWon + 1, DuelsLost) : (DuelsWon, DuelsLost + 1);
        // The index follows the wins, this duel included, and runs from 0 to 5: the sixth win
        // gives 0, the seventh 1. This and the claims below are simply tried, as a refused action
        // changes nothing and takes no time.
        Game.Try(new ClaimArenaGachaReward { rewardIndex = DuelsWon % 6 }, 5);
        Game.Try(new ClaimArenaChest(), 5);
        Game.Try(new ClaimArenaChest { isDeluxeChest = true }, 5);
        Game.Try(new EnterArenaTier { tier = arena.Tier }, 5);
        if (arena.NeedExplore())
        {
            // Takes the first neighbouring area that can be explored now. Without a row for the
            // current area the id is 0.
            int next = Tables.GetExplorationConfig().Get(arena.CurrentExploration)?.relations.Find(arena.CanExploreNow) ?? 0;
            Game.Try(new ArenaExploreArea { areaId = next }, 10);
        }
    }
}
