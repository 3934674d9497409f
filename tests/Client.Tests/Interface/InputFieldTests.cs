/*
 * Checks text on its way in: how long a name may be, where the line sits above an on-screen
 * keyboard, and when a line is sent.
 */
using Vantor;

namespace ZOLT.Client.Tests.Interface;

public sealed class InputFieldTests
{
    /// <summary>
    /// The limit of 10 counts a Chinese letter as 2 and the shark emoji as 4: six Latin letters and
    /// the emoji make exactly 10 and stay, seven make 11. What does not fit is dropped whole.
    /// </summary>
    [Theory]
    [InlineData("abcdefghijk", "abcdefghij")]
    [InlineData("鲨鱼鲨鱼鲨鱼", "鲨鱼鲨鱼鲨")]
    [InlineData("abcdefghi鲨", "abcdefghi")]
    [InlineData("abcdef🦈", "abcdef🦈")]
    [InlineData("abcdefg🦈", "abcdefg")]
    public void WideLettersCountTwiceAndStayWhole(string written, string kept) =>
        Assert.Equal(kept, InputFieldCharacterLimit.SplitNameByUTF8(written, 10));

    [Fact]
    public void ALineRisesAboveAKeyboardOnTheScreenAndComesBack()
    {
        using HeadlessGame game = new();
        Placement line = new SceneObject("Line").AddScript<Placement>(place => (place.Bottom, place.Height) = (0, 90));
        line.SceneObject.AddScript<InputMethodSlide>(slide => slide.rects = [line]);

        // The line rises by 1920 times the keyboard's share plus 200: 0.5 gives 960 + 200 = 1160.
        // Without a keyboard the 200 falls away too.
        foreach ((float keyboard, float height) in ((float, float)[])[(0.5f, 1160), (0.25f, 680), (0, 0)])
        {
            game.Platform.Window.KeyboardShare = keyboard;
            game.Frames(2);
            Assert.Equal(height, line.OffsetLow.Y, 1);
        }
    }

    [Fact]
    public void OnlyEnterSendsALineAndNothingElseLosesIt()
    {
        using HeadlessGame game = new();
        TextField field = new SceneObject("Line").AddScript<TextField>();
        List<string> sent = [];
        SimpleInputField line = field.SceneObject.AddScript<SimpleInputField>(script => (script.field, script.OnSubmit) = (field, sent.Add));

        Write('a');
        // Changing the page takes the focus but keeps the "a"; Escape further down does not lose
        // the text either.
        game.Engine.Part<AppFacade>().SendMessageCommand(NotiConst.UI_PAGE_CHANGED);
        Assert.False(line.IsFocused());
        Write('b');
        Press(GameKey.Escape);
        Write('c');
        Assert.Empty(sent);
        Press(GameKey.Enter);

        Assert.Equal(["abc"], sent);
        Assert.Equal(("", true), (line.GetText(), line.IsFocused()));

        void Write(char letter)
        {
            line.OpenKeyboard();
            game.Do(new InputEvent(InputKind.Letter, Letter: letter));
            game.Frames(2);
        }

        void Press(GameKey key)
        {
            game.Do(new InputEvent(InputKind.KeyDown, Key: key));
            game.Frame();
            game.Do(new InputEvent(InputKind.KeyUp, Key: key));
            game.Frame();
        }
    }
}
