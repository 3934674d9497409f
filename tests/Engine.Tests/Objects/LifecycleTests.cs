namespace Vantor.Tests;

public sealed class LifecycleTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AScriptAddedInAnUpdateIsCreatedAtOnceAndUpdatedFromTheNextFrame()
    {
        Recorder? late = null;
        var first = new SceneObject("first").AddScript<Recorder>();
        first.Update = () => late ??= new SceneObject("late").AddScript<Recorder>(s => s.Events.Add("set up"));

        game.Frame();
        Assert.Equal(["set up", "created", "enabled", "start"], late!.Events);
        game.Frame();
        Assert.Equal("update", late.Events[^1]);
    }
}

/// <summary>Writes down which hooks ran.</summary>
internal sealed class Recorder : Script
{
    public List<string> Events { get; init; } = [];

    public Action? Update { get; set; }

    public Action? Disabled { get; set; }

    protected override void OnCreated() => Events.Add("created");

    protected override void OnEnabled() => Events.Add("enabled");

    protected override void OnStart() => Events.Add("start");

    protected override void OnUpdate()
    {
        Events.Add("update");
        Update?.Invoke();
    }

    protected override void OnDisabled()
    {
        Events.Add("disabled");
        Disabled?.Invoke();
    }

    protected override void OnDestroyed() => Events.Add("destroyed");
}
