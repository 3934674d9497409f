/*
 * Checks the order in which a message reaches its command and the views that listen, for messages
 * sent at once and for those queued until the next frame. Speakers stand for commands and
 * Listeners for views, and both write into the one list heard, so its order shows who came first.
 * The game runs headless and its frames are stepped by hand.
 */
using Vantor;

namespace ZOLT.Client.Tests.Messages;

public sealed class MessageTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly List<string> heard = [];

    private AppFacade Facade => game.Engine.Part<AppFacade>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheCommandComesFirstAndLateListenersWaitForTheNextMessage()
    {
        Facade.Controller.RegisterCommand("news", new Speaker(m =>
        {
            heard.Add($"command {m.Body}");
            if (m.Body is 1)
            {
                // A view that joins while message 1 is on its way hears only from message 2 on.
                Listen("late");
                // The exception of a command must not keep the message from the views: "early 1"
                // is still expected.
                throw new InvalidOperationException("keeps the message from nobody");
            }
        }));
        Listener early = Listen("early");
        Facade.SendMessageCommand("news", 1);
        Facade.SendMessageCommand("news", 2);
        early.SceneObject.Destroy();
        // The destroyed listener is gone after this frame, so message 3 reaches only the late one
        // and one view remains counted.
        game.Frame();
        Facade.SendMessageCommand("news", 3);

        Assert.Equal(["command 1", "early 1", "command 2", "early 2", "late 2", "command 3", "late 3"], heard);
        Assert.Equal(1, Facade.Controller.ViewCount);
    }

    [Fact]
    public void ViewsStillHearAMessageWhoseCommandIsRemoved()
    {
        Listen("view");
        Facade.Controller.RegisterCommand("news", new Speaker(_ => heard.Add("command")));
        // The tuple is evaluated from left to right, so the command is removed before its presence
        // is asked.
        Assert.Equal((true, false), (Facade.Controller.RemoveCommand("news"), Facade.Controller.HasCommand("news")));
        Facade.SendMessageCommand("news", 1);
        Assert.Equal(["view 1"], heard);
    }

    [Fact]
    public void QueuedMessagesAreCarriedOutInTheNextFrameWithThoseTheyCause()
    {
        // Only the reading of the property matters here; its value is dropped.
        _ = Facade.AppGameManager;
        Facade.Controller.RegisterCommand("cause", new Speaker(_ => Facade.SendAsynMessageCommand("news", "effect")));
        Listen("view");
        // This command queues "effect" while the queue is being worked off. It therefore comes
        // after "second", which was queued earlier, but still in the same frame.
        Facade.SendAsynMessageCommand("cause");
        Facade.SendAsynMessageCommand("news", "second");
        Assert.Empty(heard);
        game.Frame();
        Assert.Equal(["view second", "view effect"], heard);
    }

    /// <summary>
    /// Hands the test's own list to the listener in place of its empty one.
    /// </summary>
    private Listener Listen(string name) => new SceneObject(name).AddScript<Listener>(l => l.Heard = heard);

    private sealed class Speaker(Action<IMessage> speak) : ICommand
    {
        public void Execute(IMessage message) => speak(message);
    }

    private sealed class Listener : View
    {
        public List<string> Heard { get; set; } = [];

        public override void OnMessage(IMessage message) => Heard.Add($"{SceneObject.Name} {message.Body}");

        protected override void OnCreated()
        {
            // Listed before the base class's creation runs, so that the name is there when it
            // does.
            MessageList.Add("news");
            base.OnCreated();
        }
    }
}
