/*
 * Sets up training halls ready to tap. Prepare does the work by opening areas, buying two halls
 * and completing them, while Show stays empty because the village itself is what is to be seen.
 */
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT.Gallery;

public sealed class TrainingEntry : PlayedGame
{
    public override string Name => "play-training";

    public override string Summary => "the training halls: a plain and a golden one to tap, sharks, food and diamonds";

    protected override bool StartsAgain => true;

    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 120000", "food.add 900000000", "diamonds.add 4000", "shark.add 300001 1", "shark.add 100002 120",
        "shark.add 100027 130", "shark.add 200016 40", "shark.add 300034 210", "shark.add 200029 12",
    ];

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        OpenAreas(actions, 3);

        actions.RunAction(new BuyBuilding { buildingConfigId = "3101", position = new(new GridPos(-4, 0)) });
        actions.RunAction(new BuyBuilding { buildingConfigId = BuildingConfig.GoldenTrainingRoom, position = new(new GridPos(3, 0)) });
        // Looks the halls up after both purchases, so the new ones are included. For each, the
        // building time is skipped before finishing is tried, and a refused finish does not stop
        // the loop.
        foreach (BuildingData hall in DataManager.Buildings!.GetWithType(BuildingType.SOCIAL_TRAINING_ROOM))
        {
            actions.RunAction(new SkipBuildingTime { buildingId = hall.Id });
            actions.TryRunAction(new FinishBuilding { buildingId = hall.Id });
        }
    }

    protected override void Show(AppFacade facade)
    {
    }
}
