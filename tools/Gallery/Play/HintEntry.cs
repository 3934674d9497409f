using ZOLT.GameAction.Tutorial;

namespace ZOLT.Gallery;

public sealed class HintEntry : PlayedGame
{
    public override string Name => "play-hints";

    public override string Summary => "lessons have drawn attention to a button and to the market";

    protected override IEnumerable<string> Preparations => [];

    protected override void Show(AppFacade facade)
    {
        GameActionManager actions = facade.GameActions!;
        actions.RunAction(new TutorialUIHint { mode = TutorialUIHint.eMode.ADD, ui = "Breed" });
        foreach (BuildingData building in Client.DataManager.Buildings!.GetAll())
        {
            GoPlan.ScheduleGoToBuilding((BuildingType)building.Type, building.Id);
        }
    }
}
