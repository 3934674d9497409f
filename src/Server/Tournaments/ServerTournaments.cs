using System.Globalization;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.SerializableData;
using Dorvane.BaseGame.Tournament;

namespace ZOLT.Server;

/// <summary>A tournament every weekend. Its ranking holds people, and computer players near the level of whoever looks.</summary>
internal sealed class ServerTournaments(
    ServerDatabase database, TournamentSource source, ComputerPlayers computerPlayers, ServerTables tables, long firstMonday)
{
    public const string Schema = """
        CREATE TABLE IF NOT EXISTS tournament_score (
            tournament TEXT NOT NULL, event TEXT NOT NULL, profile_id TEXT NOT NULL, score INTEGER NOT NULL, level INTEGER NOT NULL,
            PRIMARY KEY (profile_id, tournament, event)) WITHOUT ROWID;
        """;

    private const long Day = TimeSpan.SecondsPerDay;

    /// <summary>Lower numbers count from the server's first week: players of that time are still to be paid.</summary>
    private const int FirstNumber = 1000;

    private const int Rivals = 30;
    private const int LifeOfAPoint = 100;

    /// <summary>The tournament of this week and the next one, so that a long session knows both.</summary>
    public TournamentConfigCollection GetSettings(long now)
    {
        long week = Weeks.NumberOf(now);
        return new() { Configs = [ConfigOf(week), ConfigOf(week + 1)] };
    }

    /// <summary>The best first. Equal scores share a place.</summary>
    /// <param name="tournament">The tournament's id; one that is over stands as it ended.</param>
    /// <param name="story">The story that was fought.</param>
    /// <param name="level">The level with which the session of whoever asks has begun: it decides about the bosses.</param>
    /// <param name="now">Unix seconds.</param>
    public List<TournamentPlayerStatus> GetRanking(string? tournament, string? story, int level, long now)
    {
        if (EndOf(tournament) is not { } end)
        {
            return [];
        }

        now = Math.Min(now, end - 1);
        List<TournamentPlayerStatus> all = database.Query(
            "SELECT s.profile_id, s.score, r.json FROM tournament_score s JOIN record r ON r.profile_id = s.profile_id AND r.key = $3 "
                + "WHERE s.tournament = $1 AND s.event = $2",
            row => new TournamentPlayerStatus
            {
                ProfileId = row.GetString(0),
                Score = row.GetInt32(1),
                Name = SerializableDataLibrary.Instance.SerializeFromJsonString<PlayerAccount>(row.GetString(2))!.Name,
            },
            tournament,
            story,
            PlayerState.AccountKey);
        all.AddRange(computerPlayers.FindNear(level, now).Take(Rivals).Select(rival => new TournamentPlayerStatus
        {
            ProfileId = ComputerPlayers.IdOf(rival),
            Name = computerPlayers.NameOf(rival),
            Score = ScoreOf(rival, level, now),
        }));
        all = [.. all.OrderByDescending(player => player.Score)];
        all.ForEach(player => player.Index = all.FindIndex(other => other.Score == player.Score) + 1);
        return all;
    }

    /// <summary>Notes what a boss fight has brought. Its handler leaves the player's whole score behind.</summary>
    /// <remarks>Where the clock went back, the player may begin the fight anew: the better score stays.</remarks>
    public static void Note(ActionTurn turn, Dictionary<string, object> handlerValues)
    {
        if (handlerValues.GetValueOrDefault("tournament_id") is string { Length: > 0 } tournament
            && handlerValues.TryGetValue("tournament_score", out object? score))
        {
            turn.Write(
                "INSERT INTO tournament_score VALUES ($1, $2, $3, $4, $5) "
                    + "ON CONFLICT DO UPDATE SET score = excluded.score, level = excluded.level WHERE excluded.score > score",
                tournament,
                handlerValues["tournament_event_id"],
                turn.Player.ProfileId,
                score,
                turn.Player.Session.Level);
        }
    }

    /// <summary>Mails the rewards of tournaments that have ended since the player took part.</summary>
    public IEnumerable<Statement> Reward(string profileId, long now)
    {
        List<(string Tournament, string Story, int Level)> unpaid = database.Query(
            "SELECT tournament, event, level FROM tournament_score WHERE profile_id = $1 "
                + "AND NOT EXISTS (SELECT 1 FROM message WHERE profile_id = $1 AND id = $1 || '-' || tournament || '-' || event)",
            row => (row.GetString(0), row.GetString(1), row.GetInt32(2)),
            profileId);
        foreach ((string tournament, string story, int level) in unpaid.Where(one => EndOf(one.Tournament) <= now))
        {
            int rank = GetRanking(tournament, story, level, now).Find(player => player.ProfileId == profileId)!.Index;
            yield return Mailbox.Send(profileId, PlayerMessageCategory.TournamentReward, new()
            {
                msgId = MessageIdOf(tournament, story, profileId),
                msgType = MsgTypes.TOURNAMENT_REWARD,
                timestamp = now,
                properties = new() { ["rank"] = rank.ToString() },
                attachedItems = [.. source.Rewards.Find(reward => rank <= reward.UpTo)!.Gives
                    .Select(item => new PlayerMessageItemDTO { ItemId = item.Key, Amount = item.Value })],
            });
        }
    }

    public static string MessageIdOf(string? tournament, string? story, string profileId) => $"{profileId}-{tournament}-{story}";

    private TournamentConfig ConfigOf(long week)
    {
        string id = IdOf(week);
        return new()
        {
            Id = id,
            Name = id,
            BeginTime = Weeks.BeginOf(week) + (4 * Day),
            EndTime = Weeks.BeginOf(week + 1),
            EventList = source.Stories.ConvertAll(story => new TournamentEventConfig { EventId = story }),
        };
    }

    /// <summary>A tournament that has begun under its earlier number keeps it: the players' stories and scores bear it.</summary>
    private string IdOf(long week)
    {
        string earlier = $"week-{week - Weeks.NumberOf(firstMonday)}";
        return database.Query("SELECT 1 FROM tournament_score WHERE tournament = $1 LIMIT 1", static row => row.GetInt32(0), earlier).Count > 0
            ? earlier
            : $"week-{week}";
    }

    /// <summary>When a tournament ends; null for a text that names none.</summary>
    private long? EndOf(string? tournament) =>
        tournament?.Split('-') is ["week", var number] && long.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out long week)
            ? Weeks.BeginOf(week + 1 + (week < FirstNumber ? Weeks.NumberOf(firstMonday) : 0))
            : null;

    /// <summary>
    /// Rivals beat their bosses evenly over the weekend: those that a player of the given level meets. A rival's own share of
    /// the bites, 10 to 100 percent, spreads them over the ranking.
    /// </summary>
    private int ScoreOf(int number, int level, long now)
    {
        long weekend = Math.Clamp(now - Weeks.BeginOf(Weeks.NumberOf(now)) - (4 * Day), 0, 3 * Day);
        int bosses = (int)(computerPlayers.StateOf(number, now).Bosses * weekend / (3 * Day));
        GameConfigCollection collection = tables.AtLevel(level).Collection;
        BossTournamentConfig config = collection.GetBossTournamentConfig();
        long life = Enumerable.Range(0, bosses).Sum(fight =>
            (long)collection.GetBreedRepository().Get<IBreedFightable>(config.GetBoss(fight).breed).ComputeLife(config.GetBoss(fight).level));
        return (int)Math.Min(int.MaxValue, (life / LifeOfAPoint * (10 + (number * 37 % 91)) / 100) + number);
    }
}
