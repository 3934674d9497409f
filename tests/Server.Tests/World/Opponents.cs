using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK.Tests;
using ZOLT.DTO.MatchMaking;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;

namespace ZOLT.Server.Tests.World;

public sealed class Opponents
{
    /// <summary>From the first duels with the server's opponents to three of the strongest sharks that there are.</summary>
    [Fact]
    public async Task AtEveryStageAnOpponentIsAboutAsStrongAsThePlayerAndASkipBringsAnother()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        foreach ((int stars, int percent) in ((int, int)[])[(1, 20), (1, 100), (2, 60), (2, 100), (3, 50), (3, 100), (4, 70), (4, 100), (5, 85), (5, 100)])
        {
            SdkClient client = running.NewClient();
            Assert.Equal(0, client.Login($"stage-{stars}-{percent}"));
            PlayerData player = client.Service.DataContext.PlayerData!;
            BreedRepository breeds = player.GameConfigCollection.GetBreedRepository();
            Breed best = breeds.GetBreedsWithConditon<NormalBreed>(breed => breed.Star == stars && !breed.IsComingSoonType).MaxBy(breed => breed.MaxPower)!;
            Command("item.add", ItemTypeConfig.Diamond, "5000");
            for (int i = 0; i < ArenaProxy.GroutMemberCount; i++)
            {
                Command("shark.add", best.Id, $"{best.MaxLevel * percent / 100}");
            }

            HashSet<string> teams = [];
            HashSet<string> names = [];
            for (int skips = 0; skips < 8; skips++)
            {
                ArenaStateInfoDTO match = running.Ask<ArenaStateInfoDTO>(client, new JoinAction())!;
                Assert.InRange(Power(match.participants[1]) / Power(match.participants[0]), 0.8, 1.1);
                teams.Add(string.Join(' ', match.participants[1].sharkData!.battleFishes.Select(fish => $"{fish.BreedId}:{fish.Level}")));
                Assert.True(names.Add(match.participants[1].Name), $"{match.participants[1].Name} returns with other sharks.");
                running.Ask<object>(client, new SkipOpponent { opponentBreeds = [] });
            }

            Assert.True(teams.Count > 2, $"{stars} stars always meet the same team.");

            void Command(params string[] words) => running.Ask<object>(client, new Cheat { command = words[0], args = [.. words] });

            double Power(ArenaPlayer one) => one.sharkData!.battleFishes.Sum(fish => breeds.Get<Breed>(fish.BreedId).ComputePower(fish.Level));
        }
    }
}
