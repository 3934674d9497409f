/*
 * Pins down when scripts are created, enabled, updated, disabled and destroyed, and how objects
 * are found, copied and guarded. Add puts a Recorder on an object and points it to the shared
 * events list, with the name as label; a test then drives frames through the HeadlessGame and
 * compares the order of entries. A Recorder added without Add keeps its own list and writes bare
 * hook names. xUnit makes a new instance for each test, so game and events start fresh.
 */
using Dorvane.BaseGame;

namespace Vantor.Tests;

public sealed class LifecycleTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly List<string> events = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void AScriptAddedInAnUpdateIsCreatedAtOnceAndUpdatedFromTheNextFrame()
    {
        Recorder? late = null;
        Add("first").Update = () => late ??= new SceneObject("late").AddScript<Recorder>(s => s.Events.Add("set up"));

        game.Frame(0.01);
        Assert.Equal(["set up", "created", "enabled", "start"], late!.Events);
        game.Frame(0.005);
        Assert.Equal("update", late.Events[^1]);
    }

    [Fact]
    public void ATreeIsCreatedParentsFirstAndOnlyThenEnabled()
    {
        var top = new SceneObject("top") { Active = false };
        // The child gets its script before the parent, so the expected order can't come from the
        // order of adding.
        Add("b", new SceneObject("child", top));
        Add("a", top);
        Assert.Empty(events);

        top.Active = true;
        Assert.Equal(["a created", "b created", "a enabled", "b enabled"], events);
        events.Clear();
        top.Active = false;
        top.Active = true;
        Assert.Equal(["a disabled", "b disabled", "a enabled", "b enabled"], events);
    }

    [Fact]
    public void ADestroyedObjectLivesUntilTheEndOfTheFrame()
    {
        Recorder a = Add("a");
        Recorder b = Add("b");
        Recorder c = Add("c");
        a.Update = () =>
        {
            // a runs before b, so b is already dying when its own turn comes, and still updates in
            // this frame.
            b.SceneObject.Destroy();
            Assert.True(b.Alive() && b.Dying);
        };
        b.Disabled = () => Assert.Equal(default, b.Transform.Position);

        game.Frame(0.01);
        Assert.Equal(["a update", "b update", "c update", "b disabled", "b destroyed"], events[^5..]);
        Assert.False(b.Alive());
        Assert.Null(b.OrNull());
        Assert.Throws<DeadObjectException>(() => b.SceneObject.AddScript<Recorder>());
        game.Frame(0.01);
        Assert.Equal(["a update", "c update"], events[^2..]);
        Assert.NotNull(c);
    }

    [Fact]
    public void AScriptThatDestroysItselfInAFixedStepSeesNoOther()
    {
        Recorder script = Add("a");
        // The frame of 0.06 s holds three fixed steps of 0.02 s, yet one is noted. Destroy removes
        // the script alone; its object stays.
        script.FixedStep = script.Destroy;
        game.Frame(0.06);
        Assert.Equal(1, events.Count(e => e == "a step"));
        Assert.Empty(script.SceneObject.Scripts);
    }

    [Fact]
    public void AFailingScriptStopsNobodyElse()
    {
        Recorder a = Add("a");
        Recorder b = Add("b");
        // Recorder notes a hook before it runs the action, so "created" is there though the action
        // throws. The script is then switched off without reaching enabled.
        Recorder c = new SceneObject("c").AddScript<Recorder>(s => s.Created = () => throw new InvalidOperationException("born ill"));
        a.Update = () => throw new InvalidOperationException("ill");

        game.Frame(0.01);
        game.Frame(0.005);
        Assert.Equal(2, events.Count(e => e == "b update"));
        Assert.Equal(2, events.Count(e => e == "a update"));
        Assert.Equal(["created"], c.Events);
        Assert.False(c.Enabled);
        Assert.Equal("c (Recorder): born ill", game.Entries[0].Message);
        // One entry for c's creation and one for each of a's two updates: failing in an update
        // doesn't switch a script off.
        Assert.Equal(3, game.Entries.Count);
        Assert.NotNull(b);
    }

    [Fact]
    public void ADisabledHookMayAskToDestroyEverythingAgain()
    {
        Recorder[] stages = [Add("a"), Add("b")];
        foreach (Recorder stage in stages)
        {
            stage.Disabled = () => Array.ForEach(stages, s => s.SceneObject.Destroy());
        }

        // b goes because a's hook asks for it, and still within the same frame.
        stages[0].SceneObject.Destroy();
        game.Frame(0.01);
        Assert.Equal(["a disabled", "a destroyed", "b disabled", "b destroyed"], events[^4..]);
    }

    [Fact]
    public void WhatIsAddedToADyingTreeNeverComesToLife()
    {
        Recorder a = Add("a");
        Recorder? late = null;
        // Runs while a is being destroyed: adding doesn't throw there, but the new script is not
        // created and doesn't count as alive.
        a.Destroyed = () => late = Add("late", new SceneObject("late", a.SceneObject));
        a.SceneObject.Destroy();
        game.Frame(0.01);
        Assert.False(late.Alive());
        Assert.DoesNotContain("late created", events);
    }

    [Fact]
    public void ACopyOfALiveTreeRefersToItselfAndStartsAfresh()
    {
        var shark = new SceneObject("shark");
        var prey = new SceneObject("prey");
        Follower tail = new SceneObject("tail", shark).AddScript<Follower>(f => (f.Target, f.Mate) = (shark, null));
        tail.Others.AddRange([shark, prey]);

        Follower copy = shark.Copy().FindChild("tail")!.GetScript<Follower>()!;
        // References inside the tree turn to the copy; prey lies outside and stays the same
        // object.
        Assert.Equal(copy.SceneObject.Parent, copy.Target);
        Assert.Equal([copy.Target!, prey], copy.Others);
        Assert.NotSame(tail.Others, copy.Others);
    }

    [Fact]
    public void SearchesSeeActiveObjectsAndChildPathsSeeAll()
    {
        var top = new SceneObject("top") { Tag = "t" };
        var hidden = new SceneObject("hidden ", top) { Active = false };
        Assert.Same(top, game.Engine.Objects.FindWithTag("t"));
        Assert.Null(game.Engine.Objects.Find("hidden "));
        Assert.Same(hidden, top.FindChild("hidden "));
        Assert.Null(top.FindChild("hidden"));
    }

    [Fact]
    public void AnotherThreadCannotMoveAnObject()
    {
        var thing = new SceneObject("a");
        Exception? refusal = null;
        // Record.Exception catches the throw inside the thread, where it would otherwise end the
        // process. Join makes sure that refusal is written before it is read.
        var thread = new Thread(() => refusal = Record.Exception(() => thing.Transform.Position = new(1, 1, 1)));
        thread.Start();
        thread.Join();
        Assert.IsType<InvalidOperationException>(refusal);
        Assert.Equal(default, thing.Transform.Position);
    }

    /// <summary>
    /// The callback runs before OnCreated, so that entry too gets its label and lands in the shared
    /// list. With on given, name is just the label.
    /// </summary>
    private Recorder Add(string name, SceneObject? on = null) => (on ?? new SceneObject(name)).AddScript<Recorder>(s =>
    {
        s.Events = events;
        s.Label = name + " ";
    });
}
