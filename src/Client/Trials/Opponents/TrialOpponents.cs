using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>The opponents in the levels of a trial section.</summary>
/// <remarks>
/// The captain is of the species that this level or the next paying one hands out: players meet their prize first. Its
/// companions are of its own class at first, and of other classes later, so that a section teaches which class to bring.
/// </remarks>
public static class TrialOpponents
{
    /// <summary>
    /// Nobody in a section's first battle is younger, and each further battle adds a level: a strong species as a newborn would
    /// look harmless and beat grown sharks. What that makes a team too strong, the level's patch takes off again.
    /// </summary>
    private const int FirstLevel = 5;

    private static readonly string[] Classes = [Breed.ClassTank, Breed.ClassFighter, Breed.ClassAssassin];

    /// <param name="configs">The tables in force.</param>
    /// <param name="section">The section, which has levels and pays species.</param>
    /// <param name="power">The team's power in the first and in the last level.</param>
    public static List<List<BattleVirtualSharkConfig>> Make(
        GameConfigCollection configs, TrialConfigSection section, (int First, int Last) power)
    {
        BreedRepository breeds = configs.GetBreedRepository();
        int count = section.levels.Count;
        return
        [
            .. section.levels.Select((_, place) =>
            {
                Breed captain = breeds.Get<Breed>(FindPrize(configs, section, place));
                List<BattleVirtualSharkConfig> team =
                    PreparedTeam.Make(breeds, PowerAt(place, count, power), captain, GetCompanions(captain.SharkClass, place + 1, count), place);
                team.ForEach(shark => shark.SharkLevel = Math.Max(shark.SharkLevel, FirstLevel + place));
                team[0].SkinId = place == count - 1 ? 1 : 0;
                return team;
            }),
        ];
    }

    /// <summary>What a level asks of a player's team: it rises evenly from the first to the last.</summary>
    public static int PowerAt(int place, int count, (int First, int Last) power) =>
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
