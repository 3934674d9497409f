using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>The opponents in a level of a trial section.</summary>
/// <remarks>
/// The captain is of the species that this level or the next paying one hands out: players meet their prize first. Its
/// companions are of its own class at first, and of other classes later, so that a section teaches which class to bring.
/// </remarks>
public static class TrialOpponents
{
    /// <summary>What a newborn is worth, about. No more sharks come than the power makes newborns.</summary>
    private const int Newborn = 2100;

    private static readonly string[] Classes = [Breed.ClassTank, Breed.ClassFighter, Breed.ClassAssassin];

    /// <param name="sources">What battles are made of.</param>
    /// <param name="section">The section, which has levels and pays species.</param>
    /// <param name="place">The level, from 0.</param>
    /// <param name="power">The team's power in the first and in the last level.</param>
    public static List<BattleVirtualSharkConfig> Make(
        BattleServiceConfigSourceCollection sources, TrialConfigSection section, int place, (int First, int Last) power)
    {
        BreedRepository breeds = sources.Configs.GetBreedRepository();
        int count = section.levels.Count;
        int wanted = PowerAt(place, count, power);
        Breed captain = breeds.Get<Breed>(FindPrize(sources.Configs, section, place));
        string[] companions = [.. GetCompanions(captain.SharkClass, place + 1, count).Take((wanted / Newborn) - 1)];
        List<BattleVirtualSharkConfig> team = Gather(wanted);

        // The captain makes its team stronger, so the sharks themselves are worth less.
        team = Gather((int)((long)wanted * wanted / TrialVirtualMatch.GetOpponentPowerFromVirtualData(new() { OpponentTeam = team }, sources)));
        team[0].SkinId = place == count - 1 ? 1 : 0;
        return team;

        List<BattleVirtualSharkConfig> Gather(int worth) => PreparedTeam.Make(breeds, worth, captain, companions, place);
    }

    /// <summary>It rises evenly from the first level to the last.</summary>
    private static int PowerAt(int place, int count, (int First, int Last) power) =>
        power.First + (int)((long)(power.Last - power.First) * place / Math.Max(1, count - 1));

    private static string FindPrize(GameConfigCollection configs, TrialConfigSection section, int place) =>
        section.levels.Skip(place)
            .SelectMany(level => level.breed_rewards)
            .Select(reward => configs.GetItemFactory().SpawnItem(reward))
            .OfType<BreedItem>().First().BreedId;

    /// <summary>A third of the levels has one class, the next third a second one, and the last all three.</summary>
    private static string[] GetCompanions(string captain, int level, int count)
    {
        int own = Array.IndexOf(Classes, captain);
        string next = Classes[(own + 1) % Classes.Length];
        return (level * 3) switch
        {
            var step when step <= count => [captain, captain],
            var step when step <= 2 * count => [captain, next],
            _ => [next, Classes[(own + 2) % Classes.Length]],
        };
    }
}
