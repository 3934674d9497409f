namespace ZOLT.Gallery;

/// <summary>A player whose first land is won, with sharks that can farm it. Food rushes are offered as in the game.</summary>
public class FarmEntry : PlayedGame
{
    protected const string Land = "PvE_01";

    public override string Name => "play-farm";

    public override string Summary => "a land to farm: choose farmers, watch them, take a food rush, look after the family";

    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 30000", "food.add 200000", "shark.add 300001 30", "shark.add 100001 20", "shark.add 100003 12", "shark.add 200001 15",
        "shark.add 200006 5", "shark.add 200002 8", "shark.add 300003 9", "shark.add 300004 9",
    ];

    protected override bool StartsAgain => true;

    protected override void Show(AppFacade facade)
    {
        GoPlan.ScheduleGoToTrial(Land);
        facade.RequireManager<SceneSwitchManager>(ManagerName.SceneSwitch).SwitchToScene(SceneType.Trial);
        PageManager pages = facade.GetManager<PageManager>(ManagerName.PageManager)!;
        pages.StartTimer("farm", 8, () => pages.PopUpPage(
            PageEnum.TRIAL_FARM_ENTRY, PageAnimationType.SHOW_WITHOUT_ANIM, new TrialFarmEntryParam(Land), single: true));
    }
}

/// <summary>The land's last depth. Only this client knows of it, so nothing can be done there.</summary>
public sealed class DeepestFarmEntry : FarmEntry
{
    public override string Name => "play-farm-deepest";

    public override string Summary => "a land whose divers have reached its last depth";

    protected override void Show(AppFacade facade)
    {
        TrialFarmProxy farm = Client.DataManager.TrialFarm!;
        List<string> divers = [.. Client.DataManager.Fishes!.GetAll().Select(static shark => shark.Id)];
        while (farm.GetLandLevel(Land) < farm.GetLevelAmount(Land))
        {
            farm.UnlockLevel(Land, divers);
        }

        base.Show(facade);
    }
}

/// <summary>The pages say where the other sharks of the next dive would come from.</summary>
public sealed class LonelyFarmEntry : FarmEntry
{
    public override string Name => "play-farm-lonely";

    public override string Summary => "a land with a single diver, who can't go deeper alone";

    protected override IEnumerable<string> Preparations => ["exp.add 30000", "food.add 200000", "shark.add 300001 30"];
}
