namespace Vantor.Tests;

public sealed class BackdropTests
{
    /// <summary>A pop-up waits until the picture behind it is taken. The scene stands still while it comes; then nothing behind it costs anything.</summary>
    [Fact]
    public void APopUpCoversCamerasAndPagesUntilItCloses()
    {
        using var game = new HeadlessGame();
        Camera eye = new SceneObject("Eye").AddScript<Camera>();
        CanvasSystem canvases = game.Engine.Part<CanvasSystem>();
        var page = new SceneObject("Page");
        page.AddScript<Canvas>();
        page.Add<Panel>(0, 0, 100, 100);
        game.Frame();
        int below = canvases.Draw().Shapes.Length;

        var popUp = new SceneObject("Pop-up");
        popUp.AddScript<Canvas>(canvas => canvas.Order = 1);
        popUp.AddScript<Backdrop>();
        popUp.Add<Panel>(0, 0, 100, 100);
        Assert.Equal(below, canvases.Draw().Shapes.Length);
        game.Frame();
        Assert.Equal(2 * below, canvases.Draw().Shapes.Length);
        Assert.Equal((true, false), (eye.IsStill, eye.Covered));
        game.Run(.5);
        Assert.Equal(below, canvases.Draw().Shapes.Length);
        Assert.True(eye.Covered);

        popUp.Destroy();
        game.Frame();
        Assert.Equal((false, false), (eye.IsStill, eye.Covered));
    }

    [Fact]
    public void TheSceneMovesOnWhenAPopUpGoesBeforeItHasCome()
    {
        using var game = new HeadlessGame();
        Camera eye = new SceneObject("Eye").AddScript<Camera>();
        var popUp = new SceneObject("Pop-up");
        popUp.AddScript<Canvas>();
        popUp.AddScript<Backdrop>();
        game.Frame();
        Assert.True(eye.IsStill);

        popUp.Destroy();
        game.Frame();
        Assert.False(eye.IsStill);
    }

    /// <summary>Else the scene would be black for a picture, or as long as a page that can't be seen any more is still there.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(.9f)]
    public void CamerasDrawAgainInTheVeryPictureInWhichAPageFades(float alpha)
    {
        using var game = new HeadlessGame();
        Camera eye = new SceneObject("Eye").AddScript<Camera>();
        var page = new SceneObject("Page");
        page.AddScript<Canvas>();
        CanvasGroup group = page.AddScript<CanvasGroup>();
        new SceneObject("Inner", page).AddScript<Backdrop>();
        game.Run(.5);
        game.Engine.Part<CanvasSystem>().Draw();
        game.Frame();
        Assert.True(eye.Covered);

        group.Alpha = alpha;
        game.Frame();
        Assert.False(eye.Covered);
    }
}
