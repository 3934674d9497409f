/*
 * Tests two pieces of lesson staging in a headless game, without a player's session: the lights on
 * battle sharks and the chain of timeline scenes. Each test builds its own small stage, lets
 * frames or seconds pass, and reads the result from the objects.
 */
using Vantor;

namespace ZOLT.Client.Tests.Tutorial;

public sealed class TutorialStageTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void SharksShineUntilTheLessonEndsIt()
    {
        SceneObject shark = new("Shark");
        SceneObject other = new("Other");
        Template light = Template.Make(game.Engine, "Light", static _ => { });
        TutorialBattleSharkVisualController stage = new(new Dictionary<Battle.BattleGroup, List<SceneObject>>
        {
            [Battle.BattleGroup.PLAYER] = [shark, other],
        });
        // Shark 0 is ordered twice and gets two lights, shark 1 gets one, and index 5 lies beyond
        // the two sharks and changes nothing.
        Order(1, display: true);
        Order(0, display: true);
        Order(0, display: true);
        Order(5, display: true);
        Assert.Equal((2, 1), (shark.Children.Count, other.Children.Count));

        // One order to stop takes both lights from shark 0 and leaves the other shark's alone.
        Order(0, display: false);
        game.Frame();
        Assert.Equal((0, 1), (shark.Children.Count, other.Children.Count));
        stage.Clear();
        game.Frame();
        Assert.Empty(other.Children);

        void Order(int index, bool display) =>
            stage.ExcuteTutorialFlashSharkOrder(new BattleTutorialFlashSharkCommand(light, Battle.BattleGroup.PLAYER, index, display));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ScenesFollowEachOtherAndTheLastOneMayGoOn(bool loops)
    {
        // Stays inactive until the scenes are added, so that nothing starts with an empty list.
        SceneObject stage = new("Stage") { Active = false };
        TimelinePlayer player = stage.AddScript<TimelinePlayer>(p => p.PlaysAtStart = false);
        TutorialTimelineDirectorHelper scenes = stage.AddScript<TutorialTimelineDirectorHelper>(s => s.FinalTrackLoop = loops);
        scenes.TimelineAssets.AddRange([Scene(), Scene(), Scene()]);
        stage.Active = true;
        // Scenes last one second each: 0.5 s falls into the first, 1.5 s into the second, and 6.5
        // s is past all three, where only a looping last scene still plays.
        game.Run(0.5f);
        Assert.Equal(0, scenes.TimelineIndex);
        game.Run(1);
        Assert.Equal(1, scenes.TimelineIndex);
        game.Run(5);
        Assert.True(scenes.IsPlayingFinalTimeline);
        Assert.Equal(loops, player.IsPlaying);

        static AnimationClip Scene() => new() { Length = 1 };
    }
}
