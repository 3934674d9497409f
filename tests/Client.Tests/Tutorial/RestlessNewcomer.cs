using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Tutorial;

/// <summary>A player who follows lessons, but also taps whatever else takes a tap, in any order.</summary>
internal sealed class RestlessNewcomer(GameRun run, Random chance)
{
    private const double LongFrame = 0.1;
    private const double HoldSeconds = 2;

    /// <summary>Seconds for which the game may play something without listening.</summary>
    private const double LongestShow = 20;

    private const double LongestStart = 60;

    private static readonly string[] Liked = ["Go", "Claim", "Close", "Ok", "Yes", "Take", "Collect", "Action", "Home", "Battle", "TeamCard"];

    /// <summary>Whoever wants to get on leaves these alone: they lead out of the game, or away from sharks that are needed.</summary>
    private static readonly string[] Shunned = ["Setting", "Sell", "Level", "Name"];

    private readonly Queue<string> diary = [];

    private double Now => run.Engine.Time.RealNow;

    /// <summary>Waits until something takes a tap, and taps.</summary>
    public void Touch()
    {
        double start = Now;
        List<(SceneObject Thing, int Weight)> choices;
        do
        {
            Assert.True(Now - start < LongestShow, $"Nothing takes a tap:\n{Diary()}");
            Pass(chance.NextDouble() * 2);
            choices = Choices();
        }
        while (choices.Count == 0);

        int draw = chance.Next(choices.Sum(static choice => choice.Weight));
        SceneObject thing = choices.First(choice => (draw -= choice.Weight) < 0).Thing;
        Note($"{run.Scenes.GetCurrentScene()} {thing.Parent?.Parent?.Name}/{thing.Parent?.Name}/{thing.Name}");
        Vector2 point = thing.ScreenMiddle();
        run.Game.Press(point);
        Pass(thing.GetScript<PressButton>() is null ? LongFrame : HoldSeconds);
        run.Game.Release(point);
    }

    public void Restart()
    {
        Note("restart");
        run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
        run.Game.Frames(2);

        // Whoever was on the way to the trials arrives there.
        double start = Now;
        while (run.Scenes.GetCurrentScene() is not (SceneType.VILLAGE or SceneType.Trial) || LoadingPageManager.Of(run.Engine).Page is not null)
        {
            Assert.True(run.ErrorView is null && Now - start < LongestStart, $"The game stays at {run.Scenes.GetCurrentScene()}:\n{Diary()}");
            run.Frame();
        }
    }

    /// <summary>The last things that were done.</summary>
    public string Diary() => string.Join('\n', diary);

    private void Note(string what)
    {
        diary.Enqueue($"{Now:0} s, level {DataManager.PlayerStatus?.Level}: {what}");
        if (diary.Count > 40)
        {
            diary.Dequeue();
        }
    }

    private void Pass(double seconds)
    {
        for (double passed = 0; passed < seconds; passed += LongFrame)
        {
            run.Frame(LongFrame);
        }
    }

    private List<(SceneObject Thing, int Weight)> Choices()
    {
        List<(SceneObject, int)> choices =
        [
            .. run.Engine.Objects.FindScripts<PressWidget>().Where(static widget => widget.IsRunning).Select(static widget => widget.SceneObject)
                .Where(run.IsFree).Select(static button => (button, Weight(button)))
                .Where(static choice => choice.Item2 > 0),
            .. run.Engine.Objects.FindScripts<ArenaGachaRewardView>().Select(static card => card.bClaim.SceneObject)
                .Where(run.IsFree).Select(static card => (card, 1)),
        ];
        if (run.Engine.Objects.FindScript<TutorialRoot>() is { IsValid: true } lesson
            && (Pupil.TouchablePart(lesson) ?? WholeScreen(lesson)) is { } part)
        {
            choices.Add((part.SceneObject, 20));
        }

        return choices;
    }

    /// <summary>What a lesson points at may have gone in the meantime; then its arrow asks for a tap anywhere.</summary>
    private static Placement? WholeScreen(TutorialRoot lesson) =>
        lesson.SceneObject.GetScriptInTree<TutorialHotArea>() is { AnyTouchGoesOn: true } area ? area.Placement : null;

    /// <summary>A grey button tempts nobody: a team with free places would be confirmed for hours, and never chosen.</summary>
    private static int Weight(SceneObject button) =>
        Shunned.Contains(button.Name) ? 0
        : button.GetScript<Button>() is { Disabled: true } ? 1
        : Liked.Contains(button.Name) || button.FindChild("Hint") is { IsActive: true } ? 8 : 1;
}
