/*
 * Checks how the wishes of sharks come up, how one is fulfilled with food and what it costs
 * compared with a usual meal. Refreshes run on a clock that the test moves itself, with a seeded
 * generator, so the drawn numbers repeat from run to run. The tests of a single wish build it with
 * the helper and put it into the proxy directly, which leaves chance out.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.ReefRequest;

namespace ZOLT.Rules.Tests.Quests;

public sealed class ReefRequestTests
{
    private const long T = TestWorld.Noon;

    private readonly PlayerData player = TestWorld.Player();

    /// <summary>Few sharks have one wish among them, ten and more up to three, and only one wants a video.</summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(9, 1, 1)]
    [InlineData(12, 1, 3)]
    public void SomeSharksAskForSomething(int sharks, int fewest, int most)
    {
        AddSharks(sharks);
        GLibcRandR random = new(3);
        List<int> amounts = [];
        long time = T;
        // Makes the first refresh due at once; without it the first round would depend on the time
        // that a new player starts with.
        player.GetReefRequestProxy().SetNextRefreshTime(time);
        // Fifty rounds give chance enough room for both the smallest and the largest count to turn
        // up, which the last assertion needs.
        for (int i = 0; i < 50; i++)
        {
            player.Run(new RefreshReefRequest(), time, random);
            // A refresh is due every 14400 seconds, four hours: one second earlier it is refused,
            // and the next round runs exactly on time.
            player.Refuses<ValidationException>(new RefreshReefRequest(), time + 14399);
            time += 14400;
            List<ReefRequestInstance> requests = player.GetReefRequestProxy().GetAll();
            amounts.Add(requests.Count);
            // The stored record must hold as many wishes as the live list, or some would be lost
            // or come back at the next login.
            Assert.Equal(requests.Count, ((ReefRequestDatas)player.GetReefRequestProxy().GetGameData()!).GetAll().Count);
            Assert.Equal(requests.Count, requests.Select(request => request.RawData.fishId).Distinct().Count());
            Assert.True(requests.OfType<ReefRequestInstanceWatchAds>().Count() <= 1);
        }

        Assert.Equal((fewest, most), (amounts.Min(), amounts.Max()));
    }

    [Fact]
    public void FoodLiftsASharkByOneLevel()
    {
        AddSharks(1);
        FishData shark = player.GetFishes().GetAll()[0];
        shark.Level = 30;
        ReefRequestDataLevelUp wish =
            RefreshReefRequestHelper.GenerateLevelUpRequest(TestWorld.Configs, shark, new ReefRequestData { instanceId = "wish", fishId = shark.Id });
        player.GetReefRequestProxy().NewRequest(wish);
        CompleteReefRequest complete = new() { requestId = "wish" };
        player.Refuses<InsufficientResourcesException>(complete);

        // Exactly the amount asked for is given, so that the storage must be empty afterwards.
        ItemCommandService.Produce(player.Context(), wish.foodId, wish.foodAmount);
        player.Run(complete);

        Assert.Equal((31, 0, 0), (shark.Level, shark.Exp, player.GetStorage().GetItemAmount(wish.foodId)));
        player.Refuses<ValidationException>(complete);

        // Whoever grows without it has no wish any more.
        player.GetReefRequestProxy().NewRequest(wish);
        // The wish was made for level 30 and put back by hand; a full level of experience gained
        // elsewhere makes the shark grow, and the wish must vanish.
        ItemCommandService.Produce(player.Context(), ItemTypeConfig.SharkExp, shark.Breed.GetMaxExpOflevel(31), shark.Id);
        Assert.Empty(player.GetReefRequestProxy().GetAll());
    }

    /// <summary>The last levels of the last species need billions.</summary>
    [Theory]
    [InlineData("100001", 5)]
    [InlineData("100028", 450)]
    public void AWishIsAFifthCheaperThanAMeal(string breed, int level)
    {
        FishData shark = player.GetFishes().Get(player.AddShark(breed, level))!;

        long asked = RefreshReefRequestHelper.GenerateLevelUpRequest(TestWorld.Configs, shark, new ReefRequestData()).foodAmount;

        // A meal of 1000 makes a wish of 800. The cast keeps the division from being one of whole
        // numbers, which would give 0, and the tolerance of 0.01 leaves room for rounding.
        Assert.Equal(0.8, asked / (double)Feed.SharkFeedingService.ComputeLevelupNeedFoodAmount(player, shark.Id), 0.01);
    }

    private void AddSharks(int count)
    {
        for (int i = 0; i < count; i++)
        {
            ItemCommandService.Produce(player.Context(), "301001", 1);
        }

        // Sets all sharks of the player to level 20, so a test that needs another level must set
        // it after this call.
        player.GetFishes().GetAll().ForEach(shark => shark.Level = 20);
    }
}
