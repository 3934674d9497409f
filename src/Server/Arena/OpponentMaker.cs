using System.Globalization;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Server;

/// <summary>Makes opponents who fit a player. Player and fight decide who comes, so asking again brings the same one.</summary>
internal sealed class OpponentMaker(OpponentSource source, ComputerPlayers names)
{
    private const int Percent = 100;

    /// <summary>The one opponent of a duel.</summary>
    public ArenaPlayer MakeForDuel(PlayerData player)
    {
        ArenaProxy arena = player.GetArena();
        int fight = arena.WinCount + arena.LoseCount;
        int share = arena.WinOrLoseInRow < 0 ? source.AfterLoss : source.Duels[fight % source.Duels.Count];
        return Make(player, $"duel {fight}", share);
    }

    /// <summary>The opponents of an endless battle, from the weakest to the strongest.</summary>
    public List<ArenaPlayer> MakeForEndlessBattle(PlayerData player, string? eventId, int count)
    {
        (int first, int last) = (source.Endless["first"], source.Endless["last"]);
        return [.. Enumerable.Range(0, count)
            .Select(place => Make(player, $"{eventId} {place}", first + ((last - first) * place / Math.Max(1, count - 1))))];
    }

    /// <summary>The sharks that fight for a player: the chosen ones, then the strongest.</summary>
    public static List<FishData> TeamOf(PlayerData player)
    {
        List<FishData> all = player.GetFishes().GetAll();
        return [.. all.OrderByDescending(fish => player.GetArena().BattleFishes.Contains(fish.Id)).ThenByDescending(PowerOf)
            .Take(ArenaProxy.GroutMemberCount)];
    }

    private static int PowerOf(FishData fish) => fish.Breed.ComputePower(fish.Level);

    private ArenaPlayer Make(PlayerData player, string fight, int share)
    {
        GLibcRandR dice = new(1 + long.Parse(Digests.Of($"{player.ProfileId} {fight}")[..7], NumberStyles.HexNumber, CultureInfo.InvariantCulture));
        int stars = player.GetFishes().GetAllFishBreed().Max(breed => breed.Star);
        List<NormalBreed> species = player.GameConfigCollection.GetBreedRepository()
            .GetBreedsWithConditon<NormalBreed>(breed => breed.Star <= stars && !breed.IsComingSoonType);
        long power = TeamOf(player).Sum(PowerOf) * (long)share / Percent;
        int name = dice.Next(names.Count);
        List<FishData> team = [];
        for (int left = ArenaProxy.GroutMemberCount; left > 0; left--)
        {
            NormalBreed breed = species[dice.Next(species.Count)];
            species.Remove(breed);
            int level = FindLevel(breed, power / left);
            power = Math.Max(0, power - breed.ComputePower(level));
            team.Add(new($"{ComputerPlayers.IdOf(name)}_{left}", Base64Util.Encode(breed.BreedName), breed, level, null, isNew: false, skin: 0));
        }

        return new(ComputerPlayers.IdOf(name), names.NameOf(name))
        {
            type = ArenaPlayer.Type.ENPC,
            score = player.GetArena().CurrentScore,
            sharkData = new(team),
        };
    }

    /// <summary>The lowest level at which a shark has a power, or its highest.</summary>
    private static int FindLevel(Breed breed, long power)
    {
        int level = breed.BirthAge;
        while (level < breed.MaxLevel && breed.ComputePower(level) < power)
        {
            level++;
        }

        return level;
    }
}

/// <summary>How strong opponents are, as it is authored.</summary>
internal sealed record OpponentSource
{
    public List<int> Duels { get; init; } = [];

    public int AfterLoss { get; init; }

    public Dictionary<string, int> Endless { get; init; } = [];
}
