/*
 * Starts the game with the early lessons finished and the others still open. The commands supply
 * experience, food and sharks, Prepare finishes the lessons named in Over and sends a building,
 * and the restart then brings up the village in that state.
 */
using ZOLT.GameAction;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Gallery;

public sealed class LessonsEntry : PlayedGame
{
    /// <summary>
    /// Ids as the tutorial collection has them; one that matches no lesson is passed over without
    /// an error.
    /// </summary>
    private static readonly string[] Over = ["FirstShark", "FirstFeeding", "NextArea", "FirstQuest", "SecondShark", "FirstBreeding"];

    public override string Name => "play-lessons";

    public override string Summary => "Dotty's lessons after the first family, from the dive to the party, one after the other";

    protected override IEnumerable<string> Preparations =>
        ["exp.add 13000", "food.add 90000", "shark.add 300001 9", "shark.add 100001 9", "shark.add 100003 9"];

    protected override bool HasLessons => true;

    protected override bool StartsAgain => true;

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        TutorialScriptCollectionData lessons = GlobalAssetbundleReference.GetInstance().TutorialConfiguration!.Collection!;
        // FinishLessons would spare one lesson at most, so the loop picks by Over.
        foreach (TutorialScriptData lesson in lessons.Scripts.Where(static lesson => Over.Contains(lesson.Id)))
        {
            actions.TryRunAction(new FinishTutorial { scriptId = lesson.Id, collectionId = lessons.Id, scriptVersion = lessons.Version });
        }

        actions.TryRunAction(new SendRewardBuilding { buildingConfigId = "4601", position = new BuildingPosition(new GridPos(0, 0)) });
    }
}
