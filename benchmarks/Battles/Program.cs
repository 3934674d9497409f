/*
 * Draws random teams of near-equal power, lets the shared runner fight them out on four threads
 * and prints win rates by class mix, place, base skill and species. Each battle number seeds its
 * own generator, picks a power and two teams, and books the result for both sides under text keys.
 * Those keys meet in one dictionary of scores, the only state of this program that the threads
 * change. Printing starts after the parallel loop has returned, so rates are read when no thread
 * adds to them any more.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using ZOLT;
using ZOLT.Benchmarks;

// Lets teams of equal power fight and counts who wins: every species should win 43 to 59 of 100 battles, and teams of three
// classes should beat teams of one. Run it in Release after every change to skills: dotnet run -c Release -- 40000
int battles = args.Length > 0 ? int.Parse(args[0]) : 20000;

GameConfigCollection configs = new();
configs.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: true);
using BattleRunner runner = new(configs);
List<Fighter> fighters = configs.GetBreedRepository().GetBreedsWithConditon<NormalBreed>(_ => true).ConvertAll(breed => new Fighter(breed));

// The first character of a key tells its table: '=' for class mix, '#' for place, '+' for a skill,
// a digit for a species. A new kind of key needs a prefix of its own, or it lands in another
// table.
ConcurrentDictionary<string, Score> scores = new();
Stopwatch watch = Stopwatch.StartNew();
Parallel.For(0, battles, new ParallelOptions { MaxDegreeOfParallelism = 4 }, Fight);
double seconds = watch.Elapsed.TotalSeconds;

Print("class mix", name => name.StartsWith('='));
Print("place", name => name.StartsWith('#'));
Print("base skill", name => name.StartsWith('+'));
Print("species", name => char.IsAsciiDigit(name[0]));
List<double> rates = [.. scores.Where(entry => char.IsAsciiDigit(entry.Key[0])).Select(entry => entry.Value.Rate)];
Console.WriteLine($"{battles} battles in {seconds:0} s; species win {rates.Min():0.0} to {rates.Max():0.0} %");

void Fight(int number)
{
    // Seeding by battle number makes the teams independent of which thread takes the battle, so
    // equal arguments draw equal teams. Adding or reordering draws below changes them all.
    GLibcRandR random = new(number + 1);
    // Spreads powers evenly by ratio, not by difference, from 2000 up to 400,000: a draw of 500
    // gives 2000 times the root of 200, about 28,300.
    double power = Math.Exp(Math.Log(2000) + (random.Next(1000) / 1000.0 * Math.Log(200)));
    List<Fighter> fit = fighters.FindAll(fighter => fighter.LevelFor(power) > 0);
    List<Fighter> players = Team(), opponents = Team();
    BattleService battle = runner.Fight(new BattleLog
    {
        Session = $"{number}",
        PlayerTeam = Sharks(players, "P"),
        OpponentTeam = Sharks(opponents, "O"),
        FPS = 10,
        IsAIAvailable = true,
        SkillChargeFactor = 1,
        BiteDamageFactor = 1,
    });
    // A battle that the runner stops at its frame limit is judged by the same counts; equal counts
    // give each side half a win.
    int difference = battle.Data.WinnerCount[Battle.BattleGroup.PLAYER] - battle.Data.WinnerCount[Battle.BattleGroup.OPPONENT];
    double won = difference > 0 ? 1 : difference < 0 ? 0 : 0.5;
    Add("#player", won);
    Count(players, Mix(opponents), won);
    Count(opponents, Mix(players), 1 - won);

    // A quarter of the teams are of one class.
    List<Fighter> Team()
    {
        List<Fighter> choice = fit;
        if (random.Next(4) == 0)
        {
            string tag = fit[random.Next(fit.Count)].Breed.BattleTag;
            choice = fit.FindAll(fighter => fighter.Breed.BattleTag == tag);
        }

        // Draws with repetition, so a team may hold the same species twice, and a mixed draw may
        // still turn out to be of one class.
        return [.. Enumerable.Range(0, 3).Select(_ => choice[random.Next(choice.Count)])];
    }

    List<BattleLog_Shark> Sharks(List<Fighter> team, string side) =>
        [.. team.Select((fighter, place) => new BattleLog_Shark
        {
            uid = side + place, breedId = fighter.Breed.BreedId, level = fighter.LevelFor(power),
        })];
}

void Count(List<Fighter> team, int foeClasses, double won)
{
    int classes = Mix(team);
    // Equal mixes are left out: both sides would share one key, and won plus 1 - won always
    // averages 50 %.
    if (classes != foeClasses)
    {
        Add($"={classes} classes against {foeClasses}", won);
    }

    foreach (Fighter fighter in team)
    {
        Add($"{fighter.Breed.BreedId} {fighter.Breed.BattleTag,-8} {fighter.Skills}", won);
        foreach (string skill in fighter.Skills.Split(' '))
        {
            Add($"+{skill}", won);
        }
    }
}

int Mix(List<Fighter> team) => team.Select(fighter => fighter.Breed.BattleTag).Distinct().Count();

// Two threads may both make a Score for a new name, but GetOrAdd hands both the one that was
// stored, so no result is lost.
void Add(string name, double won) => scores.GetOrAdd(name, _ => new Score()).Add(won);

void Print(string title, Func<string, bool> choice)
{
    Console.WriteLine(title);
    foreach ((string name, Score score) in scores.Where(entry => choice(entry.Key)).OrderBy(entry => entry.Value.Rate))
    {
        Console.WriteLine($"  {score.Rate,5:0.0} % of {score.Fights,6}  {name}");
    }
}

internal sealed class Fighter(Breed breed)
{
    /// <summary>By level, as the page on which teams are chosen shows it.</summary>
    private readonly double[] powers = [.. Enumerable.Range(1, breed.MaxLevel).Select(level => PowerAt(breed, level))];

    public Breed Breed => breed;

    public string Skills { get; } = string.Join(' ', breed.SkillConfig.slots.Select(slot => slot.skills[0].skill_id));

    /// <summary>The level that has this power, or 0 when none comes near.</summary>
    public int LevelFor(double power)
    {
        // Takes the first level that reaches the power and accepts it when it overshoots by less
        // than 4 %. For 10,000, a first level at 10,300 fits and one at 10,500 gives 0. FindIndex
        // returns -1 when no level reaches it, which also becomes 0.
        int level = 1 + Array.FindIndex(powers, reached => reached >= power);
        return level > 0 && powers[level - 1] < power * 1.04 ? level : 0;
    }

    private static double PowerAt(Breed breed, int level)
    {
        // Damage over time with the average gain from critical hits: a rate of 20 and a damage of
        // 50 give a factor of 1.1. Blocking raises life in the same way below.
        double bites = breed.ComputeAttack(level) * (1 + (breed.CriticalRate * breed.CriticalDamage / 10000.0)) / (breed.HitSpeed / 1000.0);
        return bites * breed.ComputeLife(level) * (1 + (breed.BlockRate * breed.BlockDamage / 10000.0)) / 1000;
    }
}

internal sealed class Score
{
    private double won;

    public int Fights { get; private set; }

    public double Rate => 100 * won / Fights;

    public void Add(double result)
    {
        lock (this)
        {
            won += result;
            Fights++;
        }
    }
}
