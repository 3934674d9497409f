using Vantor;

namespace ZOLT.Client.Tests.Interface;

public sealed class ScenePictureTests
{
    /// <summary>The frames that make a page and first show it have enough to do. A page that waited longer must not show what its scene was then.</summary>
    [Theory]
    [InlineData(1, "+----++")]
    [InlineData(6, "+-----+")]
    public void ASceneIsDrawnAheadAndThenRestsWhileItsPageOpens(int seenFrom, string drawn)
    {
        using HeadlessGame game = new();
        SceneObject page = new("Page");
        page.AddScript<Canvas>();
        page.AddScript<Placement>();
        page.AddScript<TextureView>();
        CanvasGroup group = page.AddScript<CanvasGroup>(static group => group.Alpha = 0);
        ScenePicture picture = page.AddScript<ScenePicture>(
            script => script.Scene = Template.Make(game.Engine, "Scene", static top => top.AddScript<Camera>()));
        Camera camera = picture.Open().GetScript<Camera>()!;
        string seen = "";
        for (int frame = 0; frame < drawn.Length; frame++)
        {
            group.Alpha = frame >= seenFrom ? 1 : 0;
            game.Frame();
            seen += camera.Covered ? '-' : '+';
        }

        Assert.Equal(drawn, seen);
    }
}
