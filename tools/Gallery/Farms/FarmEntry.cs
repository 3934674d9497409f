using ZOLT.OTA;

namespace ZOLT.Gallery;

/// <summary>A player whose first land is won, with sharks that can farm it. Food rushes are offered as in the game.</summary>
public sealed class FarmEntry : PlayedGame
{
    private const string Land = "PvE_01";

    public override string Name => "play-farm";

    public override string Summary => "a land to farm: choose farmers, watch them, take a food rush, look after the family";

    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 30000", "food.add 200000", "shark.add 300001 30", "shark.add 100001 20", "shark.add 100003 12", "shark.add 200001 15",
        "shark.add 200006 5", "shark.add 200002 8", "shark.add 300003 9", "shark.add 300004 9",
    ];

    protected override void Show(AppFacade facade)
    {
        facade.GetManager<SceneSwitchManager>(ManagerName.SceneSwitch)!.SwitchToScene(SceneType.Trial);
        PageManager pages = facade.GetManager<PageManager>(ManagerName.PageManager)!;
        pages.StartTimer("farm", 8, () => pages.PopUpPage(
            PageEnum.TRIAL_FARM_ENTRY, PageAnimationType.SHOW_WITHOUT_ANIM, new TrialFarmEntryParam(Land), single: true));
    }
}
