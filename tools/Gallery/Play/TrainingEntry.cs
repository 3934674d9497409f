using ZOLT.GameAction;

namespace ZOLT.Gallery;

public sealed class TrainingEntry : PlayedGame
{
    public override string Name => "play-training";

    public override string Summary => "a server that opens the training halls: a plain and a golden one to tap, sharks, food and diamonds";

    protected override IReadOnlyList<string> OpenedFeatures => ["training"];

    protected override bool StartsAgain => true;

    protected override IEnumerable<string> Preparations =>
    [
        "food.add 900000", "diamonds.add 2000", "shark.add 300001 1", "shark.add 100002 120",
        "shark.add 100027 130", "shark.add 200016 40", "shark.add 300034 210", "shark.add 200029 12",
    ];

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        OpenAreas(actions, 3);

        actions.RunAction(new BuyBuilding { buildingConfigId = "3101", position = new(new GridPos(-4, 0)) });
        actions.RunAction(new BuyBuilding { buildingConfigId = BuildingConfig.DeluxeTrainingRoom, position = new(new GridPos(3, 0)) });
    }

    protected override void Show(AppFacade facade)
    {
    }
}
