
namespace ZOLT.Gallery;

/// <summary>A player whose first land is won, with sharks that can farm it. A food rush is offered after a moment.</summary>
public sealed class FarmEntry : PlayedGame
{
    private const string Land = "PvE_01";

    public override string Name => "play-farm";

    public override string Summary => "a land to farm: choose farmers, watch them, take a food rush, collect, look after the family";

    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 30000", "food.add 200000", "shark.add 300001 30", "shark.add 100001 20", "shark.add 100003 12", "shark.add 200001 15",
        "shark.add 200006 5", "shark.add 200002 8",
    ];

    protected override void Show(AppFacade facade)
    {
        PageManager pages = facade.GetManager<PageManager>(ManagerName.PageManager)!;
        pages.PopUpPage(PageEnum.TRIAL_FARM_ENTRY, PageAnimationType.SHOW_WITHOUT_ANIM, new TrialFarmEntryParam(Land), single: true);

        // The trials' globe would offer it to whoever looks at a land that makes something.
        TrialFarmFoodRushManager rushes = facade.GetManager<TrialFarmFoodRushManager>(ManagerName.FoodRush)!;
        pages.StartTimer("rush", 8, () => Offer(rushes), 8);
    }

    private static void Offer(TrialFarmFoodRushManager rushes)
    {
        if (!rushes.HasValidFoodRush() && Client.DataManager.TrialFarm!.GetAvailableFoodRushLands().Contains(Land))
        {
            rushes.CreateFoodRush(Land);
        }
    }
}
