/*
 * Plays a number of days as a series of visits and returns the diary's lines. Play logs in, lets
 * Visit go round the habits until the time is used up, has the diary close the visit, and moves
 * the clock to the next one. The habits share one PlayedGame, and some share a helper: Travelling
 * and Hunting fight through the same Fighting, and Feeding asks Breeding for its next price.
 */
namespace ZOLT.Benchmarks;

/// <summary>A player who comes back several times a day and does all that the game offers, without cheats.</summary>
internal sealed class MonthPlayer
{
    private const int Hour = 3600;
    private const int Day = 24 * Hour;
    private const int FirstVisit = 30 * 60;
    private const int LaterVisit = 12 * 60;

    /// <summary>From the morning's visit to the evening's.</summary>
    private const int WakingHours = 14;

    private readonly PlayedGame game;
    private readonly Claiming claiming;
    private readonly Fighting fighting;
    private readonly Travelling travelling;
    private readonly Hunting hunting;
    private readonly Building building;
    private readonly List<Habit> habits;
    private readonly Diary diary;

    public MonthPlayer(PlayedGame game, BattleRunner runner, bool hasFisheries)
    {
        this.game = game;
        claiming = new(game);
        fighting = new(game, runner);
        Prizes prizes = new(game);
        travelling = new(game, fighting, prizes);
        hunting = new(game, fighting);
        building = new(game, hasFisheries);
        Breeding breeding = new(game);
        // The order matters, since each round follows it and a visit may end in the middle: the
        // later a habit stands, the sooner it is left out.
        habits =
        [
            claiming, new Discovering(game), new Farming(game), building, breeding, new Training(game), new Feeding(game, breeding), new Trading(game),
            fighting, travelling, hunting, new Celebrating(game),
        ];
        diary = new(game, prizes, claiming, fighting, hunting, building, breeding);
    }

    /// <returns>A line for each day.</returns>
    public List<string> Play(int days, int visits)
    {
        long start = 0;
        for (int day = 0; day < days; day++)
        {
            for (int visit = 0; visit < visits; visit++)
            {
                game.Login();
                // Set once, after the first login; zero means not yet set. The later visits are
                // planned from it.
                start = start == 0 ? game.Now : start;
                Visit(day + visit == 0 ? FirstVisit : LaterVisit);
                diary.EndVisit();
                if (visit == visits - 1)
                {
                    diary.Write(day + 1);
                }

                // Planned from the start, so long visits do not shift the later ones. Three visits
                // begin at hours 0, 7 and 14, and the next day at hour 24. A single visit uses
                // only the first branch.
                long next = visit == visits - 1
                    ? start + ((day + 1L) * Day)
                    : start + ((long)day * Day) + ((visit + 1L) * WakingHours * Hour / Math.Max(1, visits - 1));
                // A visit that has run past the next one's beginning gives zero, as time cannot go
                // back.
                game.Pass(Math.Max(0, next - game.Now));
            }
        }

        return diary.Lines;
    }

    private void Visit(int seconds)
    {
        // Fixed before the BeginVisit calls, so the time that Hunting spends on asking the server
        // belongs to the visit. It is checked between habits, not within one, so the last habit
        // may run over.
        long end = game.Now + seconds;
        fighting.BeginVisit();
        travelling.BeginVisit();
        hunting.BeginVisit();
        while (game.Now < end)
        {
            foreach (Habit habit in habits.TakeWhile(_ => game.Now < end))
            {
                habit.Follow();
                diary.LookAround();
            }
        }

        // Waits for the server's answers, so that the diary closes the visit on settled records.
        game.Finish();
    }
}
