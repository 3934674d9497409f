using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Gallery;

/// <summary>A village that has come as far as the clan hall.</summary>
public abstract class ClanVillage : PlayedGame
{
    private const int ClanArea = 12;

    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 9000", "food.add 90000000", "item.add 102001 90000", "item.add 101001 5000", "item.add 104001 900", "item.add 501011 400",
        "shark.star 1 30", "shark.add 200003 30", "shark.add 300013 30",
    ];

    protected override bool StartsAgain => true;

    protected virtual string LessonToKeep => "";

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        TutorialScriptCollectionData lessons = GlobalAssetbundleReference.GetInstance().TutorialConfiguration!.Collection!;
        foreach (TutorialScriptData lesson in lessons.Scripts.Where(lesson => lesson.Id != LessonToKeep))
        {
            actions.TryRunAction(new FinishTutorial { scriptId = lesson.Id, collectionId = lessons.Id, scriptVersion = lessons.Version });
        }

        for (int area = 2; area <= ClanArea; area++)
        {
            actions.TryRunAction(new UnlockArea { areaId = area });
        }

        actions.TryRunAction(new SendRewardBuilding { buildingConfigId = "4001", position = new(new GridPos(-8, -15)) });
        actions.TryRunAction(new SendRewardBuilding { buildingConfigId = "4002", position = new(new GridPos(3, -15)) });
        foreach (BuildingData building in DataManager.Buildings!.GetAll().ToList())
        {
            actions.TryRunAction(new SkipBuildingTime { buildingId = building.Id });
            actions.TryRunAction(new FinishBuilding { buildingId = building.Id });
        }
    }
}

public sealed class ClanEntry : ClanVillage
{
    public override string Name => "play-clan";

    public override string Summary => "the clans of the computer players: join one, or found one's own";

    protected override void Show(AppFacade facade) => ClanMainPanel.Open();
}
