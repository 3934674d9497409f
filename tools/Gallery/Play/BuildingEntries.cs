/*
 * Brings up pages and states that have to do with a village's buildings, and two general pages
 * about choosing a shark and missing hearts. The two general entries build on PlayedGame and open
 * their page in Show. The others start from GrownVillage and change only what they need: the
 * commands in Preparations, the list of Buildings, or the page opened by ShowPage.
 */
using ZOLT.Client;

namespace ZOLT.Gallery;

public sealed class ChooseSharkEntry : PlayedGame
{
    public override string Name => "play-choose-shark";

    public override string Summary => "picking one of the player's sharks";

    protected override IEnumerable<string> Preparations => ["shark.star 1 5", "shark.star 2 12"];

    protected override bool StartsAgain => true;

    /// <summary>
    /// The sharks are sorted before they are handed over, and the callback opens the info page of
    /// the one that is picked, so a choice has a visible result.
    /// </summary>
    protected override void Show(AppFacade facade) => FeaturePages.PopUp(
        PageEnum.BASIC_CHOOSE_SHARK,
        arg: new ChooseSharkPanelParam(
            [.. DataManager.Fishes!.GetAll().Order(new SharkComparer())],
            callback: fish => SharkInfo.Open(facade.GetManager<PageManager>(ManagerName.PageManager)!, fish)));
}

public sealed class MissingHeartsEntry : PlayedGame
{
    public override string Name => "play-missing-hearts";

    public override string Summary => "hearts are missing, and diamonds make good for them";

    protected override IEnumerable<string> Preparations => [];

    /// <summary>
    /// No page is opened here directly: the missing 12 hearts are announced by a message, and the
    /// game's own handler for it answers.
    /// </summary>
    protected override void Show(AppFacade facade) =>
        facade.SendMessageCommand(NotiConst.ON_MISSING_ITEM, new MissingUIViewParam([DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.SocialPoint, 12)]));
}

public sealed class WorkshopsEntry : GrownVillage
{
    public override string Name => "play-workshops";

    public override string Summary => "a gold mine with its turtles, a diving bell that finds materials, and decorations in the shop";

    protected override IEnumerable<string> Preparations => base.Preparations.Append("exp.add 12000");

    /// <summary>
    /// Each entry is a building's id with its column and row: ("1101", -3, 0) puts 1101 at column
    /// -3 in row 0.
    /// </summary>
    protected override (string Building, int X, int Row)[] Buildings => [("5001", 2, 0), ("1101", -3, 0), ("4001", 3, 2)];
}

public sealed class NoStorageEntry : GrownVillage
{
    public override string Name => "play-no-storage";

    public override string Summary => "a fish farm whose catch has nowhere to go, a hungry shark that waits for it, and the quest that would help";

    /// <summary>
    /// Replaces each line of the base that starts with "food.add" by one that adds item 501061, so
    /// the village gets no food from its commands. Other lines pass unchanged, and the quest is
    /// added as the last command.
    /// </summary>
    protected override IEnumerable<string> Preparations =>
        base.Preparations.Select(static line => line.StartsWith("food.add", StringComparison.Ordinal) ? "item.add 501061 90000000" : line)
            .Append("quest.newobjective 308");

    protected override (string Building, int X, int Row)[] Buildings => [("1001", -3, 0)];
}

public sealed class ChooseBoostEntry : GrownVillage
{
    public override string Name => "play-choose-boost";

    public override string Summary => "choosing which farms work faster";

    protected override void ShowPage() => FeaturePages.PopUp(PageEnum.PROSPERITY_UNLOCK_FOODFACTORY, arg: 14);
}

public sealed class ChooseSeaAnimalEntry : GrownVillage
{
    public override string Name => "play-choose-animal";

    public override string Summary => "choosing a sea animal for the village";

    protected override void ShowPage() => FeaturePages.PopUp(PageEnum.PROSPERITY_GET_SEA_ANIMAL, arg: 4);
}

public sealed class HarvestEntry : GrownVillage
{
    public override string Name => "play-harvest";

    public override string Summary => "the narwhal offers to empty all farms";

    protected override void ShowPage() => FeaturePages.PopUp(PageEnum.VILLAGE_HARVEST_FOOD);
}

public sealed class TopLevelEntry : GrownVillage
{
    public override string Name => "play-top-level";

    public override string Summary => "the upgrade page of a building that cannot rise any higher; its grey button leads on";

    /// <summary>
    /// Needs a building of kind 4001 in the village, since [0] throws on an empty list. The page
    /// expects the id wrapped in a SimpleObject, not as a bare string.
    /// </summary>
    protected override void ShowPage() => FeaturePages.PopUp(
        PageEnum.BUILDING_STORAGE_UPGRADE, arg: new Dorvane.BaseGame.SimpleObject<string?>(DataManager.Buildings!.GetWithConfigId("4001")[0].Id));
}
