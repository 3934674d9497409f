using Vantor;

namespace ZOLT.Client.Tests.Walk;

/// <summary>Finds what is wrong with a part of the screen as it stands.</summary>
internal static class ScreenJudge
{
    /// <summary>What is still on its way is passed over, as is what lies outside the part.</summary>
    public static List<PageFault> FaultsOf(SceneObject part, WalkGame game)
    {
        HashSet<(Widget, Area)> before = [.. game.Survey().Marks.Select(static mark => (mark.Widget, mark.Box))];
        game.Pass(0.2);
        CanvasSurvey survey = game.Survey();
        IWindow window = game.Run.Engine.Platform.Window;
        LayoutChecks layout = new(
            survey.Marks.FindAll(mark => IsOwn(mark.Widget) && before.Contains((mark.Widget, mark.Box))), new(0, 0, window.Width, window.Height));
        return [.. WordChecks.Of(survey, IsOwn), .. layout.All()];

        bool IsOwn(Widget widget) => widget.SceneObject.IsWithin(part);
    }
}
