/*
 * Keeps the tournament's events up to date and fights their bosses. BeginVisit refills the fights,
 * asks the server for the tournaments, expires stories that are over and creates those that can
 * begin. Follow then goes through the boss events, fights where it may and tries to claim
 * progress. The battles themselves run through Fighting, and each finished one leaves a line in
 * Fights for the diary.
 */
using Dorvane.BaseGame.Tournament;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.MapEvent;
using ZOLT.GameAction.MapEvent.BossFightEvent;

namespace ZOLT.Benchmarks;

/// <summary>Fights the giants of the weekend's tournament, as often as a day allows.</summary>
internal sealed class Hunting(PlayedGame game, Fighting fighting) : Habit(game)
{
    private const int FightsAVisit = 3;

    /// <summary>
    /// Shared by all boss events of a visit, so two events together get three fights, not three
    /// each.
    /// </summary>
    private int fightsLeft;

    /// <summary>A word on each fight since the diary was written.</summary>
    public List<string> Fights { get; } = [];

    public void BeginVisit()
    {
        fightsLeft = FightsAVisit;
        // The checks stand before the question because Ask waits for the server and spends game
        // time; a player without the building never asks.
        if (!IsOpen(FeatureUnlockConfigItem.eFeature.BattleMap) || !Has("4601")
            || Game.Ask<TournamentConfigCollection>(new GetTournamentSettings()) is not { } settings)
        {
            return;
        }

        // Stories that are over go first, before CanCreateTournamentStory is asked about new ones.
        // FindAll makes a list of its own, so expiring an event does not disturb the loop.
        foreach (MapEventInstance over in Player.GetMapEvent().GetEvents(static running => running.IsTournamentStory())
            .FindAll(running => !TournamentHelper.IsTournamentLive(settings, running.TournamentId, Game.Now)))
        {
            Game.Try(new ExpireLiveStory { eventInstanceId = over.InstanceId });
        }

        foreach (TournamentConfig tournament in settings.Configs.Where(tournament => TournamentHelper.IsLiveTournamentMapEvent(tournament, Game.Now)))
        {
            foreach (string story in tournament.EventList!.Select(static story => story.EventId!)
                .Where(story => CreateLiveStoryHelper.CanCreateTournamentStory(story, Player)))
            {
                Game.Try(new CreateLiveStory { tournamentId = tournament.Id, storyId = story });
            }
        }
    }

    public override void Follow()
    {
        // Works on a copy, as fights and claims may change the player's events. Each event gets at
        // most one fight in a call.
        foreach (MapEventInstanceBossFightEvent giants in Player.GetMapEvent().GetAll().OfType<MapEventInstanceBossFightEvent>().ToArray())
        {
            if (fightsLeft > 0 && giants.CanStartBattle(Game.Now))
            {
                fightsLeft--;
                Fight(giants);
            }

            // Tried even without a fight, so progress from earlier battles is collected too.
            Game.Try(new ClaimProgressionReward { eventInstanceId = giants.InstanceId }, 10);
        }
    }

    /// <summary>
    /// The team's remaining life in whole percent, rounded down. Lives of 500, -20 and 250 out of
    /// 2000 count as 750 and give 37. The sums are long so that the factor 100 cannot overflow an
    /// int.
    /// </summary>
    private static int OwnShare(List<FishData> team, BattleOutcome end) =>
        (int)(100L * end.PlayerLife.Sum(static life => (long)Math.Max(0, life)) / team.Sum(static shark => (long)shark.Breed.ComputeLife(shark.Level)));

    private void Fight(MapEventInstanceBossFightEvent giants)
    {
        List<FishData> team = Teams.Best(Player, shark => !Tables.GetBossTournamentConfig().IsBanned(shark.BreedId));
        BossConfigElement row = giants.CurrentBossConfig;
        BossBreed breed = Tables.GetBreedRepository().Get<BossBreed>(row.breed);
        // A negative bossHp stands for a boss with full life; zero or more is what earlier fights
        // have left.
        int life = giants.Data.bossHp >= 0 ? giants.Data.bossHp : breed.ComputeLife(row.level);
        StartBattle start = new()
        {
            mode = BattleGame.BattleMode.BOSS_FIGHT,
            eventInstanceId = giants.InstanceId,
            player = fighting.Side(team),
            opponent = new ArenaBoss(breed, row.level, [1, 1, 1]),
        };
        // Read before the battle, so the number in the diary does not depend on what the battle
        // does to the event's data.
        int number = giants.Data.sessionId + 1;
        BattleOutcome? end = fighting.Fight(start, game => new BattleMatch(game, new() { isBubbleAvailable = false }, start.player, start.opponent)
        {
            // The match takes over the boss's remaining life, and the skills hold one entry for
            // each shark, null without a bonus, so that they line up with the team.
            GameplayModel = BattleService.eGameplayMode.RAID,
            OpponentTeamLife = [life],
            PlayerAddionalSkills = team.ConvertAll(shark =>
                Tables.GetBossTournamentConfig().GetBonus(shark.BreedId) is { } skill ? new List<string> { skill } : null),
        });
        if (end is not null)
        {
            int skills = BattleLog.OfAction(end.Record).Input?.Count(static input => input.InputType == "SKILL_TRIGGER") ?? 0;
            // Measured against full life, not against the life at the start of this fight: 2500
            // left of 10000 is 25, even if the boss began at 3000. The divisor is at least 1,
            // which rules out a division by zero.
            int share = (int)(100L * end.OpponentLife[0] / Math.Max(1, breed.ComputeLife(row.level)));
            Fights.Add($"#{number} {end.Duration:0}s {skills} skills {Math.Max(0, share)}% left, own {OwnShare(team, end)}%");
        }
    }
}
