/*
 * Taps and types into a view that asks for its controls anew in Show, and checks that answers come
 * back through the return values there. Frames run after a change so that Show is called again
 * before the next check.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class DeveloperViewTests
{
    [Fact]
    public void ControlsAnswerWhileTheyAreAskedForAndNoLonger()
    {
        using HeadlessGame game = new();
        Console view = new SceneObject("Tools").AddScript<Console>();
        game.Frames(2);
        game.Tap(FromTop(130, 70));
        game.Tap(FromTop(130, 70));
        Assert.Equal(2, view.Presses);

        game.Tap(FromTop(130, 200));
        game.Do(new InputEvent(InputKind.Letter, Letter: '7'));
        game.Frames(2);
        // The typed letter replaces the whole of "level".
        Assert.Equal("7", view.Text);
        view.Text = "set by code";
        game.Frames(2);
        Assert.Equal("set by code", view.Text);

        view.HasButton = false;
        game.Frames(2);
        // The tap falls where the button was. It is shown again afterwards to see that no press
        // was kept for it.
        game.Tap(FromTop(130, 70));
        view.HasButton = true;
        game.Frames(2);
        Assert.Equal(2, view.Presses);

        view.SceneObject.Destroy();
        game.Frames(2);
        Assert.Empty(game.Engine.Objects.Roots);

        // Controls are measured from the top, touches from the bottom.
        Vector2 FromTop(float x, float y) => new(x, game.Platform.Window.Height - y);
    }

    private sealed class Console : DeveloperView
    {
        public int Presses { get; private set; }

        public bool HasButton { get; set; } = true;

        public string Text { get; set; } = "level";

        protected override void Show(DeveloperControls controls)
        {
            controls.Label(new(10, 260, 240, 40), $"{Presses} <b>");
            // Field returns the text after typing, so it must be stored again.
            Text = controls.Field(new(10, 150, 240, 100), Text);
            if (HasButton && controls.Button(new(10, 10, 240, 120), "Make one"))
            {
                Presses++;
            }
        }
    }
}
