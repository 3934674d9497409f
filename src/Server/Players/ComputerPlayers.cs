using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT.Server;

/// <summary>Players whom the computer plays. All about them follows from their number and the date.</summary>
internal sealed class ComputerPlayers(ComputerPlayerSource source, GameConfigCollection tables, long firstMonday)
{
    private const string IdStart = "00000000-0000-4000-a000-";
    private const int FirstArenaLevel = 9;
    private const double LevelsPerTier = 3.3;
    private const int LongestHeadStart = 20;
    private const long NewsInterval = 900;
    private const int NewsSpread = 300;
    private const int WholeShare = 10_000;

    /// <summary>One of so many news tells of a family.</summary>
    private const int FamilyNews = 5;

    /// <summary>The species from the most common to the rarest.</summary>
    /// <remarks>Nobody has a secret one, whose name would be in the news then.</remarks>
    private readonly List<NormalBreed> species =
    [
        .. tables.GetBreedRepository().GetBreedsWithConditon<NormalBreed>(static breed => !breed.IsHidenType)
            .OrderBy(static breed => breed.Star).ThenBy(static breed => breed.StarQuality),
    ];

    public int Count => source.FirstNames.Count * source.LastNames.Count;

    public static ComputerPlayers Load(string contentFolder, GameConfigCollection tables, long firstMonday) =>
        new(ContentFile.Read<ComputerPlayerSource>(contentFolder, "computer-players.yaml"), tables, firstMonday);

    public static string IdOf(int number) => $"{IdStart}{number:D12}";

    /// <summary>The number behind a profile id; null for a person.</summary>
    public static int? NumberOf(string profileId) =>
        profileId.StartsWith(IdStart, StringComparison.Ordinal) && int.TryParse(profileId.AsSpan(IdStart.Length), out int number) ? number : null;

    /// <remarks>
    /// Friends have numbers near to each other, and yet other family names. Clans and friends keep their numbers when the lists of names
    /// grow shorter; names repeat then.
    /// </remarks>
    public string NameOf(int number) => $"{source.FirstNames[number % source.FirstNames.Count]} "
        + source.LastNames[((number % source.FirstNames.Count) + (number / source.FirstNames.Count)) % source.LastNames.Count];

    /// <summary>How far a player has come: between two rows as far as the days between them.</summary>
    public GrowthSource StateOf(int number, long time)
    {
        int day = (int)((time - firstMonday) / TimeSpan.SecondsPerDay) + (new GLibcRandR(number + 1).Next() % LongestHeadStart) + 1;
        int next = source.Growth.FindIndex(row => row.Day > day);
        if (next <= 0)
        {
            return source.Growth[next < 0 ? ^1 : 0];
        }

        (GrowthSource from, GrowthSource to) = (source.Growth[next - 1], source.Growth[next]);
        return new()
        {
            Day = day,
            Level = Between(from.Level, to.Level),
            Species = Between(from.Species, to.Species),
            Bosses = Between(from.Bosses, to.Bosses),
        };

        int Between(int first, int last) => first + ((last - first) * (day - from.Day) / (to.Day - from.Day));
    }

    /// <summary>What others see of a player, who rises by a league every few levels.</summary>
    public PublicProfile ProfileOf(int number, long time, int leastTier = 0)
    {
        ArenaConfig arena = tables.GetArenaConfig();
        int level = StateOf(number, time).Level;
        int tier = Math.Min(Math.Max((int)((level - FirstArenaLevel) / LevelsPerTier), leastTier), arena.GetMaxTier());
        int next = Math.Min(tier + 1, arena.GetMaxTier());
        int span = arena.Get(next)!.score - arena.Get(next - 1)!.score;
        return new(IdOf(number), NameOf(number), level, tier, new GLibcRandR((number * 100L) + level).Next(span));
    }

    /// <summary>The species that a player owns, the most common first.</summary>
    public List<NormalBreed> SpeciesOf(int number, long time) =>
        [.. species.Take(StateOf(number, time).Species).Where((_, place) => Kept(number, place))];

    /// <summary>The players whose level is nearest to one.</summary>
    public IEnumerable<int> FindNear(int level, long time) =>
        Enumerable.Range(0, Count).OrderBy(number => Math.Abs(StateOf(number, time).Level - level));

    /// <summary>How many of the players own each species, by its id, in hundredths of a percent.</summary>
    public Dictionary<string, int> GetOwnerShares(long time)
    {
        int[] owned = [.. Enumerable.Range(0, Count).Select(number => StateOf(number, time).Species)];
        return species.Index().ToDictionary(
            one => one.Item.BreedId, one => owned.Index().Count(player => player.Item > one.Index && Kept(player.Index, one.Index)) * WholeShare / Count);
    }

    /// <summary>Everybody has sold some species, and each another, so that none is owned by all.</summary>
    private static bool Kept(int number, int place) => (number + (place * 5)) % 8 != 0;

    /// <summary>The rare sharks that were born in a span of time, one every 10 to 20 minutes. Now and then one of them has completed its family.</summary>
    public IEnumerable<BroadcastMessageDTO> GetBroadcasts(long after, long now)
    {
        for (long slot = Math.Max(after, now - TimeSpan.SecondsPerDay) / NewsInterval; slot * NewsInterval <= now; slot++)
        {
            GLibcRandR dice = new(slot + 1);
            long time = (slot * NewsInterval) + dice.Next(NewsSpread);
            int number = dice.Next(Count);
            List<NormalBreed> owned = [.. SpeciesOf(number, time).Where(breed => breed.ShouldBroadcastMessage)];
            if (time <= after || time > now || owned.Count == 0)
            {
                continue;
            }

            string newborn = owned[dice.Next(owned.Count)].BreedId;
            List<int> families = slot % FamilyNews == 0 ? FamiliesOf(number, time) : [];
            bool isFamily = families.Count > 0;
            yield return new()
            {
                MessageId = $"computer-{slot}",
                SenderId = IdOf(number),
                SenderName = NameOf(number),
                SendTimestamp = time,
                MessageType = isFamily ? MsgTypes.COLLECT_FAMILY : MsgTypes.GET_SHARK,
                MessageBody = [isFamily ? families[dice.Next(families.Count)].ToString() : newborn],
                BroadcastChannel = isFamily ? "SharkFamilyReward" : "SharkGet",
            };
        }
    }

    /// <summary>The families of which a player has had every species.</summary>
    private List<int> FamiliesOf(int number, long time)
    {
        List<NormalBreed> had = species[..Math.Min(StateOf(number, time).Species, species.Count)];
        return
        [
            .. from family in had.GroupBy(static breed => breed.FamilyID)
               where family.Count() == species.Count(breed => breed.FamilyID == family.Key)
               select family.Key,
        ];
    }
}

/// <summary>The authored part of the computer's players.</summary>
internal sealed record ComputerPlayerSource
{
    public List<string> FirstNames { get; init; } = [];

    public List<string> LastNames { get; init; } = [];

    public List<GrowthSource> Growth { get; init; } = [];
}

/// <summary>What a player has reached by a day.</summary>
internal sealed record GrowthSource
{
    public int Day { get; init; }

    public int Level { get; init; }

    public int Species { get; init; }

    /// <summary>Tournament bosses that the player beats in a weekend.</summary>
    public int Bosses { get; init; }
}
