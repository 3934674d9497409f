namespace ZOLT;

/// <summary>Puts together opponents of a given power, always the same ones.</summary>
/// <remarks>Every shark stands at the lowest level at which it carries its share, so strong species come as youngsters.</remarks>
public static class PreparedTeam
{
    /// <summary>So many species take turns in one place.</summary>
    private const int Turns = 3;

    /// <param name="breeds">All species.</param>
    /// <param name="power">What the sharks are worth together.</param>
    /// <param name="captain">The first shark's species.</param>
    /// <param name="classes">The classes of the others.</param>
    /// <param name="turn">Which of the fitting species come; equal turns make equal teams.</param>
    public static List<BattleVirtualSharkConfig> Make(
        BreedRepository breeds, int power, Breed captain, IReadOnlyList<string> classes, int turn)
    {
        List<Breed> team = [];
        List<BattleVirtualSharkConfig> sharks = [];
        Add(captain);
        foreach (string sharkClass in classes)
        {
            Add(Choose(breeds, sharkClass, Share(), turn, team));
        }

        return sharks;

        int Share() => power / (1 + classes.Count - team.Count);

        void Add(Breed breed)
        {
            int level = FindLevel(breed, Share());
            team.Add(breed);
            sharks.Add(new BattleVirtualSharkConfig { BreedId = breed.Id, SharkLevel = level });
            power = Math.Max(0, power - breed.ComputePower(level));
        }
    }

    /// <summary>One of the least species of a class that can carry a share; the strongest when none can.</summary>
    /// <param name="breeds">All species.</param>
    /// <param name="sharkClass">The class.</param>
    /// <param name="share">The power that the shark must be able to reach.</param>
    /// <param name="turn">Which of them.</param>
    /// <param name="others">Species that are not to come again.</param>
    public static Breed Choose(BreedRepository breeds, string sharkClass, int share, int turn, IReadOnlyCollection<Breed> others)
    {
        List<NormalBreed> fitting = breeds.GetBreedsWithConditon<NormalBreed>(breed =>
            breed.SharkClass == sharkClass && !breed.IsComingSoonType && !breed.IsHidenType && !others.Contains(breed));
        List<NormalBreed> able =
        [
            .. fitting.Where(breed => breed.MaxPower >= share)
                .OrderBy(breed => breed.MaxPower).ThenBy(breed => breed.Id, StringComparer.Ordinal).Take(Turns),
        ];
        return able.Count > 0 ? able[turn % able.Count] : fitting.MaxBy(breed => breed.MaxPower)!;
    }

    private static int FindLevel(Breed breed, int power)
    {
        int level = breed.BirthAge;
        while (level < breed.MaxLevel && breed.ComputePower(level) < power)
        {
            level++;
        }

        return level;
    }
}
