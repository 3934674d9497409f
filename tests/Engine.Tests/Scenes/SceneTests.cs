/*
 * Checks what a scene load does to the objects, the light and the log, in a headless game that
 * reads two small scenes from memory. Each test asks for a load through Engine.Scenes, runs one
 * frame and then looks at the outcome, because the request itself is only carried out by the
 * frame.
 */
using Dorvane.BaseGame;

namespace Vantor.Tests;

public sealed class SceneTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly MemoryContent files = new();

    public SceneTests()
    {
        // Scene texts name their scripts, so the assembly that holds them must be known before a
        // scene is read.
        game.Engine.Assets.Types.Add(typeof(Recorder).Assembly);
        game.Engine.Assets.AddSource(files);
        files["Village/Reef.vantor"] = """
            light: Night
            objects:
              - { name: Lead, scripts: { Follower: { Target: /Mate, Mate: /Mate } } }
              - { name: Mate, scripts: { Follower: } }
            """;
        files["Empty.vantor"] = "objects: []";
    }

    private GameEngine Engine => game.Engine;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AReplacingSceneEndsEverythingButWhatSurvives()
    {
        Recorder kept = new SceneObject("kept") { SurvivesScenes = true }.AddScript<Recorder>();
        Recorder old = new SceneObject("old").AddScript<Recorder>();
        old.Update = () => Engine.Scenes.Load("Reef");
        // Lead comes with the new scene, so this fails if anything new is created before the old
        // objects are gone.
        old.Destroyed = () => Assert.Null(Engine.Objects.Find("Lead"));
        old.FixedStep = () => Engine.Time.FixedStep = 0.05f;
        // The 0.02 expected below holds only if no fixed step of this script follows its Disabled
        // call.
        old.Disabled = () => Engine.Time.FixedStep = 0.02f;

        game.Frame();
        Assert.False(old.Alive());
        Assert.True(kept.Alive());
        Assert.Equal(("Reef", 0.02f, LightSetting.Night), (Engine.Scenes.Current, Engine.Time.FixedStep, Engine.Part<DrawingWorld>().Light));
        Follower lead = Engine.Objects.Find("Lead")!.GetScript<Follower>()!;
        // Lead stands before Mate in the scene, yet its reference is filled when it is created.
        Assert.Equal(["created with Mate", "enabled, mate saw 1"], lead.Seen);
        Assert.Same(Engine.Objects.Find("Mate"), lead.Target);
    }

    [Fact]
    public void AnAddedSceneJoins()
    {
        var old = new SceneObject("old");
        LightSetting light = Engine.Part<DrawingWorld>().Light;
        SceneChange load = Engine.Scenes.Load("Reef", add: true);
        game.Frame();
        Assert.True(load.IsDone && old.Alive());
        // Reef asks for Night, but an added scene leaves the light alone.
        Assert.Same(light, Engine.Part<DrawingWorld>().Light);
    }

    [Fact]
    public void ARestartCancelsTheLoadUnderWay()
    {
        SceneChange first = Engine.Scenes.Load("Reef");
        Engine.Scenes.Load("Empty");
        game.Frame();
        // The second request comes before any frame has run, so the first one fails instead of
        // finishing late.
        Assert.True(first.HasFailed);
        Assert.Empty(Engine.Objects.Roots);
    }

    [Fact]
    public void AMissingSceneChangesNothing()
    {
        var old = new SceneObject("old");
        SceneChange load = Engine.Scenes.Load("Nowhere");
        game.Frame();
        Assert.True(load.HasFailed && old.Alive());
        Assert.Contains("Nowhere", Assert.Single(game.Entries).Message);
    }
}
