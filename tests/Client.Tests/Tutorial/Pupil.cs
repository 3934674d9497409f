using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Tutorial;

/// <summary>A player who touches nothing but what the lessons leave free.</summary>
internal sealed class Pupil(GameRun run)
{
    private const double HoldSeconds = 3;

    /// <summary>How long the player looks at news. Whoever left sooner could walk away from a lesson that is about to come.</summary>
    private const int NewsFrames = 60;

    /// <summary>How long the player looks at a lesson.</summary>
    private const int LookFrames = 20;

    private readonly List<string> covered = [];

    /// <summary>In none of the lessons so far has a fin or a word covered anything.</summary>
    public void AssertSawAll() => Assert.True(covered.Count == 0, string.Join('\n', covered));

    /// <summary>Does what the lesson of the moment shows, and tells which it was.</summary>
    public TutorialPageEnum FollowLesson(double heldFrame = HeadlessGame.FrameSeconds)
    {
        TutorialRoot? page = null;
        Placement? place = null;
        int framesWithoutLesson = 0;
        run.RunUntil(() =>
        {
            page = run.Engine.Objects.FindScript<TutorialRoot>();
            place = page is { IsValid: true } ? TouchablePart(page) : null;
            framesWithoutLesson = page is null ? framesWithoutLesson + 1 : 0;
            if (framesWithoutLesson > 0 && framesWithoutLesson % NewsFrames == 0)
            {
                GoOn();
            }

            return place is not null;
        });
        run.RunUntil(() => page!.SceneObject.GetScriptInTree<TutorialHotArea>() is not { Speaker.SceneObject.IsActive: false });
        run.Game.Frames(LookFrames);
        TutorialPageEnum shown = page!.TutorialPage;
        covered.AddRange(LessonCover.Of(run.Engine, page).Select(fault => $"{shown}: {fault}").Except(covered));
        Vector2 point = (TouchablePart(page) ?? place!).ScreenMiddle;
        bool isHeld = run.Engine.Part<CanvasSystem>().WidgetAt(point)?.GetScript<PressButton>() is not null;
        run.Game.Press(point);
        for (double held = 0; held < HoldSeconds && isHeld; held += heldFrame)
        {
            run.Game.Frame(heldFrame);
        }

        run.Game.Frames(2);
        run.Game.Release(point);
        run.Game.Frames(10);
        TutorialManager lessons = run.Facade.GetManager<TutorialManager>(ManagerName.Tutorial)!;
        Assert.False(
            page is { IsValid: true, Dying: false } && !page.Param.closeConditions.Exists(lessons.IsConditionBlock),
            $"{shown} stays though the player has done what it asked for.");
        return shown;
    }

    /// <summary>Leaves a page that tells something, or goes where a fin points.</summary>
    private void GoOn()
    {
        // What the farm has made meanwhile can only be taken, not left.
        if (run.Find<TrialFarmlandHarvestPanel>() is { } farm)
        {
            run.Game.Tap(farm.harvest.Placement.ScreenMiddle);
        }
        else if (run.Engine.Objects.Roots.SelectMany(static root => root.GetScriptsInTree<PressWidget>()).LastOrDefault(static button =>
            button.SceneObject.Name == "Ok" || button.SceneObject.GetScript<DefaultButton>() is not null
            || button.SceneObject.GetScript<BackButton>() is not null
            || button.SceneObject.FindChild("Hint") is { IsActive: true }) is { } button)
        {
            run.Game.Tap(button.Placement.ScreenMiddle);
        }
    }

    /// <summary>Where a touch does what the lesson asks for; null while there is nothing.</summary>
    public static Placement? TouchablePart(TutorialRoot page) =>
        page.SceneObject.GetScriptInTree<TutorialHotArea>() is { } area
            ? area.Target.Length == 0 ? area.Placement : area.IsOpen ? area.Hole : null
            : page.SceneObject.GetScriptInTree<Button>()?.Placement;
}
