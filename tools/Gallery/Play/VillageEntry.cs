using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Gallery;

/// <summary>A village in its second week: houses and farms to tap, move, upgrade and sell.</summary>
public sealed class GrownVillageEntry : PlayedGame
{
    private const int Areas = 9;

    public override string Name => "play-village";

    public override string Summary => "a village with fish farms, a storage and other buildings, and money for more";

    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 13000", "item.add 102001 90000", "item.add 101001 900", "item.add 104001 900", "food.add 90000000",
        "shark.add 200003 12", "shark.add 300013 12", "shark.add 200001 12", "shark.add 300001 5",
    ];

    protected override void Show(AppFacade facade)
    {
        GameActionManager actions = facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions;
        TutorialScriptCollectionData lessons = GlobalAssetbundleReference.GetInstance().TutorialConfiguration!.Collection!;
        foreach (TutorialScriptData lesson in lessons.Scripts)
        {
            actions.TryRunAction(new FinishTutorial { scriptId = lesson.Id, collectionId = lessons.Id, scriptVersion = lessons.Version });
        }

        for (int area = 2; area <= Areas; area++)
        {
            actions.TryRunAction(new UnlockArea { areaId = area });
        }

        foreach ((string building, int x, int row) in (ReadOnlySpan<(string, int, int)>)
            [("4001", 2, 0), ("1001", -3, 0), ("4201", 3, 2), ("4301", 3, 3), ("1002", -4, 4)])
        {
            if (actions.TryRunAction(new BuyBuilding { buildingConfigId = building, position = new BuildingPosition(new GridPos(x, row * -5)) }))
            {
                actions.TryRunAction(new SkipBuildingTime { buildingId = DataManager.Buildings!.GetWithConfigId(building)[^1].Id });
            }
        }

        facade.SendMessageCommand("RestartGame");
    }
}
