using Vantor;

namespace ZOLT;

/// <summary>Brings each message to its command and then to every view that listens, in the order in which the views came.</summary>
public sealed class Controller(Guard guard)
{
    private readonly Dictionary<string, ICommand> commands = [];
    private readonly List<Listener> listeners = [];

    /// <summary>Number of views that are known, for tests of what scenes leave behind.</summary>
    public int ViewCount => listeners.Count(static l => l.View.Alive());

    public void RegisterCommand(string messageName, ICommand command) => commands[messageName] = command;

    public bool RemoveCommand(string messageName) => commands.Remove(messageName);

    public bool HasCommand(string messageName) => commands.ContainsKey(messageName);

    /// <summary>Lets a view hear messages. It keeps its place in the order when it already listens to others.</summary>
    public void RegisterViewCommand(IView view, IEnumerable<string> messageNames)
    {
        Listener? listener = Find(view);
        if (listener is null)
        {
            listeners.RemoveAll(static l => !l.View.Alive());
            listeners.Add(listener = new Listener(view));
        }

        listener.Messages.UnionWith(messageNames);
    }

    public void RemoveViewCommand(IView view, IEnumerable<string> messageNames) => Find(view)?.Messages.ExceptWith(messageNames);

    /// <summary>
    /// Carries out a message. Views that begin to listen meanwhile hear the next one. Whatever fails is logged and keeps the
    /// message from nobody else.
    /// </summary>
    public void ExecuteCommand(IMessage message)
    {
        IView[] views = [.. listeners.Where(l => l.Messages.Contains(message.Name)).Select(static l => l.View)];
        if (commands.TryGetValue(message.Name, out ICommand? command))
        {
            guard.Run(command, c => c.Execute(message));
        }

        foreach (IView view in views)
        {
            if (view.Alive())
            {
                guard.Run(view, v => v.OnMessage(message));
            }
        }
    }

    private Listener? Find(IView view) => listeners.Find(l => l.View == view);

    private sealed record Listener(IView View)
    {
        public HashSet<string> Messages { get; } = [];
    }
}
