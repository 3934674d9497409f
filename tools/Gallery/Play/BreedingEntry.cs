using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Gallery;

public sealed class BreedingEntry : PlayedGame
{
    public override string Name => "play-breeding";

    public override string Summary => "a village with six sharks, a nest to tap, food and diamonds";

    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 1500", "food.add 900000", "item.add 101001 500", "item.add 104001 300", "shark.add 300002 1", "shark.add 100003 1",
        "shark.add 200006 1", "shark.add 200010 1", "shark.add 300001 1",
    ];

    protected override void Show(AppFacade facade)
    {
        GameActionManager actions = facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions;
        TutorialScriptCollectionData lessons = GlobalAssetbundleReference.GetInstance().TutorialConfiguration!.Collection!;
        foreach (TutorialScriptData lesson in lessons.Scripts)
        {
            actions.TryRunAction(new FinishTutorial { scriptId = lesson.Id, collectionId = lessons.Id, scriptVersion = lessons.Version });
        }

        for (int area = 2; area <= 6; area++)
        {
            actions.TryRunAction(new UnlockArea { areaId = area });
        }

        foreach (BuildingData nest in DataManager.Buildings!.GetWithType(BuildingType.BREEDING_ROOM))
        {
            actions.TryRunAction(new FinishBuilding { buildingId = nest.Id });
        }

        // Once all has been sent, the village is entered anew.
        facade.GetManager<SceneSwitchManager>(ManagerName.SceneSwitch)!
            .StartRoutine(Base.DelayFunc(4, () => facade.SendMessageCommand(NotiConst.RESTART_GAME)));
    }
}
