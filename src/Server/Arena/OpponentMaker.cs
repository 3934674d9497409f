using System.Globalization;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Server;

/// <summary>Makes opponents who fit a player. Player and fight decide who comes, so asking again brings the same one.</summary>
internal sealed class OpponentMaker(OpponentSource source, ComputerPlayers computerPlayers)
{
    private const int Percent = 100;

    /// <summary>Species of so many stars are bred one after the other, for weeks.</summary>
    private const int StarsOfWeeks = 4;

    /// <summary>Species that a player may meet without being sent an opponent.</summary>
    public IReadOnlyList<string> Beginners => source.Beginners;

    /// <summary>The one opponent of a duel. Who skips one meets the next.</summary>
    /// <remarks>
    /// What a team is ahead of its league counts half, so that feeding wins duels. Characters come in turn, so that nobody returns soon with
    /// other sharks.
    /// </remarks>
    public ArenaPlayer MakeForDuel(PlayerData player, long now)
    {
        ArenaProxy arena = player.GetArena();
        int turn = arena.WinCount + arena.LoseCount + player.GetBattleStatus().GetCurrentSkipCount(now);
        int share = arena.WinOrLoseInRow < 0 ? source.AfterLoss : source.Duels[turn % source.Duels.Count];
        long power = PowerOf(player);
        long lead = Math.Max(0, power - source.Leagues[Math.Min(arena.Tier, source.Leagues.Count - 1)]);
        return Make(player, $"duel {turn}", (power - (lead / 2)) * share / Percent, source.Characters[turn % source.Characters.Count]);
    }

    /// <summary>The opponents of an endless battle, from the weakest to the strongest.</summary>
    public List<ArenaPlayer> MakeForEndlessBattle(PlayerData player, string? eventId, int count)
    {
        (int first, int last) = (source.Endless.First, source.Endless.Last);
        long power = PowerOf(player);
        return [.. Enumerable.Range(0, count)
            .Select(place => Make(player, $"{eventId} {place}", power * (first + ((last - first) * place / Math.Max(1, count - 1))) / Percent, name: ""))];
    }

    /// <summary>The sharks that fight for a player: the chosen ones, then the strongest.</summary>
    public static List<FishData> TeamOf(PlayerData player)
    {
        List<FishData> all = player.GetFishes().GetAll();
        return [.. all.OrderByDescending(fish => player.GetArena().BattleFishes.Contains(fish.Id)).ThenByDescending(PowerOf)
            .Take(ArenaProxy.GroutMemberCount)];
    }

    private static long PowerOf(PlayerData player) => TeamOf(player).Sum(static fish => (long)PowerOf(fish));

    private static int PowerOf(FishData fish) => fish.Breed.ComputePower(fish.Level);

    /// <param name="name">Who comes; the client names whoever has none.</param>
    private ArenaPlayer Make(PlayerData player, string fight, long power, string name)
    {
        GLibcRandR dice = new(1 + long.Parse(Digests.Of($"{player.ProfileId} {fight}")[..7], NumberStyles.HexNumber));
        int stars = player.GetFishes().GetAllFishBreed().Max(breed => breed.Star);

        // A card after the duel may give one of the opponent's sharks. It shall not be one whose time is still to come.
        List<NormalBreed> species = player.GameConfigCollection.GetBreedRepository().GetBreedsWithConditon<NormalBreed>(breed =>
            !breed.IsComingSoonType && !breed.IsHidenType
            && (breed.Star != StarsOfWeeks || BreedFacade.IsUnlocked(player.GameConfigCollection, player, breed.BreedId)));
        string id = ComputerPlayers.IdOf(dice.Next(computerPlayers.Count));
        List<FishData> team = [];
        for (int left = ArenaProxy.GroutMemberCount; left > 0; left--)
        {
            List<NormalBreed> fitting = FindSpecies(species, power / left, stars);
            if (team.Count == 0 && fitting.Count < ArenaProxy.GroutMemberCount)
            {
                // Few species are as strong as the strongest players are. One that almost is begins, or all rivals would look alike.
                fitting = [.. fitting, .. species.Where(breed => breed.MaxPower < power / left && breed.MaxPower * 2L >= power / left)];
            }

            List<NormalBreed> fresh = fitting.FindAll(one => team.TrueForAll(shark => shark.BreedId != one.Id));
            NormalBreed breed = fresh.Count > 0 ? fresh[dice.Next(fresh.Count)] : fitting[0];
            int level = FindLevel(breed, power / left);
            power = Math.Max(0, power - breed.ComputePower(level));
            team.Add(new($"{id}_{left}", Base64Util.Encode(breed.BreedName), breed, level, null, isNew: false, skin: 0));
        }

        return new(id, name)
        {
            type = ArenaPlayer.Type.ENPC,
            score = player.GetArena().CurrentScore,
            weight_score = player.GetArena().CurrentScore,
            sharkData = new(team),
        };
    }

    /// <summary>Species that can have a power; the nearest ones when none can.</summary>
    /// <remarks>They have as few stars as will do, or one more if the player has come so far: a giant of level 1 would mislead.</remarks>
    private static List<NormalBreed> FindSpecies(List<NormalBreed> species, long power, int playerStars)
    {
        long nearest = species.Min(Miss);
        List<NormalBreed> able = species.FindAll(breed => Miss(breed) == nearest);
        int least = able.Min(breed => breed.Star);
        return able.FindAll(breed => breed.Star <= Math.Clamp(playerStars, least, least + 1));

        long Miss(Breed breed) => Math.Abs(power - Math.Clamp(power, breed.ComputePower(breed.BirthAge), breed.MaxPower));
    }

    private static int FindLevel(Breed breed, long power) =>
        Enumerable.Range(breed.BirthAge, breed.MaxLevel - breed.BirthAge + 1).MinBy(level => Math.Abs(breed.ComputePower(level) - power));
}

/// <summary>How strong opponents are, as it is authored.</summary>
internal sealed record OpponentSource
{
    public List<int> Duels { get; init; } = [];

    public int AfterLoss { get; init; }

    /// <summary>By league the power with which a team is no longer behind the others.</summary>
    public List<long> Leagues { get; init; } = [];

    /// <summary>The names of those who come to duels.</summary>
    public List<string> Characters { get; init; } = [];

    /// <summary>The species of the opponents whom the game itself brings to the lowest leagues.</summary>
    public List<string> Beginners { get; init; } = [];

    public EndlessSource Endless { get; init; } = new();
}

/// <summary>Between which shares of the player's power the opponents of an endless battle rise, in percent.</summary>
internal sealed record EndlessSource
{
    public int First { get; init; }

    public int Last { get; init; }
}
