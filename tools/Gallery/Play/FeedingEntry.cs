/*
 * Puts a player with chosen sharks and food before the feeding page or the food exchange.
 * FeedingEntry names the preparations and opens the feeding page for a fish of that player;
 * FeedingBabyEntry inherits the page and gives other preparations. FishMarketEntry builds on
 * GrownVillage and names just the page to open.
 */
using Dorvane.BaseGame;

namespace ZOLT.Gallery;

public class FeedingEntry : PlayedGame
{
    public override string Name => "play-feeding";

    public override string Summary => "a new player with three sharks and some food, at the feeding stage";

    protected override IEnumerable<string> Preparations => ["shark.add 300001 1", "shark.add 100006 1", "shark.add 200001 12", "food.add 6000"];

    /// <summary>
    /// Runs after the preparations, so the list already holds the sharks they add; on an empty list
    /// the index would throw.
    /// </summary>
    protected override void Show(AppFacade facade) => facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(
        PageEnum.SHARK_FEED_STAGE, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(Client.DataManager.Fishes!.GetAll()[0].Id));
}

public sealed class FeedingBabyEntry : FeedingEntry
{
    public override string Name => "play-feeding-baby";

    public override string Summary => "a baby that is one level from growing up, and a shark that is one from its hundredth";

    protected override IEnumerable<string> Preparations => ["shark.add 100006 9", "shark.add 300034 99", "food.add 90000000"];
}

public sealed class FishMarketEntry : GrownVillage
{
    public override string Name => "play-fish-market";

    public override string Summary => "exchanging one food for another, with millions in stock";

    protected override void ShowPage() => FeaturePages.Transfer(PageEnum.FOOD_EXCHANGE, PageAnimationType.SHOW_FROM_BOTTOM);
}
