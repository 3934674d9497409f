/*
 * Feeds one shark through the FeedShark action and checks its levels, its experience and the food
 * left in storage. The constructor gives the player a shark and then clears the storage, so each
 * test decides how much food there is. The tests cover a meal over several levels, refused
 * amounts, feeding paid for by a video, giant food, and the steps in which a held button fills a
 * level.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using ZOLT.Feed;
using ZOLT.GameAction;

namespace ZOLT.Rules.Tests.Feeding;

public sealed class FeedingTests
{
    private readonly PlayerData player = TestWorld.NewPlayer().Rise(12);
    private readonly FishData shark;

    public FeedingTests()
    {
        // The seed makes the shark the same in each run. Storage is cleared afterwards, so the
        // amounts of food in the tests start from 0.
        ItemCommandService.Produce(player.Context(new GLibcRandR(1)), "301005", 1);
        shark = player.GetFishes().GetAll()[0];
        player.GetStorage().ClearAll();
    }

    private string Food => shark.Breed.Food;

    [Fact]
    public void AMealRaisesLevelsAndPaysForEach()
    {
        int level = shark.Level;
        // The experience of three whole levels from the present one, less what the shark already
        // has.
        long need = Enumerable.Range(level, 3).Sum(shark.Breed.GetMaxExpOflevel) - shark.Exp;
        int perUnit = player.GameConfigCollection.GetFoodConfig().Get(Food)!.exp;
        // Rounds up: a need of 100 at 30 a unit gives 129 / 30 = 4 units. The shark is then left
        // with less than one unit's experience in its new level, here 20. The extra unit in
        // storage shows that no more than the meal is taken.
        long amount = (need + perUnit - 1) / perUnit;
        player.GetStorage().AddItem(Food, amount + 1);

        player.Run(Feed(amount));

        Assert.Equal((level + 3, 1), (shark.Level, player.GetStorage().GetItemAmount(Food)));
        Assert.InRange(shark.Exp, 0, perUnit - 1);
    }

    [Fact]
    public void NothingIsFedThatIsNotThere()
    {
        player.GetStorage().AddItem(Food, 10);

        player.Refuses<ValidationException>(Feed(11));
        player.Refuses<ValidationException>(Feed(0));
        player.Refuses<ValidationException>(Feed(-5));
        player.Refuses<ValidationException>(new FeedShark { sharkId = "nobody", foodAmount = 1 });

        // A video pays for one helping of the size that the tables name.
        int helping = player.GameConfigCollection.GetGlobalSettingConfig().FreeAdsFeedingFoodAmount;
        player.Refuses<ValidationException>(new FeedShark { sharkId = shark.Id, foodAmount = helping + 1, feedWithAds = true });
        // The stock of 10 must be untouched afterwards, since the video pays for this helping. One
        // unit more than the helping is refused.
        player.Run(new FeedShark { sharkId = shark.Id, foodAmount = helping, feedWithAds = true });
        Assert.Equal(10, player.GetStorage().GetItemAmount(Food));

        // The food is still there, so only the highest level can be the reason for the refusal.
        shark.Level = shark.Breed.MaxLevel;
        player.Refuses<ValidationException>(Feed(1));
    }

    [Fact]
    public void AVideoPaysForNoGiantFood()
    {
        PlayerData grown = TestWorld.NewPlayer(configs: TestWorld.SentConfigs).Rise(20);
        string eater = grown.AddShark("300005");
        string giant = FeedSharkHelper.GetGiantFood(grown.GameConfigCollection, grown, eater, 1).ItemId;
        grown.GetStorage().AddItem(giant, 1);

        // Both flags are set at once. The giant food must still be taken from storage, so the
        // video does not replace it.
        grown.Run(new FeedShark { sharkId = eater, foodAmount = 1, feedWithGiantFood = true, feedWithAds = true });
        Assert.Equal(0, grown.GetStorage().GetItemAmount(giant));
    }

    /// <summary>Each press takes a fifth of the level, and the last what is left of it.</summary>
    [Fact]
    public void AHeldButtonFinishesTheLevel()
    {
        player.GetStorage().AddItem(Food, long.MaxValue / 4);
        // Feeds until the level changes; feed counts the presses, and the range check fails the
        // test at a seventh press instead of looping on. The huge stock means that only the level
        // limits a step, and no step may exceed what the level still needs.
        for (int feed = 0, level = shark.Level; shark.Level == level; feed++)
        {
            Assert.InRange(feed, 0, 5);
            long left = SharkFeedingService.ComputeLevelupNeedFoodAmount(player, shark.Id);
            long step = SharkFeedingService.ComputeCurrentFeedingStepFoodAmount(player, shark.Id, feed);
            Assert.InRange(step, 1, left);
            Food helping = SharkFeedingService.GetCurrentFeedingStepFood(player, shark.Id, feed)!;
            Assert.Equal((Food, step), (helping.ItemId, helping.Amount));
            player.Run(Feed(step));
        }

        // A patient hand with little food empties the store.
        player.GetStorage().ClearAll();
        player.GetStorage().AddItem(Food, 2);
        // The stock of 2 limits the step, although the level needs more.
        Assert.Equal(2, SharkFeedingService.ComputeCurrentFeedingStepFoodAmount(player, shark.Id, 5));
    }

    private FeedShark Feed(long amount) => new() { sharkId = shark.Id, foodAmount = amount, reason = "Feeding" };
}
