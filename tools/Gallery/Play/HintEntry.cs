/*
 * Finishes the lessons, opens area 2 and then runs two hint actions, one for a part of the
 * interface and one for a building.
 */
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Gallery;

public sealed class HintEntry : PlayedGame
{
    public override string Name => "play-hints";

    public override string Summary => "lessons have drawn attention to the hammer and to the nest";

    protected override IEnumerable<string> Preparations => ["exp.add 20"];

    /// <summary>
    /// Keeps tutorial.close out of the commands; FinishLessons in Prepare ends the lessons instead.
    /// </summary>
    protected override bool HasLessons => true;

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        FinishLessons(actions);
        OpenAreas(actions, 2);
    }

    protected override void Show(AppFacade facade)
    {
        facade.GameActions.RunAction(new TutorialUIHint { mode = TutorialUIHint.eMode.ADD, ui = "Build" });
        facade.GameActions.RunAction(new TutorialBuildingHint { buildingConfigId = "3001" });
    }
}
