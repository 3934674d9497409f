using Dorvane.BaseGame;

namespace ZOLT.Gallery;

public sealed class RewardEntry : PlayedGame
{
    public override string Name => "play-reward";

    public override string Summary => "a chest with coins, food and a shark for a new player";

    protected override IEnumerable<string> Preparations => [];

    protected override void Show(AppFacade facade)
    {
        ItemFactory items = Client.DataManager.ItemGenerator;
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
