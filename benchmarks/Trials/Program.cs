using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using ZOLT;
using ZOLT.Benchmarks;

// Fights every level of the trials with teams that are worth 0.5 to 2 times what its page suggests, one shark of each class. Half of
// the players now and then tap a skill, the others let them fire by themselves. It writes how many battles are won, and how many
// clearly, with at most one shark lost. A page's power keeps its promise when equal teams meet a fair fight, half the power loses,
// and 1.7 times the power wins clearly, nine times out of ten. Run it in Release after every change to skills or to the trials:
// dotnet run -c Release -- 40
// With "fit" after the number it finds each level's strength instead, for the lists in content/trials/Sections.assets.
const int Sides = 3;
const double Advantage = 1.7;
const double Aim = 90;
int fights = args.Length > 0 ? int.Parse(args[0]) : 40;
double[] strengths = [0.5, 0.8, 1, 1.3, Advantage, 2];
string[] classes = ["Tank", "Fighter", "Assassin"];

GameConfigCollection configs = new();
configs.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: true);
BreedRepository breeds = configs.GetBreedRepository();
using BattleRunner runner = new(configs);
List<NormalBreed> species = breeds.GetBreedsWithConditon<NormalBreed>(breed => !breed.IsComingSoonType);

bool fits = args.Contains("fit");
Console.WriteLine(fits ? "" : $"{"",-8}{string.Concat(strengths.Select(strength => $"{$"x {strength}",11}"))}   clear wins of each level at x {Advantage}");
foreach (TrialBattleSectionConfig section in runner.Sections)
{
    List<TrialBattleLevelConfig> levels = LevelsOf(section);
    if (levels.Count > 0)
    {
        Console.WriteLine(fits
            ? $"{section.Id} Strengths: [ {string.Join(", ", levels.Select((_, place) => Fit(section, place, levels.Count)))} ]"
            : $"{section.Id,-8}{string.Concat(strengths.Select(strength => Describe(Measure(levels, strength))))}  "
                + string.Concat(levels.Select(level => $"{Measure([level], Advantage).Clearly,4:0}")));
    }
}

List<TrialBattleLevelConfig> LevelsOf(TrialBattleSectionConfig section) => TrialBattleLevelConfig.MakeAll(runner.Sources, section);

// The strongest opponents, in steps of five hundredths, that still lose clearly often enough.
int Fit(TrialBattleSectionConfig section, int place, int count)
{
    (int easy, int hard) = (30, 105);
    while (hard - easy > 5)
    {
        int tried = (easy + hard) / 10 * 5;
        section.Strengths = [.. Enumerable.Repeat(tried, count)];
        (easy, hard) = Measure([LevelsOf(section)[place]], Advantage).Clearly >= Aim ? (tried, hard) : (easy, tried);
    }

    return easy;
}

string Describe((double Won, double Clearly) share) => $"{share.Won,6:0} /{share.Clearly,3:0}";

// In percent.
(double Won, double Clearly) Measure(List<TrialBattleLevelConfig> levels, double strength)
{
    (int won, int clearly) = (0, 0);
    Parallel.For(0, levels.Count * fights, new ParallelOptions { MaxDegreeOfParallelism = 4 }, number =>
    {
        int lost = Fight(levels[number % levels.Count], strength, number);
        Interlocked.Add(ref won, lost < Sides ? 1 : 0);
        Interlocked.Add(ref clearly, lost < Sides - 1 ? 1 : 0);
    });
    double whole = levels.Count * fights / 100.0;
    return (won / whole, clearly / whole);
}

// How many of the player's sharks are lost.
int Fight(TrialBattleLevelConfig level, double strength, int number)
{
    GLibcRandR random = new(number + 1);
    List<BattleVirtualSharkConfig> team = Gather(level.SuggestPower * strength, random);
    BattleService battle = runner.Fight(new BattleLog
    {
        Session = $"{level.Id} {number}",
        PlayerTeam = team.ConvertAll(shark => new BattleLog_Shark { uid = $"P{shark.BreedId}", breedId = shark.BreedId, level = shark.SharkLevel }),
        OpponentTeam = level.VirtualData.OpponentTeam.ConvertAll(shark =>
            new BattleLog_Shark { uid = $"O{shark.BreedId}", breedId = shark.BreedId, level = shark.SharkLevel }),
        OpponentSharkPatches = level.VirtualData.OpponentTeam.ConvertAll(shark => shark.Patch?.Name),
        FPS = 10,
        IsAIAvailable = level.isAIAvailable,
        AIReactionOffset = level.VirtualData.AIReactionOffset,
        SkillChargeFactor = level.SkillChargeFactor,
        BiteDamageFactor = 1,
    }, service => number % 2 == 0 ? new CasualPlayer(service) : new AutomaticPlayer(service));
    return battle.Data.WinnerCount[Battle.BattleGroup.OPPONENT];
}

// A team of which the pages say that it has a power. Leaders and skills count there too, so its sharks are weighed again.
List<BattleVirtualSharkConfig> Gather(double power, GLibcRandR random)
{
    const int Weighings = 3;
    (string Class, int Draw)[] places = [.. classes.OrderBy(_ => random.Next()).Select(name => (name, random.Next()))];
    double share = power / Sides;
    List<BattleVirtualSharkConfig> team = [];
    for (int i = 0; i < Weighings; i++)
    {
        team = [.. places.Select(place => Choose(place.Class, share, place.Draw))];
        share *= power / BattlePowerHelper.TeamPower(
            BattleVirtualTeam.GenerateVirtualSharkTeam(team, Battle.BattleGroup.PLAYER, breeds).battleFishes, runner.Sources);
    }

    return team;
}

// A species that carries the share without being a newborn that is worth much more, or else one of the strongest.
BattleVirtualSharkConfig Choose(string sharkClass, double share, int draw)
{
    List<NormalBreed> own = species.FindAll(breed => breed.SharkClass == sharkClass);
    List<NormalBreed> fitting = own.FindAll(breed => breed.MaxPower >= share && breed.ComputePower(breed.BirthAge) <= share * 1.15);
    fitting = fitting.Count > 0 ? fitting : [.. own.OrderByDescending(breed => breed.MaxPower).Take(3)];
    NormalBreed drawn = fitting[draw % fitting.Count];
    int level = drawn.BirthAge;
    while (level < drawn.MaxLevel && drawn.ComputePower(level) < share)
    {
        level++;
    }

    return new BattleVirtualSharkConfig { BreedId = drawn.Id, SharkLevel = level };
}
