using Dorvane.BaseGame;

namespace ZOLT.Gallery;

public sealed class FeedingEntry : PlayedGame
{
    public override string Name => "play-feeding";

    public override string Summary => "a new player with three sharks and some food, at the feeding stage";

    protected override IEnumerable<string> Preparations => ["shark.add 300001 1", "shark.add 100006 1", "shark.add 200001 12", "food.add 6000"];

    protected override void Show(AppFacade facade) => facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(
        PageEnum.SHARK_FEED_STAGE, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(Client.DataManager.Fishes!.GetAll()[0].Id));
}
