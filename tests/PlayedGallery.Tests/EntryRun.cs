using Dorvane.ClientSDK.Network;
using Vantor;
using Vantor.Desktop;

namespace ZOLT.Gallery.Tests;

/// <summary>Plays one entry by a clock that the test moves. Only its last frames are drawn.</summary>
internal static class EntryRun
{
    private const int Width = 180;
    private const int Height = 320;
    private const double LongFrame = 0.1;

    /// <summary>Many entries wait for the dive into the village and for the day's news before they open their page.</summary>
    private const int SecondsOfShow = 15;

    /// <summary>A process has one window at a time.</summary>
    private static readonly Lock Screen = new();

    /// <summary>Without a display the entry is played all the same.</summary>
    public static void Play(string name)
    {
        LateRenderer renderer = new();
        using HeadlessGame game = new(renderer);
        (game.Platform.Window.Width, game.Platform.Window.Height) = (Width, Height);
        game.Engine.Assets.KeepsUnused = true;
        GalleryCatalog.Find(name)!.Open(game.Engine);

        for (int frame = 0; !PlayedGame.HasShown(game.Engine); frame++)
        {
            AssertNoErrors(game);
            Assert.True(frame < 600, "The entry never came to show anything.");
            Step(game);
        }

        for (int frame = 0; frame < SecondsOfShow / LongFrame; frame++)
        {
            Step(game);
        }

        if (new WindowFactAttribute().Skip is null)
        {
            Assert.True(Draw(game, renderer).Pixels.Distinct().Take(50).Count() == 50, "It shows next to nothing.");
        }

        AssertNoErrors(game);
    }

    private static Picture Draw(HeadlessGame game, LateRenderer late)
    {
        using Lock.Scope turn = Screen.EnterScope();
        using DesktopPlatform window = new("Played", "gallery-tests", Width, Height);
        using DesktopRenderer renderer = new(window);
        late.Real = renderer;
        Step(game);
        renderer.Render(game.Engine);
        return renderer.Read(null);
    }

    /// <summary>The clock stands while the server is at work.</summary>
    private static void Step(HeadlessGame game)
    {
        VantorHttpClient http = game.Engine.Part<EngineNetwork>().HttpClient;
        Assert.True(SpinWait.SpinUntil(IsAnswered, TimeSpan.FromSeconds(30)), "A request got no answer.");
        game.Frame(LongFrame);

        bool IsAnswered()
        {
            http.Update();
            return http.IsIdle;
        }
    }

    private static void AssertNoErrors(HeadlessGame game)
    {
        string[] errors = [.. game.Entries.Where(static e => e.Level >= LogLevel.Error).Select(static e => $"{e.Message}\n{e.Failure}").Distinct()];
        Assert.True(errors.Length == 0, string.Join("\n\n", errors));
    }

    /// <summary>Draws nothing until it is given a real one.</summary>
    private sealed class LateRenderer : IRenderer
    {
        public IRenderer Real { get; set; } = new HeadlessRenderer();

        public void Render(GameEngine engine) => Real.Render(engine);

        public void Present() => Real.Present();

        public Picture Read(RenderTexture? source) => Real.Read(source);
    }
}
