using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using ZOLT;
using ZOLT.Benchmarks;

// Fights every level of the trials with teams of 0.5 to 2 times the power that players have there, one shark of each class. Half of
// the players now and then tap a skill, the others let them fire by themselves. It writes how many battles are won, and how many
// clearly, with at most one shark lost. A section is as hard as it should be when players meet a fair fight, lose with half the power,
// and win clearly with 1.7 times as much, nine times out of ten. Run it in Release after every change to skills or to the trials:
// dotnet run -c Release -- 40
const int Sides = 3;
const double Advantage = 1.7;
int fights = args.Length > 0 ? int.Parse(args[0]) : 40;
double[] strengths = [0.5, 0.8, 1, 1.3, Advantage, 2];
string[] classes = ["Tank", "Fighter", "Assassin"];

// What a player's team is worth in the first and in the last level of a section. It stays as it is when the opponents change.
Dictionary<string, (int First, int Last)> players = new()
{
    ["PvE_02"] = (5500, 9000),
    ["PvE_03"] = (12000, 26000),
    ["PvE_04"] = (28000, 50000),
    ["PvE_05"] = (54000, 110000),
    ["PvE_06"] = (130000, 280000),
    ["PvE_07"] = (300000, 700000),
    ["PvE_08"] = (800000, 1300000),
    ["PvE_09"] = (1400000, 2200000),
    ["PvE_10"] = (2400000, 3800000),
    ["PvE_11"] = (4000000, 6300000),
    ["PvE_12"] = (6600000, 10000000),
    ["PvE_13"] = (10500000, 21000000),
};

GameConfigCollection configs = new();
configs.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: true);
BreedRepository breeds = configs.GetBreedRepository();
using BattleRunner runner = new(configs);
List<NormalBreed> species = breeds.GetBreedsWithConditon<NormalBreed>(breed => !breed.IsComingSoonType);

Console.WriteLine($"{"",-8}{string.Concat(strengths.Select(strength => $"{$"x {strength}",11}"))}   clear wins of each level at x {Advantage}");
foreach (TrialBattleSectionConfig section in runner.Sections)
{
    List<TrialBattleLevelConfig> levels = TrialBattleLevelConfig.MakeAll(runner.Sources, section);
    if (levels.Count > 0)
    {
        (int first, int last) = players[section.Id];
        List<(TrialBattleLevelConfig Level, double Power)> fought =
            [.. levels.Select((level, place) => (level, first + ((last - first) * (double)place / (levels.Count - 1))))];
        Console.WriteLine($"{section.Id,-8}{string.Concat(strengths.Select(strength => Describe(Measure(fought, strength))))}  "
            + string.Concat(fought.Select(level => $"{Measure([level], Advantage).Clearly,4:0}")));
    }
}

string Describe((double Won, double Clearly) share) => $"{share.Won,6:0} /{share.Clearly,3:0}";

// In percent.
(double Won, double Clearly) Measure(List<(TrialBattleLevelConfig Level, double Power)> levels, double strength)
{
    (int won, int clearly) = (0, 0);
    Parallel.For(0, levels.Count * fights, new ParallelOptions { MaxDegreeOfParallelism = 4 }, number =>
    {
        (TrialBattleLevelConfig level, double power) = levels[number % levels.Count];
        int lost = Fight(level, power * strength, number);
        Interlocked.Add(ref won, lost < Sides ? 1 : 0);
        Interlocked.Add(ref clearly, lost < Sides - 1 ? 1 : 0);
    });
    double whole = levels.Count * fights / 100.0;
    return (won / whole, clearly / whole);
}

// How many of the player's sharks are lost.
int Fight(TrialBattleLevelConfig level, double power, int number)
{
    GLibcRandR random = new(number + 1);
    List<BattleVirtualSharkConfig> team = Gather(power, random);
    BattleService battle = runner.Fight(new BattleLog
    {
        Session = $"{level.Id} {number}",
        PlayerTeam = team.ConvertAll(shark => new BattleLog_Shark { uid = $"P{shark.BreedId}", breedId = shark.BreedId, level = shark.SharkLevel }),
        OpponentTeam = level.VirtualData.OpponentTeam.ConvertAll(shark =>
            new BattleLog_Shark { uid = $"O{shark.BreedId}", breedId = shark.BreedId, level = shark.SharkLevel }),
        FPS = 10,
        IsAIAvailable = level.isAIAvailable,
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
