/*
 * Checks how the facade keeps managers by name and how registered scripts get their updates and
 * delayed calls. The small scripts at the end of the class note what happens to them, and the
 * tests run frames and compare the notes. Worker and Bell register in OnStart, so the game has to
 * run before anything can be expected of them.
 */
using Vantor;

namespace ZOLT.Client.Tests.Application;

public sealed class ManagerTests : IDisposable
{
    private readonly HeadlessGame game = new();

    private AppFacade Facade => game.Engine.Part<AppFacade>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void GlobalManagersOutliveScenesAndSceneManagersDoNot()
    {
        // A scene without objects is enough, since only the change of scene matters.
        MemoryContent files = new() { ["Next.vantor"] = "objects: []" };
        game.Engine.Assets.AddSource(files);
        Clerk lasting = Facade.AddManager<Clerk>("lasting");
        Clerk passing = Facade.AddManager<Clerk>("passing", global: false);
        game.Engine.Scenes.Load("Next.vantor");
        game.Frames(2);

        // Adding under a name in use gives back the manager that holds it, so this also shows that
        // it outlived the change.
        Assert.Same(lasting, Facade.AddManager<Clerk>("lasting"));
        Assert.Null(Facade.GetManager<Clerk>("passing"));
        Facade.Restart();
        Assert.Equal(1, lasting.Restarts);
        // The restart has to pass over the manager that went with its scene without logging an
        // error.
        Assert.DoesNotContain(game.Entries, static entry => entry.Level >= LogLevel.Error);
        Assert.NotSame(passing, Facade.AddManager<Clerk>("passing", global: false));
        // The name is held by a Clerk, so asking for another type throws instead of replacing it.
        Assert.Throws<InvalidCastException>(() => Facade.AddManager<Porter>("lasting"));
    }

    [Fact]
    public void ARemovedManagerEndsAndLeavesItsName()
    {
        Facade.AddManager<Clerk>("desk");
        Facade.RemoveManager("desk");
        // The script may last until the frame is over, so it is looked for only afterwards.
        game.Frame();
        Assert.Empty(game.Engine.Objects.FindScripts<Clerk>());
        Assert.False(Facade.Contains("desk"));
        Facade.AddManager<Porter>("desk");
        Assert.True(Facade.Contains("desk"));
    }

    [Fact]
    public void EachOfTheThreeUpdatesIsLeftByItself()
    {
        // The value is thrown away: the property is read for what its getter does, before any
        // script registers.
        _ = Facade.AppGameManager;
        List<string> calls = [];
        Worker worker = new SceneObject("all").AddScript<Worker>(w => w.Calls = calls);
        worker.RegisterLateUpdateScript();
        worker.RegisterFixedUpdateScript();
        Assert.Equal(["all", "all fixed", "all late"], Calls());
        worker.UnRegisterLateUpdateScript();
        Assert.Equal(["all", "all fixed"], Calls());
        worker.UnRegisterFixedUpdateScript();
        Assert.Equal(["all"], Calls());

        // Distinct and Order do their work only when Assert reads the result, which happens before
        // the next call clears the list.
        IEnumerable<string> Calls()
        {
            calls.Clear();
            game.Run(0.2);
            return calls.Distinct().Order();
        }
    }

    [Fact]
    public void AViewsCallComesOnceUnlessItIsTakenBack()
    {
        _ = Facade.AppGameManager;
        Bell bell = new SceneObject("Bell").AddScript<Bell>();
        game.Run(3);
        Assert.Equal(["rings"], bell.Heard);
    }

    [Fact]
    public void UpdatesFollowTheOrderOfRegistrationWhileScriptsComeAndGo()
    {
        _ = Facade.AppGameManager;
        List<string> calls = [];
        Worker first = Add("first"), second = Add("second"), third = Add("third");
        game.Frame();
        calls.Clear();

        // This takes second off in the middle of a round, before its turn. Then third puts it back
        // at the end, where the same round still reaches it, although third has thrown in between.
        first.Work = () => second.UnRegisterUpdateScript();
        third.Work = () =>
        {
            third.Work = null;
            second.RegisterUpdateScript();
            third.UnRegisterUpdateScript();
            throw new InvalidOperationException("stops nobody else");
        };
        game.Frame();
        Assert.Equal(["first", "third", "second"], calls);

        calls.Clear();
        first.Work = null;
        // A disabled script is passed over but keeps its registration: first is called again once
        // it is enabled, while the destroyed second is not.
        first.Enabled = false;
        game.Frame();
        first.Enabled = true;
        second.Destroy();
        game.Frame();
        Assert.Equal(["second", "first"], calls);

        Worker Add(string name) => new SceneObject(name).AddScript<Worker>(w => w.Calls = calls);
    }

    private sealed class Clerk : Manager
    {
        public int Restarts { get; private set; }

        public override void Restart() => Restarts++;
    }

    private sealed class Porter : Manager;

    private sealed class Bell : View
    {
        public List<string> Heard { get; } = [];

        protected override void OnStart()
        {
            Action fallsSilent = () => Heard.Add("is taken back");
            RegisterUpdateScript();
            RegisterInvokeOnce(() => Heard.Add("rings"), 1);
            RegisterInvokeOnce(fallsSilent, 1);
            // A call is found by its delegate, so the one to be taken back is kept in a variable.
            CancelInvoke(fallsSilent);
        }
    }

    private sealed class Worker : UpdateWrapper
    {
        public List<string> Calls { get; set; } = [];

        public Action? Work { get; set; }

        public override void ManageUpdate()
        {
            // Noted before the work is done, so a call that throws is in the list as well.
            Calls.Add(SceneObject.Name);
            Work?.Invoke();
        }

        public override void ManageLateUpdate() => Calls.Add($"{SceneObject.Name} late");

        public override void ManageFixedUpdate() => Calls.Add($"{SceneObject.Name} fixed");

        protected override void OnStart() => RegisterUpdateScript();
    }
}
