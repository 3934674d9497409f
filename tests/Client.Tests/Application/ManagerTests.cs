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
        MemoryContent files = new() { ["Next.vantor"] = "objects: []" };
        game.Engine.Assets.AddSource(files);
        Clerk lasting = Facade.AddManager<Clerk>("lasting");
        Clerk passing = Facade.AddManager<Clerk>("passing", global: false);
        game.Engine.Scenes.Load("Next.vantor");
        game.Frames(2);

        Assert.Same(lasting, Facade.AddManager<Clerk>("lasting"));
        Assert.Null(Facade.GetManager<Clerk>("passing"));
        Facade.Restart();
        Assert.Equal(1, lasting.Restarts);
        Assert.DoesNotContain(game.Entries, static entry => entry.Level >= LogLevel.Error);
        Assert.NotSame(passing, Facade.AddManager<Clerk>("passing", global: false));
        Assert.Throws<InvalidCastException>(() => Facade.AddManager<Porter>("lasting"));
    }

    [Fact]
    public void UpdatesFollowTheOrderOfRegistrationWhileScriptsComeAndGo()
    {
        _ = Facade.AppGameManager;
        List<string> calls = [];
        Worker first = Add("first"), second = Add("second"), third = Add("third");
        game.Frame();
        calls.Clear();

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

    private sealed class Worker : UpdateWrapper
    {
        public List<string> Calls { get; set; } = [];

        public Action? Work { get; set; }

        public override void ManageUpdate()
        {
            Calls.Add(SceneObject.Name);
            Work?.Invoke();
        }

        protected override void OnStart() => RegisterUpdateScript();
    }
}
