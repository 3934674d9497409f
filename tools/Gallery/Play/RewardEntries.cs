/*
 * Presents gains in four ways: one reward page opened at once, levels reached through a
 * preparation command, a series of chests handed to a bus, and gains repeated by a timer. Show
 * carries the action in each entry except the level-up one, where it is empty because the command
 * alone brings the event about. Chests and timed gains pass callbacks, so their pages and messages
 * are made when the bus or timer calls back.
 */
namespace ZOLT.Gallery;

public sealed class RewardEntry : PlayedGame
{
    public override string Name => "play-reward";

    public override string Summary => "a chest with coins, food and a shark for a new player";

    protected override IEnumerable<string> Preparations => [];

    protected override void Show(AppFacade facade)
    {
        ItemFactory items = Client.DataManager.ItemGenerator;
        // The null-forgiving operator adds no check: if the page manager is missing, the call
        // fails right here.
        facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(PageEnum.BASIC_GET_REWARD, arg: new GetRewardsParam
        {
            rewardItems = [items.SpawnItem("102001", 2400), items.SpawnItem("101001", 25), items.SpawnItem("501061", 1500), items.SpawnItem("303101", 1)],
            chestVisual = eChestVisualType.QUEST,
            isDouble = true,
        });
    }
}

public sealed class LevelUpEntry : PlayedGame
{
    public override string Name => "play-level-up";

    public override string Summary => "a player reaches levels 2 and 3 in the village";

    protected override IEnumerable<string> Preparations => ["exp.add 200"];

    protected override void Show(AppFacade facade)
    {
    }
}

public sealed class ChestsEntry : PlayedGame
{
    public override string Name => "play-chests";

    public override string Summary => "one chest of each kind, one after the other, with ever more in it";

    protected override IEnumerable<string> Preparations => ["tutorial.close"];

    protected override void Show(AppFacade facade)
    {
        ItemFactory items = Client.DataManager.ItemGenerator;
        string[] goods = ["303101", "304051", "102001", "101001", "501061", "104001"];
        // Enum.GetValues returns the kinds in ascending value, which is what makes the later
        // chests fuller.
        foreach (eChestVisualType kind in Enum.GetValues<eChestVisualType>())
        {
            // A kind of value 0 gets three goods and one of value 4 gets seven, where the seventh
            // wraps round to goods[0]. The modulo also keeps the amounts in step: the first two
            // goods come singly, the others by 250.
            List<Item> rewards = [.. Enumerable.Range(0, 3 + (int)kind).Select(i => items.SpawnItem(goods[i % goods.Length], i % goods.Length < 2 ? 1 : 250))];
            // Each pass captures its own rewards and kind, so a callback run later still opens the
            // right chest. The kind's name serves as a key that differs from chest to chest.
            facade.AskBus(GamePlayBusId.PlayerLevelUp, kind.ToString(), () => facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(
                PageEnum.BASIC_GET_REWARD, arg: new GetRewardsParam { rewardItems = rewards, chestVisual = kind }));
        }
    }
}

public sealed class GainsEntry : PlayedGame
{
    public override string Name => "play-gains";

    public override string Summary => "gains fly to the counters above a page, again and again";

    protected override IEnumerable<string> Preparations => ["tutorial.close"];

    protected override void Show(AppFacade facade)
    {
        PageManager pages = facade.GetManager<PageManager>(ManagerName.PageManager)!;
        pages.PopUpPage(PageEnum.PROSPERITY_LIST);
        pages.StartTimer("Gains", 2, Gain, 2);

        // Spawns both items anew on each call, so no two messages share an item.
        void Gain() => facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
            [Client.DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.Diamond, 5), Client.DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.Coin, 200)],
            new(270, 400)));
    }
}
