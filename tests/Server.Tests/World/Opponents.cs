/*
 * Measures how strong the opponents are that the server picks for a duel. Login makes a player of
 * known stars and levels through cheats, JoinAction returns the two sides with the player at index
 * 0 and the opponent at index 1, and PowerOf adds up a side's sharks, so that a test can check the
 * quotient. SkipOpponent has to come before another JoinAction where a new opponent is wanted. The
 * test of the first opponents plays no duel and compares the species in two content sources. xUnit
 * awaits InitializeAsync before each test, so each has a server of its own.
 */
using System.Text.RegularExpressions;
using Dorvane.BaseGame.Core.World;
using Dorvane.ClientSDK.Tests;
using ZOLT.DTO.MatchMaking;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;

namespace ZOLT.Server.Tests.World;

public sealed class Opponents : IAsyncLifetime
{
    private RunningServer running = null!;

    public async Task InitializeAsync() => running = await RunningServer.StartAsync();

    public async Task DisposeAsync() => await running.DisposeAsync();

    /// <summary>From the first duels with the server's opponents to three of the strongest sharks that there are.</summary>
    [Fact]
    public void AtEveryStageAnOpponentIsAboutAsStrongAsThePlayerAndASkipBringsAnother()
    {
        foreach ((int stars, int percent) in ((int, int)[])[(1, 20), (1, 100), (2, 60), (2, 100), (3, 50), (3, 100), (4, 70), (4, 100), (5, 85), (5, 100)])
        {
            // The device name holds both numbers, so that the ten stages log in as ten different
            // players on the one server.
            SdkClient client = Login($"stage-{stars}-{percent}", tier: 14, stars, percent);
            running.Cheat(client, "diamonds.add 5000");

            HashSet<string> teams = [];
            HashSet<string> names = [];
            for (int skips = 0; skips < 8; skips++)
            {
                List<ArenaPlayer> sides = running.Ask<ArenaStateInfoDTO>(client, new JoinAction())!.participants;
                Assert.InRange(Power(sides[1]) / Power(sides[0]), 0.8, 1.1);
                Assert.Equal(ArenaPlayer.Type.ENPC, sides[1].type);
                // The key joins breed and level in the order of the team, so the same sharks at
                // other levels count as another team.
                teams.Add(string.Join(' ', sides[1].sharkData!.battleFishes.Select(fish => $"{fish.BreedId}:{fish.Level}")));
                // Add returns false for a name that is there already: the eight opponents need
                // eight names, while three different teams among them are enough below.
                Assert.True(names.Add(sides[1].Name), $"{sides[1].Name} returns with other sharks.");
                running.Ask<object>(client, new SkipOpponent { opponentBreeds = [] });
            }

            Assert.True(teams.Count > 2, $"{stars} stars always meet the same team.");

            // Whoever has lost meets somebody whom they can beat.
            running.Cheat(client, "battle.cheatfinish 0 3");
            List<ArenaPlayer> next = running.Ask<ArenaStateInfoDTO>(client, new JoinAction())!.participants;
            // The range ends below the 0.8 at which the range in the loop begins, so an opponent
            // of the usual strength fails here.
            Assert.InRange(Power(next[1]) / Power(next[0]), 0.7, 0.79);

            double Power(ArenaPlayer one) => PowerOf(client, one);
        }
    }

    [Fact]
    public void WhoeverFeedsMoreThanTheLeagueFindsItsOpponentsWeaker()
    {
        double[] shares = [.. ((int[])[40, 70, 100]).Select(percent =>
        {
            SdkClient client = Login($"fed-{percent}", tier: 2, stars: 2, percent);
            List<ArenaPlayer> sides = running.Ask<ArenaStateInfoDTO>(client, new JoinAction())!.participants;
            return PowerOf(client, sides[1]) / PowerOf(client, sides[0]);
        })];

        // A list that equals its own descending order is sorted, but three equal shares would pass
        // too. Hence the next check: if the first share is 0.95, the last must lie between 0.4 and
        // 0.85.
        Assert.Equal(shares.OrderDescending(), shares);
        Assert.InRange(shares[^1], 0.4, shares[0] - 0.1);
    }

    /// <summary>Each duel's cards hold one of the opponent's sharks: they would give away what the player breeds for.</summary>
    [Fact]
    public void NobodyBringsAFourStarSpeciesThatThePlayerCannotBreedYet()
    {
        SdkClient client = Login("patient", tier: 10, stars: 4, percent: 70);
        running.Cheat(client, "diamonds.add 5000");
        PlayerData player = client.Service.DataContext.PlayerData!;
        for (int skips = 0; skips < 8; skips++)
        {
            Assert.DoesNotContain(
                running.Ask<ArenaStateInfoDTO>(client, new JoinAction())!.participants[1].sharkData!.battleFishes,
                fish => BreedFacade.GetStar(player.GameConfigCollection, fish.BreedId) == 4
                    && !BreedFacade.IsUnlocked(player.GameConfigCollection, player, fish.BreedId));
            running.Ask<object>(client, new SkipOpponent { opponentBreeds = [] });
        }
    }

    /// <summary>The game brings the first opponents itself, and a duel against a species that the server does not expect ends the session.</summary>
    [Fact]
    public void TheServerKnowsTheSpeciesOfTheFirstOpponents()
    {
        DirectoryInfo root = new(AppContext.BaseDirectory);
        // Climbs from the folder of the test binaries to the one that holds the solution. Outside
        // such a tree Parent ends as null and the loop throws.
        while (!File.Exists(Path.Combine(root.FullName, "ZOLT.slnx")))
        {
            root = root.Parent!;
        }

        string[] teams = [.. File.ReadLines(Path.Combine(root.FullName, "content", "arena", "LocalMatchMaking.asset"))
            .Where(static line => line.Contains("OpponentTeam:", StringComparison.Ordinal))];
        string[] species = [.. teams.SelectMany(static line => Regex.Matches(line, "BreedId: \"(\\d+)\"")).Select(static match => match.Groups[1].Value)];
        List<string> known = ContentFile.Read<OpponentSource>(new ServerOptions { DataFolder = "" }.ContentFolder, "opponents.yaml").Beginners;

        // If the pattern matched nothing, the empty list would pass the check below. That check
        // goes one way: the server may know more species than the asset names.
        Assert.True(species.Length > 10);
        Assert.Empty(species.Except(known));
    }

    private static double PowerOf(SdkClient client, ArenaPlayer side)
    {
        BreedRepository breeds = client.Service.DataContext.PlayerData!.GameConfigCollection.GetBreedRepository();
        return side.sharkData!.battleFishes.Sum(fish => breeds.Get<Breed>(fish.BreedId).ComputePower(fish.Level));
    }

    /// <summary>A player with the best sharks of so many stars, grown so far.</summary>
    private SdkClient Login(string device, int tier, int stars, int percent)
    {
        SdkClient client = running.NewClient();
        Assert.Equal(0, client.Login(device));
        Breed best = client.Service.DataContext.PlayerData!.GameConfigCollection.GetBreedRepository()
            .GetBreedsWithConditon<NormalBreed>(breed => breed.Star == stars && !breed.IsComingSoonType).MaxBy(breed => breed.MaxPower)!;
        running.Cheat(client, $"arena.tier {tier}");
        for (int i = 0; i < ArenaProxy.GroutMemberCount; i++)
        {
            // The product is formed before the integer division, which rounds down: a maximum
            // level of 30 at 85 percent gives 2550 / 100 = 25.
            running.Cheat(client, $"shark.add {best.Id} {best.MaxLevel * percent / 100}");
        }

        return client;
    }
}
